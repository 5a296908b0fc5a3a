import { Texture } from 'three';
import { handsOf, type StudioBedOptions, testServices } from '../../../kits/first-studio/app/services.fixture.ts';
import { Atlas } from '../../../kits/first-studio/gfx/atlas.ts';
import { LevelMain } from '../../../kits/first-studio/levels/level-main.ts';
import { unpackText } from '../../../kits/first-studio/levels/pack.ts';
import { fitHeight } from '../../../platform/fit.ts';
import levels from '../assets/tables/levels.json';
import pictures from '../assets/tables/pictures.json';
import { FunctionsForLevels } from '../level-functions.ts';
import { FINE } from '../levels/fine.ts';
import { Game3D } from '../scene/game-3d.ts';
import { hallScene } from '../scene/hall-scene.ts';
import { SKINS } from '../scene/skins.ts';
import { Eye } from '../scene/view-3d.ts';
import { ViewCamera } from '../scene/view-camera.ts';
import { BowlingMode } from './bowling-mode.ts';
import { choice, type Difficulty } from './choice.ts';

type Mode = 'onePlayerClick' | 'twoPlayerClick' | 'singlePlayerClick';

interface MatchOptions extends StudioBedOptions {
  frames?: 5 | 10;
  /** The strength of the computer. */
  strength?: Difficulty;
}

/** A match without a browser. Nothing is drawn, and the test controls the time and the fingers. */
export function matchBed(mode: Mode, { frames = 5, strength = 1, ...options }: MatchOptions = {}) {
  const { width = 844, height = 390 } = options;
  Object.assign(window, { innerWidth: width, innerHeight: height });
  const { services, ...bed } = testServices((w, h) => fitHeight(w, h, 600), { width, height, ...options });
  const blank = new Texture();
  const looks = { boards: blank, approach: blank, endWall: blank, mirroredWall: blank, room: blank };
  const balls = [SKINS.flame, SKINS.gold].map((skin) => [blank, skin] as const);
  const main = new LevelMain(services, {
    pack: unpackText(levels),
    atlases: [new Atlas('', pictures, FINE)],
    background: () => null,
    functions: FunctionsForLevels,
    scene3D: () => new Game3D(main.desk, new Eye(new ViewCamera('eye')), hallScene(looks, balls, false)),
  });
  main.start();
  FunctionsForLevels[mode]();
  choice.selectedDifficulty = strength;
  choice.scoreMode = frames === 10 ? 0 : 1;
  FunctionsForLevels.startGame();

  const until = (isDone: () => boolean, seconds = 40) => {
    for (let time = 0; !isDone(); time += 1 / 30) {
      if (time > seconds) throw new Error(`not within ${seconds} s: ${isDone}`);
      main.update(1 / 30);
    }
  };
  const match = () => BowlingMode.current!;
  return {
    ...bed,
    ...handsOf(main),
    main,
    match,
    until,
    /** Continues the match until a human player can throw or the match is over. */
    ready: () => until(() => match().gameFinished || (match().isHuman && !match().isBusy && match().ballBody.isStatic)),
    /** Presses `aside` units beside the middle, then flicks. Speeds are in units per second. */
    flick(aside: number, speed: number, side = 0) {
      let [x, y] = [main.sWidth / 2 + aside, 430];
      main.press(x, y);
      main.update(1 / 60);
      for (let i = 0; i < 9; i++) {
        x += side / 60;
        y -= speed / 60;
        main.press(x, y);
        main.update(1 / 60);
      }
      main.release(x, y);
      main.update(1 / 60);
    },
  };
}
