import { clamp } from '../../../platform/numbers.ts';
import { publishParts } from '../../../platform/page-names.ts';
import { wholeBetween } from '../../../platform/random.ts';
import { MATCH_NEEDS } from '../assets.ts';
import type { Ball } from '../rules/ball.ts';
import { Match } from '../rules/match.ts';
import type { TableTennis } from '../world.ts';
import { Background } from './background.ts';
import { renderBall, renderHitLight } from './draw-ball.ts';
import { renderEnemyBat, renderUserBat } from './draw-bats.ts';
import { renderBounceMark, renderNet, renderTable } from './draw-table.ts';
import { ScreenPanel } from './panel.ts';
import { initGameComplete } from './result.ts';
import { TutorialDemo } from './tutorial.ts';

const pauseButton = (game: TableTennis) => game.pictures.button('pauseBut', [1, 0], [-90, 32]);

/** Whether the ball is drawn behind the table. */
function isBehindTable({ offTable, offSide, height, tablePosX, tablePosY }: Ball): boolean {
  return offTable || offSide || (height < 0 && tablePosY <= 0.5 && Math.abs(tablePosX) > 1);
}

/** If the player waits more than a second with the serve, a light shows the ball. */
function renderInvitation({ panel, pictures }: TableTennis, ball: Ball): void {
  const light = clamp(ball.waited - 1, 0, 0.6);
  if (light === 0) return;
  pictures.ctx.globalAlpha = light;
  panel.flare(ball.x, ball.drawnY, 0.35);
  pictures.ctx.globalAlpha = 1;
}

function renderMatch(game: TableTennis): void {
  const { pictures } = game;
  const { tableTop, ball } = game.match!;
  const behind = isBehindTable(ball);
  const before = !behind && ball.tablePosY > 0.5;
  if (behind) renderBall(pictures, ball);
  renderTable(game, tableTop);
  renderBounceMark(game);
  renderEnemyBat(game);
  if (!behind && !before) renderBall(pictures, ball);
  renderNet(game, tableTop);
  renderInvitation(game, ball);
  if (before) renderBall(pictures, ball);
  renderUserBat(game);
  renderHitLight(pictures, ball);
}

function renderScore(panel: ScreenPanel): void {
  const { pictures, oGameData, match } = panel.game;
  const middle = panel.width / 2;
  const top = -panel.posY / 2;
  if (panel.pointLight > 0) panel.flare(middle - 50, 30 + top, 0.8 * panel.pointLight);
  const { width, height } = pictures.frame('scoreCard');
  const card = (stretch: number, left: number, score: number, digits: number) => {
    pictures.at('scoreCard', left, top, width, height * stretch);
    pictures.number('scoreNumbers', score, panel.scoreNumberSpace, digits, 15 + top, { stretch, centred: true });
  };
  card(panel.userCardScale, middle - 46, oGameData.userScore, middle - 24);
  card(panel.enemyCardScale, middle - 2, oGameData.enemyScore, middle + 19);
  const flagMiddle = 10 - panel.posY + (59 * 0.7) / 2;
  panel.game.flag(oGameData.userId, middle - 80, flagMiddle, 0.7);
  panel.game.flag(oGameData.enemyId, middle + 80, flagMiddle, 0.7);
  // A small ball on the flag of the side that serves.
  const server = match!.ball.serveFlip ? -1 : 1;
  pictures.centred('titleBall', middle + server * 106, flagMiddle + 17, 0.38);
}

/** Properties that scripts of the page can read from the panel during the tutorial. */
const DEMO_NAMES = 'userBatX userBatY enemyBatX enemyBatY ballX ballY ballHeight startTut movePlayerBat'.split(' ');

/** Opens the screen of the match, for a new match or after a pause. */
function openPlay(game: TableTennis, isNew: boolean): void {
  const { studio, firstRun } = game;
  const match = game.match!;
  const demo = firstRun ? new TutorialDemo(studio.tweens) : null;
  demo?.startTut();
  game.background = new Background(game);
  studio.openScreen({
    state: 'game',
    needs: MATCH_NEEDS,
    report: isNew ? 'SCREEN_LEVEL' : undefined,
    buttons: [
      firstRun ? ['tickFromTut', game.pictures.button('tickBut', [0.5, 0.5], [0, 202])] : ['pause', pauseButton(game)],
    ],
    hasMuteButton: true,
    panel: (aButs) => {
      const made = new ScreenPanel(game, 'game', aButs, (panel) => {
        renderScore(panel);
        demo?.render(panel);
      });
      if (demo) publishParts(Object.assign(made, { demo }), { demo: DEMO_NAMES });
      return made;
    },
    frame: () => {
      if (!game.firstRun) demo?.leave();
      match.update(studio.delta);
      if (match.over) return;
      game.background.renderGame();
      renderMatch(game);
      game.panel.render();
    },
  });
  if (!firstRun) freeBat(game, studio.device.isMobile);
}

/** A mouse moves the bat directly, so its arrow is hidden. A finger moves the bat through a touch area. */
function freeBat(game: TableTennis, byTouch: boolean): void {
  game.studio.userInput.restingCursor = 'none';
  if (byTouch) addTouchArea(game);
}

/** Adds the touch area in which a finger moves the bat: the whole screen below the score. */
function addTouchArea({ studio }: TableTennis): void {
  const { canvas } = studio;
  studio.addRect(
    'gameTouch',
    { aRect: () => [0, 50, canvas.width, canvas.height] },
    { isDraggable: true, multiTouch: true },
  );
}

export function initGame(game: TableTennis, isRestart = false): void {
  const { studio } = game;
  const { audio, world } = studio;
  audio.playSound('gameStart');
  game.justWonCup = false;
  game.match = new Match(game.oGameData, {
    view: studio.canvas,
    tweens: studio.beginPlay(),
    random: world.random,
    playSound: audio.playSound,
    pointWon: (side) => game.panel.cardTween(side),
    matchOver: () => initGameComplete(game),
  });
  openPlay(game, true);
  void studio.sdk.trackEvent(isRestart ? 'EVENT_LEVELRESTART' : 'EVENT_LEVELSTART', { levelName: game.levelName });
  audio.playSound(`cheer${wholeBetween(world.random, 0, 3)}`);
  audio.fadeMusic('play', 1);
}

/** Continues the match after a pause, with table, bats and ball as they were. */
export function resumeGame(game: TableTennis): void {
  if (game.match) openPlay(game, false);
}

/** Closes the tutorial card, and gives the player control of the bat. */
export function endTutorial(game: TableTennis): void {
  const { studio } = game;
  const { panel, userInput } = studio;
  userInput.removeHitArea('tickFromTut');
  game.firstRun = false;
  if (panel) panel.aButs = [studio.addButton('pause', pauseButton(game)), ...panel.aButs.slice(1)];
  freeBat(game, true);
}
