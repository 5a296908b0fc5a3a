import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import type { Buttons } from '../../../kits/canvas-studio/screen-plan.ts';
import type { PictureName } from '../assets.ts';
import { reward } from '../rules/reward.ts';
import { areaOf, tables } from '../rules/tables.ts';
import type { Motorbike } from '../world.ts';
import { backButton, bikeButton, openMenu, shopButton } from './menu.ts';
import type { Art, ScreenPanel } from './panel.ts';

/** After a lost race, a player with at least this many coins is led to the upgrades. */
const ENOUGH = 50;

/** Draws the panel, the area and the totals, which both results show. */
function drawResult(panel: ScreenPanel, won: boolean): void {
  const { game, width, height, posY } = panel;
  const { pictures } = game;
  const { totalLevelScore, totalLevelCoins } = game.race!.oGameData;
  const [x, y] = [width / 2, height / 2];
  panel.dim(0.35);
  panel.displayScoreCoins();
  pictures.centred(won ? 'winPanel' : 'losePanel', x + posY, y - 25);
  const area = areaOf(Math.min(game.levelNum, tables.aLevelData.length - 1));
  pictures.at(`mapArea${area}` as PictureName, x - 130 + posY, y - 140);
  pictures.at(won ? 'winIcon' : 'loseIcon', x - 215 + posY, y - (won ? 170 : 160));
  pictures.centred(`bikeIcon${game.curBike}` as PictureName, x - 118 + posY, y - 50, 0.9);
  panel.counter(totalLevelScore, x - 146 + panel.endIconX4, y + 10, 0.85);
  panel.counter(totalLevelCoins, x + 63 + panel.endIconX4, y + 10, 0.85);
}

/** Draws the values that the race has counted, one in each row. */
function drawRows(panel: ScreenPanel, top: number): void {
  const { oGameData } = panel.game.race!;
  const rows = [
    ['smallOvertakesIcon', oGameData.overtakes, panel.endIconX1],
    ['smallSpeedSecsIcon', oGameData.speedSecs, panel.endIconX2],
    ['smallCoinsIcon', oGameData.coins, panel.endIconX3],
  ] as const;
  for (const [i, [icon, value, off]] of rows.entries()) {
    const x = panel.width / 2 + off;
    const y = panel.height / 2 + top + 40 * i;
    panel.game.pictures.at(icon, x + 20, y);
    panel.digits(value, x + 58, y + 3, 0.75);
  }
}

function completeArt(panel: ScreenPanel): void {
  const { game, width, height, posY, endIconX0 } = panel;
  drawResult(panel, true);
  game.pictures.at('smallTimeIcon', width / 2 + 20 + endIconX0, height / 2 - 165);
  panel.displayTime(width / 2 + 58 + endIconX0, height / 2 - 162);
  drawRows(panel, -125);
  panel.flares(width / 2 + posY, height / 2 + 130, [0.85, 0.6], [0.9, 0.7]);
}

function failArt(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  drawResult(panel, false);
  drawRows(panel, -145);
  if (game.totalCoins < ENOUGH) panel.flares(width / 2 + posY, height / 2 + 130, [0.85, 0.6], [0.9, 0.7]);
  else panel.flares(width - 95 + posY, height - 40, [1, 0.6], [1.2, 0.7]);
}

/** Adds the score and coins of the race to the player's totals. */
function payOut(game: Motorbike, won: boolean): void {
  const { race, saveDataHandler: record } = game;
  const earned = reward(race!.oGameData, race!.curTime, won, game);
  race!.oGameData.totalLevelScore = earned.score;
  race!.oGameData.totalLevelCoins = earned.coins;
  game.totalScore = earned.totalScore;
  game.totalCoins = earned.totalCoins;
  record.setTotalScore(game.totalScore);
  record.setTotalCoins(game.totalCoins);
}

/** A won level opens the next one. A won bonus level is closed until the next day. */
function moveOn(game: Motorbike): void {
  const { saveDataHandler: record, levelNum } = game;
  if (game.isBonusLevel) record.setCalendarComplete();
  else if (levelNum === record.getLastUnlockedLevel()) {
    record.setLevelComplete(levelNum);
    game.levelNum++;
  }
}

interface ResultPlan {
  state: 'levelComplete' | 'levelFail';
  art: Art;
  buttons: Buttons;
  /** Buttons that pulse as soon as they appear. */
  next: readonly ButtonDescriptor[];
  /** Reports the result to the host. */
  told(): Promise<unknown>;
}

function openResult(game: Motorbike, { state, art, buttons, next, told }: ResultPlan): void {
  const { studio } = game;
  openMenu(game, {
    state,
    report: 'SCREEN_LEVELRESULT',
    background: 'garageBg',
    later: buttons.map(([, button]) => button),
    slide: false,
    art,
  });
  const { panel } = game;
  panel.startLevelCompleteTween();
  studio.audio.playSound('scoreTotal0');
  studio.audio.fadeMusic('menu', 0.5);
  studio.tweens.after(2, () => {
    if (game.panel !== panel) return;
    // The host may show an advert first. The game continues, whatever the host answers.
    void told().then(() => {
      if (game.panel !== panel) return;
      for (const [area, button] of buttons) studio.revealButton(area, button);
      for (const button of next) button.noMove = false;
    });
  });
}

export function initLevelComplete(game: Motorbike): void {
  const { studio, levelName, pictures, saveDataHandler: record } = game;
  payOut(game, true);
  moveOn(game);
  const play = pictures.button('playBut', [0.5, 0.5], [0, 130]);
  openResult(game, {
    state: 'levelComplete',
    art: completeArt,
    buttons: [
      ['playFromLevelComplete', play],
      ['shopFromLevelComplete', shopButton(game)],
      ['bikeFromLevelComplete', bikeButton(game)],
    ],
    next: [play],
    told: () => report(game, levelName, studio.sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName })),
  });
  record.saveData();
}

export function initLevelFail(game: Motorbike): void {
  const { studio, levelName, pictures, saveDataHandler: record } = game;
  payOut(game, false);
  const retry = pictures.button('retryBut', [0.5, 0.5], [0, 130]);
  const shop = shopButton(game);
  const bike = bikeButton(game);
  openResult(game, {
    state: 'levelFail',
    art: failArt,
    buttons: [
      ['playFromLevelFail', retry],
      ['shopFromLevelFail', shop],
      ['bikeFromLevelFail', bike],
      ['backFromLevelFail', backButton(game)],
    ],
    next: game.totalCoins < ENOUGH ? [retry] : game.canBuyBike ? [shop, bike] : [shop],
    told: () => report(game, levelName, studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'timeout' })),
  });
  record.saveData();
}

/**
 * Reports the scores after the level's own event, and waits for all answers. If the host refuses an event, the waiting
 * ends.
 */
function report({ studio, race, totalScore }: Motorbike, levelName: string, own: Promise<boolean>): Promise<unknown> {
  const levelScore = race!.oGameData.totalLevelScore;
  const answers = [
    own,
    studio.sdk.trackEvent('EVENT_LEVELSCORE', { levelName, levelScore }),
    studio.sdk.trackEvent('EVENT_TOTALSCORE', { totalScore }),
  ];
  const refusal = new Promise<void>((end) => {
    for (const answer of answers) void answer.then((isTaken) => isTaken || end());
  });
  return Promise.race([Promise.all(answers), refusal]);
}
