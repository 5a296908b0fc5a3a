import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import { advanceTour, levelNumber, MATCHES_PER_CUP } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';
import { openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/**
 * The frame of the dash between the points of both sides. The digits begin `BESIDE_DASH` pixels from the middle, so
 * there is room for one or two of them.
 */
const DASH = 12;
const BESIDE_DASH = 52;
/** Digits and the dash are drawn this many pixels too far to the right in their frames. */
const INK = 3;

const hasWon = ({ oGameData }: TableTennis) => oGameData.userScore > oGameData.enemyScore;

/** Pixels from the middle of the happy or sad face to the middle of the word below it. */
const WORD_DOWN = 52;
/** On screens wider than this the flags are beside the points. The face then has more room above them. */
const WIDE = 760;
const headSize = (height: number) => Math.min(1.8, Math.max(1, (0.35 * height - 150) / 95));

/** Sideways offset of the sad face in pixels while it shakes its head. */
const shake = (arrival: number) => 14 * (1 - arrival) * Math.sin(5 * Math.PI * arrival);

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { pictures, oGameData } = game;
  const middle = width / 2;
  const won = hasWon(game);
  const size = headSize(height);
  if (won) panel.flare(middle, 0.2 * height - 10 - posY, size);
  panel.fadeBar(0.55 * height + posY / 2);
  if (game.justWonCup) {
    pictures.centred('cup3', middle, 0.2 * height - posY, size * panel.beat);
  } else {
    // The player sees how the band of the won match fills.
    panel.cornerCup(oGameData.gameId - (won ? 1 - panel.arrival : 0));
    panel.count(oGameData.gameId, MATCHES_PER_CUP, 22, 120 - posY / 2);
    const x = won ? middle : middle + shake(panel.arrival);
    const y = 0.2 * height - posY;
    pictures.centred(won ? 'winIcon' : 'loseIcon', x, y, size);
    pictures.centred(won ? 'winWord' : 'loseWord', middle, y + WORD_DOWN * size, won ? size * panel.beat : size);
  }

  // The globe is smaller on a short screen, where points and button leave little room.
  pictures.centred('globeLogo', middle, 0.55 * height + 80 - posY / 4, Math.min(1, height / 650));
  const points = (score: number, side: -1 | 1) => {
    const space = panel.largeNumberSpace;
    const x = middle - INK + side * (BESIDE_DASH + (String(score).length * space) / 2);
    pictures.number('largeNumbers', score, space, x, 0.55 * height - 69 - posY / 3, { centred: true });
  };
  points(oGameData.userScore, -1);
  pictures.glyph('largeNumbers', DASH, middle - INK - 25, 0.55 * height - 76 - posY / 2);
  points(oGameData.enemyScore, 1);
  const isWide = width > WIDE;
  const flagX = isWide ? 270 : 120;
  const flagY = 0.55 * height - (isWide ? 3 : 110) - posY / 2;
  game.flag(oGameData.userId, middle - flagX, flagY, 1.2);
  game.flag(oGameData.enemyId, middle + flagX, flagY, 1.2);
}

/** Fireworks at random places while the screen shows a won cup. */
function celebrate(game: TableTennis): void {
  const { studio, aEffects } = game;
  const { random } = studio.world;
  if (game.justWonCup && random() < 6 * studio.delta) {
    const { width, height } = studio.canvas;
    studio.audio.playSound('firework');
    game.addFirework(random() * width, random() * height, 2 + random());
  }
  playEffects(aEffects, studio.ctx, studio.delta);
}

/** Moves to the next match and stores that, unless another window has already stored a later match. */
function winMatch(game: TableTennis): void {
  const { saveDataHandler: record, oGameData } = game;
  game.justWonCup = advanceTour(oGameData);
  const kept = { cupId: record.getCurCupId(), gameId: record.getCurGameId() };
  if (levelNumber(oGameData) > levelNumber(kept)) record.setGameData(oGameData);
  record.saveData();
}

export function initGameComplete(game: TableTennis): void {
  const { studio, levelName } = game;
  const won = hasWon(game);
  studio.audio.fadeMusic('menu', 0.5);
  game.aEffects = [];

  const backBut = game.pictures.button('backBut', [0, 1], [30, -32]);
  const nextBut = game.pictures.button(won ? 'playBut' : 'restartBut', [0.5, 0.85], [0, 0]);
  openMenu(game, {
    state: 'gameComplete',
    report: 'SCREEN_LEVELRESULT',
    later: [backBut, nextBut],
    moves: false,
    art,
    under: () => celebrate(game),
  });
  studio.audio.playSound(won ? 'winGame' : 'loseGame');
  if (won) winMatch(game);

  studio.tweens.after(1.5, () => {
    const told = won
      ? studio.sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName })
      : studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' });
    // The host may show an advert first. Whatever it answers, the buttons appear then.
    void told.then(() => {
      if (studio.gameState !== 'gameComplete') return;
      studio.revealButton('nextFromGameComplete', nextBut);
      studio.revealButton('backFromGameComplete', backBut);
    });
  });
}
