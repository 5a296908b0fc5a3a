import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import { writeCentred, writeFrom } from '../play/digits.ts';
import { PERIODS } from '../rules/highscores.ts';
import { LEVELS, starsFor } from '../rules/levels.ts';
import { LOCKED, OPEN } from '../rules/record.ts';
import type { Archery } from '../world.ts';
import { appButton, backButton, offersApp, open } from './menu.ts';
import type { Art, ScreenPanel } from './panel.ts';

interface Result {
  state: 'levelSuccess' | 'levelFail' | 'challengeFail';
  art: Art;
  /** Buttons that appear after the host has answered, with the names of their areas. */
  buttons: readonly (readonly [area: string, button: ButtonDescriptor])[];
  tell: () => Promise<unknown>[];
  isGlad: boolean;
}

/** Opens a result. Its buttons appear a moment later, when the host has answered and any advert is over. */
function openResult(game: Archery, { state, art, buttons, tell, isGlad }: Result): void {
  const { studio } = game;
  const promo = offersApp(game) ? appButton(game, -200) : null;
  game.setMapData();
  game.aFireworks = [];
  open(game, {
    state,
    later: [...buttons.map(([, button]) => button), ...(promo ? [promo] : [])],
    art,
    over: () => {
      if (isGlad) game.celebrate();
      playEffects(game.aFireworks, studio.ctx, studio.delta);
    },
  });
  studio.tweens.after(1.5, () => {
    void Promise.all(tell()).then(() => {
      if (studio.gameState !== state) return;
      for (const [area, button] of buttons) studio.revealButton(area, button);
      if (promo) studio.revealButton('crossPromoClicked', promo, 0.3);
    });
  });
}

const middle = [0.5, 0.5] as const;
const again = ({ pictures }: Archery) => pictures.button('restart0But', middle, [140, 170], { noMove: false });

function board(panel: ScreenPanel, name: 'bluePanel' | 'losePanel' | 'challengePanel'): number {
  const { game, posY, middle } = panel;
  panel.mapBehind();
  game.pictures.centred(name, middle.x - posY, middle.y);
  return middle.x - posY;
}

function wonArt(panel: ScreenPanel): void {
  const { game } = panel;
  const { y } = panel.middle;
  const x = board(panel, 'bluePanel');
  game.pictures.centred('scoreBgWin', x, y - 115);
  writeCentred(game.pictures, 'numbersBlue', game.levelScore, x, y - 139, 0.85);
  const stars = starsFor(game.levelScore, game.row.aScoreTargs);
  panel.goals((star) => star === stars - 1);
  panel.levelNumber();
  panel.buttonLight();
}

/** Stores the stars of a won level, and opens the next level. Returns the points that these stars require. */
function keepWin({ levelNum, levelScore, row, saveDataHandler: record }: Archery): number {
  const stars = Math.max(1, starsFor(levelScore, row.aScoreTargs));
  const points = row.aScoreTargs[stars - 1]!;
  const next = levelNum + 1;
  const opensNext = next < LEVELS && levelNum === record.getLastUnlockedLevel();
  if (opensNext && record.getLevelData(next).levelState === LOCKED) record.setLevelData(next, OPEN, 0);
  record.setLevelData(levelNum, OPEN + stars, points);
  // Saves again, because the store may have refused an earlier change.
  record.saveData();
  return points;
}

export function initLevelSuccess(game: Archery): void {
  const { studio, pictures, levelName } = game;
  const { sdk } = studio;
  game.playOne('cheer', 5);
  studio.audio.playSound('gameSuccess');
  const levelScore = keepWin(game);
  openResult(game, {
    state: 'levelSuccess',
    art: wonArt,
    buttons: [
      ['backFromLevelSuccess', backButton(game)],
      ['nextFromLevelSuccess', pictures.button('nextBut', middle, [140, 170], { noMove: false })],
      ['replayFromLevelSuccess', pictures.button('restart1But', middle, [-135, 170])],
    ],
    tell: () => [
      sdk.trackScreen('SCREEN_LEVELRESULT'),
      sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName }),
      sdk.trackEvent('EVENT_LEVELSCORE', { levelName, levelScore }),
    ],
    isGlad: true,
  });
}

function lostArt(panel: ScreenPanel): void {
  const { game } = panel;
  const { levelScore, row } = game;
  const x = board(panel, 'losePanel');
  writeCentred(game.pictures, 'numbersRed', levelScore, x, panel.middle.y - 139, 0.85);
  panel.goals((star) => levelScore >= row.aScoreTargs[star]!);
  panel.levelNumber();
  panel.buttonLight();
}

export function initLevelFail(game: Archery): void {
  const { studio, levelName } = game;
  const { audio, sdk } = studio;
  audio.fadeMusic('menu', 0.5);
  audio.playSound('gameFail');
  audio.playSound('crowdSad');
  openResult(game, {
    state: 'levelFail',
    art: lostArt,
    buttons: [
      ['replayFromLevelFail', again(game)],
      ['backFromLevelFail', backButton(game)],
    ],
    tell: () => [
      sdk.trackScreen('SCREEN_LEVELRESULT'),
      sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' }),
    ],
    isGlad: false,
  });
}

/** Draws the player's rank in each of the host's lists, such as "7/120". Long numbers begin farther left. */
function rankings(panel: ScreenPanel, x: number): void {
  const { pictures, saveDataHandler } = panel.game;
  const { stats } = saveDataHandler.oHighscoreData;
  const { y } = panel.middle;
  const { rank, total } = stats.ever;
  const aside = Math.max(String(rank).length * 16.4 + String(total).length * 24.6 - 140, 30);
  pictures.centred('highscoreTable', x - 35 - aside, y + 30);
  for (const [row, period] of PERIODS.entries()) {
    const top = y - 60 + 50 * row;
    const end = writeFrom(pictures, 'numbersGreen', stats[period].rank, x - aside, top, 0.6);
    writeFrom(pictures, 'numbersRed', '/', end + 5, top, 0.4);
    writeFrom(pictures, 'numbersRed', stats[period].total, end + 25, top, 0.4);
  }
}

function runArt(panel: ScreenPanel): void {
  const { pictures, levelScore, saveDataHandler } = panel.game;
  const { y } = panel.middle;
  const x = board(panel, 'challengePanel');
  writeCentred(pictures, 'numbersBlue', levelScore, x - 8, y - 145, 0.85);
  writeFrom(pictures, 'numbersBlue', saveDataHandler.challengeBest, x + 128, y - 123, 0.5);
  rankings(panel, x);
  panel.buttonLight();
}

export function initChallengeFail(game: Archery): void {
  const { studio, levelName, levelScore, challengeLevelNum } = game;
  const { audio, sdk } = studio;
  audio.fadeMusic('menu', 0.5);
  audio.playSound('gameSuccess');
  game.playOne('cheer', 5);
  game.saveDataHandler.setChallengeHighscore(levelScore);
  openResult(game, {
    state: 'challengeFail',
    art: runArt,
    buttons: [
      ['replayFromChallengeFail', again(game)],
      ['backFromChallengeFail', backButton(game)],
    ],
    tell: () => [
      sdk.trackScreen('SCREEN_GAMERESULT'),
      sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' }),
      sdk.trackEvent('EVENT_LEVELSCORE', { levelName, levelScore: challengeLevelNum }),
    ],
    isGlad: true,
  });
}
