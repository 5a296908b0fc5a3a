import type { Container } from 'pixi.js';
import { CPanelTutorial as Panel } from '../../../kits/class-per-file-studio/football/CPanelTutorial.ts';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { fitText } from './lettering.ts';

type Page = (page: Container) => void;

const write = (page: Container, text: string) => fitText(page, text, [-350, -220, 700, 150]);

/** Adds a picture. `x` and `y` are its upper left corner. */
function put(page: Container, image: string, x: number, y: number): void {
  page.addChild(createBitmap(getSprite(image))).position.set(x, y);
}

const controls: Page = (page) => {
  write(page, texts.TEXT_TUTORIAL_1);
  if (globals.s_bMobile) {
    const half = getSprite('arrow').width / 2;
    put(page, 'arrow', -220 - half, -40);
    put(page, 'arrow_down', 220 - half, -40);
    return;
  }
  if (!visit.s_b2Players) {
    put(page, 'key_w', -255, 0);
    put(page, 'key_s', 145, 0);
    return;
  }
  for (const [player, x] of [
    [1, -147],
    [2, 150],
  ] as const)
    page.addChild(new GameText(`${texts.TEXT_TUTORIAL_PLAYER} ${player}`, x, -24, { size: 40 }));
  put(page, 'key_w', -250, 0);
  put(page, 'key_s', -150, 0);
  put(page, 'key_up', 52, 0);
  put(page, 'key_down', 150, 0);
};

const kickOff: Page = (page) => {
  write(page, globals.s_bMobile ? texts.TEXT_TUTORIAL_4 : texts.TEXT_TUTORIAL_3);
  put(page, 'but_kickoff', -getSprite('but_kickoff').width / 2, -60);
};

const aim: Page = (page) => write(page, texts.TEXT_TUTORIAL_2);

/** Explains the match, which is paused until the panel is closed. */
export class CPanelTutorial extends Panel {
  constructor(bFirstPlay = false) {
    const match = globals.s_oGame;
    match?.setPause?.(true);
    super({
      pages: [controls, kickOff, aim],
      arrowX: 420,
      closeAbove: 80,
      // If the pause is open below this panel, its heading must not show through.
      isSolid: !bFirstPlay,
      closed: () => match?.setPause?.(false),
    });
  }
}
