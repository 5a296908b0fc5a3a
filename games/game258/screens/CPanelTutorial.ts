import type { Container } from 'pixi.js';
import { CPanelTutorial as Panel } from '../../../kits/class-per-file-studio/football/CPanelTutorial.ts';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap, createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { settings, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { tokenPictures } from './CBonusMalus.ts';
import type { CGame } from './CGame.ts';
import { boardLettering } from './lettering.ts';

type Page = (page: Container) => void;

const write = (page: Container, text: string, y: number, lineHeight?: number) =>
  page.addChild(new GameText(text, 0, y, { ...boardLettering(31), wrap: 500, lineHeight }));

/** Adds a picture. `x` and `y` are its upper left corner. */
function put(page: Container, image: string, x: number, y: number): void {
  page.addChild(createBitmap(getSprite(image))).position.set(x, y);
}

const controls: Page = (page) => {
  if (globals.s_bMobile) {
    write(page, texts.TEXT_TUTORIAL_1_3, -50);
    page.addChild(createCentred(getSprite('hint_touch'), 0, 90));
    return;
  }
  if (!visit.s_b2Players) {
    write(page, texts.TEXT_TUTORIAL_1, -150);
    put(page, 'key_w', -170, 0);
    put(page, 'key_s', 90, 0);
    return;
  }
  write(page, texts.TEXT_TUTORIAL_1_2, -150);
  for (const [player, x] of [
    [1, -147],
    [2, 152],
  ] as const)
    page.addChild(new GameText(`${texts.TEXT_TUTORIAL_PLAYER} ${player}`, x, -20, boardLettering(40)));
  put(page, 'key_w', -240, 40);
  put(page, 'key_s', -140, 40);
  put(page, 'key_down', 61, 40);
  put(page, 'key_up', 159, 40);
};

const kickOff: Page = (page) => {
  write(page, globals.s_bMobile ? texts.TEXT_TUTORIAL_4 : texts.TEXT_TUTORIAL_3, -140);
  put(page, 'but_kickoff', -getSprite('but_kickoff').width / 2, 0);
};

const powerUps: Page = (page) => {
  write(page, texts.TEXT_TUTORIAL_5, -65, 40);
  const tokens = tokenPictures().map((picture) => createCentred(picture, 0, 62));
  let x = -tokens.reduce((sum, { width }) => sum + width, 0) / 2;
  for (const token of tokens) {
    token.x = x + token.width / 2;
    x += token.width;
    page.addChild(token);
  }
};

const aim: Page = (page) => write(page, texts.TEXT_TUTORIAL_2, -65);

/** Explains the match. The first match of a visit doesn't begin until this panel is closed. */
export class CPanelTutorial extends Panel {
  constructor(bFirstPlay = false) {
    const match = globals.s_oGame as CGame;
    // The panel is transparent, so a kick-off button below it would make the text hard to read.
    const allowStart = (allowed: boolean) => {
      if (!bFirstPlay) return;
      match.setStartGame(allowed);
      match._oInterface.setVisibleButKickOff(allowed);
    };
    allowStart(false);
    super({
      pages: settings.ADVANCED_MODE ? [controls, kickOff, powerUps, aim] : [controls, kickOff, aim],
      arrowX: 350,
      closeAbove: 12,
      isSolid: !bFirstPlay,
      closed: () => allowStart(true),
    });
  }
}
