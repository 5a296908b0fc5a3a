import { Background } from '../../kits/canvas-studio/background.ts';
import { TextDisplay } from '../../kits/canvas-studio/text-display.ts';
import { pageClass } from '../../platform/page-names.ts';
import { ArcheryView } from './play/archery-view.ts';
import { Bird } from './play/birds.ts';
import { Bow } from './play/bow.ts';
import { Drifter } from './play/drifters.ts';
import { Firework } from './play/firework.ts';
import { Hud } from './play/hud.ts';
import { ScrollGround } from './play/scroll-ground.ts';
import { Tutorial } from './play/tutorial.ts';
import { ArcheryRecord } from './rules/record.ts';
import { newBow, newHud } from './screens/play.ts';
import type { Archery } from './world.ts';

/** The classes with which scripts of the page create objects of the game. */
export function pageClasses(game: Archery) {
  const { studio } = game;
  const { ctx, store, world } = studio;
  const Elements = {
    ArcheryView: pageClass(ArcheryView, (isStartScreen?: boolean) => new ArcheryView(game, isStartScreen)),
    Bow: pageClass(Bow, () => newBow(game)),
    Hud: pageClass(Hud, () => newHud(game)),
    ScrollGround: pageClass(ScrollGround, () => new ScrollGround(game)),
    Background: pageClass(Background, () => new Background(ctx, studio.assetLib.getData('background'), 'none')),
    Bird: pageClass(Bird, () => new Bird(game)),
    Drifters: pageClass(Drifter, (x?: number, y?: number) => new Drifter(game, x ?? 0, y ?? 0)),
    Tutorial: pageClass(Tutorial, () => new Tutorial(game)),
    Firework,
  };
  const Utils = {
    TextDisplay: pageClass(TextDisplay, () => new TextDisplay(studio)),
    SaveDataHandler: pageClass(ArcheryRecord, (key: string) => new ArcheryRecord(key, store, world.page)),
  };
  return { Elements, Utils };
}
