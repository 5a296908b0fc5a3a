import { Firework } from '../../kits/canvas-studio/effects.ts';
import { TextDisplay } from '../../kits/canvas-studio/text-display.ts';
import { pageClass } from '../../platform/page-names.ts';
import { Ball } from './rules/ball.ts';
import { CountryFlags } from './rules/countries.ts';
import { EnemyBat } from './rules/enemy-bat.ts';
import { TourRecord } from './rules/record.ts';
import { TableTop } from './rules/table-top.ts';
import { levelNumber, skillOf } from './rules/tour.ts';
import { UserBat } from './rules/user-bat.ts';
import { Background } from './screens/background.ts';
import type { TableTennis } from './world.ts';

/** The classes with which scripts of the page create objects of the game. */
export function pageClasses(game: TableTennis) {
  const { studio, oGameData } = game;
  const match = () => {
    if (!game.match) throw new Error('bats and ball are those of a match');
    return game.match;
  };
  const Utils = {
    TextDisplay: pageClass(TextDisplay, () => new TextDisplay(studio)),
    CountryFlags,
    SaveDataHandler: pageClass(TourRecord, (key: string) => new TourRecord(key, studio.store)),
  };
  const Elements = {
    Background: pageClass(Background, () => new Background(game)),
    TableTop: pageClass(TableTop, () => new TableTop(levelNumber(oGameData) % 4, studio.tweens)),
    UserBat: pageClass(UserBat, () => new UserBat(match())),
    EnemyBat: pageClass(EnemyBat, () => new EnemyBat(match(), skillOf(oGameData), levelNumber(oGameData) % 7)),
    Ball: pageClass(Ball, () => new Ball(match())),
    Firework: pageClass(Firework, () => new Firework(studio.assetLib.getData('firework'), studio.tweens, 0, 0)),
  };
  return { Utils, Elements };
}
