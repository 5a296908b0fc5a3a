import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { ArcheryView } from '../play/archery-view.ts';
import { flock } from '../play/birds.ts';
import { Bow } from '../play/bow.ts';
import { drifters, playDrifters } from '../play/drifters.ts';
import { Hud } from '../play/hud.ts';
import { ScrollGround } from '../play/scroll-ground.ts';
import { balloonsOf } from '../rules/balloons.ts';
import { OPEN_RANGE } from '../rules/levels.ts';
import { hitPoint, shotRecord } from '../rules/shot.ts';
import type { Archery, GameMode } from '../world.ts';
import { open, renderRange } from './menu.ts';
import { initChallengeFail, initLevelFail, initLevelSuccess } from './result.ts';

/** Height in pixels of the strip for buttons at the top of the screen. Touches there don't draw the bow. */
const BUTTONS = 65;

/** Draws everything in front of the range or the flight: instruments, fireworks and buttons. */
function renderOver(game: Archery): void {
  const { studio, panel } = game;
  game.hud?.render();
  playEffects(game.aFireworks, studio.ctx, studio.delta);
  panel.update();
  panel.render();
}

function aimFrame(game: Archery): void {
  renderRange(game);
  game.bow?.update();
  game.bow?.render();
  playDrifters(game);
  renderOver(game);
}

/** Opens the range for the next shot. */
export function openRange(game: Archery): void {
  const { studio, pictures } = game;
  const { canvas } = studio;
  const touch: NonNullable<ScreenPlan['rects']> = [
    ['gameTouch', { aRect: () => [0, BUTTONS, canvas.width, canvas.height] }, { isDraggable: true, multiTouch: true }],
  ];
  open(game, {
    state: 'game',
    buttons: [
      game.firstRun
        ? ['tutDone', pictures.button('nextBut', [0.5, 0.5], [5, 155], { noMove: false })]
        : ['pause', pictures.button('pauseBut', [1, 0], [-95, 32])],
    ],
    rects: game.firstRun ? [] : touch,
    frame: () => aimFrame(game),
  });
}

export const newBow = (game: Archery) => new Bow(game, () => initArrowFire(game));
export const newHud = (game: Archery) =>
  new Hud(game, { next: () => initNextShot(game), runOver: () => initChallengeFail(game) });

export function initGame(game: Archery, mode: GameMode, isRestart = false): void {
  const { studio } = game;
  if (mode === 'challenge') game.levelNum = OPEN_RANGE;
  game.gameMode = mode;
  game.challengeLevelNum = 0;
  const { row, levelName } = game;
  void studio.sdk.trackEvent(isRestart ? 'EVENT_LEVELRESTART' : 'EVENT_LEVELSTART', { levelName });
  studio.audio.fadeMusic('play', 1);
  studio.audio.playSound('gameStart');
  game.tweens = studio.beginPlay();
  const { random } = studio.world;
  const isTurned = mode === 'levels' && (row.targType === 1 || row.targType === 2);
  Object.assign(game, {
    aArrowsFired: [],
    aFireworks: [],
    aLevelBalloonData: row.misc.id ? balloonsOf(row.misc.num) : [],
    targRot: isTurned ? 2 * Math.PI * random() : 0,
    moveIncX: 0,
    moveIncY: 0,
    moveState: 0,
    levelScore: 0,
    quiver: row.quiver,
    scrollGround: null,
  });
  game.archeryView = new ArcheryView(game);
  game.aBirds = flock(game);
  game.aDrifters = drifters(game);
  game.bow = newBow(game);
  game.hud = newHud(game);
  openRange(game);
}

export function endTutorial(game: Archery): void {
  void game.studio.sdk.trackEvent('EVENT_TUTORIALCOMPLETED');
  game.firstRun = false;
  openRange(game);
  game.archeryView!.introTween();
  game.bow!.introTween();
}

/** Seconds and canvas pixels. A tap this soon after another one, and this near to it, doesn't shoot. */
const HASTE = { seconds: 0.7, way: 40 };

/** Remembers a tap that the range ignored. An impatient player may still be tapping when the range opens. */
export function noteTap(game: Archery, x: number, y: number): void {
  game.lastTap?.ends.stop();
  const ends = game.studio.tweens.after(HASTE.seconds, () => {
    game.lastTap = null;
  });
  game.lastTap = { x, y, ends };
}

const tapsOn = ({ lastTap }: Archery, x: number, y: number) =>
  lastTap !== null && Math.hypot(x - lastTap.x, y - lastTap.y) < HASTE.way;

/** Handles the finger on the range: it draws the bow, steers the sight, and shoots when it is released. */
export function aimBow(game: Archery, { isDown, isBeingDragged, hasLeft, isTaken, x = 0, y = 0 }: HitData): void {
  const { bow, archeryView: view, studio } = game;
  if (!bow?.isAiming || !view || studio.isWaiting) return;
  if (isBeingDragged && !hasLeft) {
    if (bow.isHeld) bow.drag(x, y);
  } else if (isDown && !isBeingDragged) {
    bow.press(x, y);
    studio.audio.playSound('bow');
    bow.zoomIn();
    view.zoomIn();
  } else if (isTaken || tapsOn(game, x, y)) {
    // The game was paused, or the tap wasn't meant for the range. The arrow stays on the string.
    bow.relax();
  } else if (bow.isHeld) {
    shoot(game);
  }
}

function shoot(game: Archery): void {
  const { bow, hud, archeryView, studio } = game;
  const view = archeryView!;
  view.hold();
  const hit = hitPoint(bow!.aim, view.faceCentre, view.scale, view.slot, hud!);
  game.hitPosX = hit.x;
  game.hitPosY = hit.y;
  bow!.letGo();
  for (const area of ['gameTouch', 'mute', 'pause']) studio.userInput.removeHitArea(area);
  game.playOne('shoot', 5);
  bow!.fireArrow();
}

/** Shows the flight of the arrow. */
export function initArrowFire(game: Archery): void {
  game.scrollGround = new ScrollGround(game);
  open(game, {
    state: 'arrowFire',
    frame: () => {
      game.scrollGround!.update();
      game.scrollGround!.render();
      renderOver(game);
    },
  });
}

/** Continues with the next arrow, or ends the level. */
export function initNextShot(game: Archery): void {
  const { row } = game;
  if (game.gameMode === 'levels') {
    game.quiver--;
    const [one, , three] = row.aScoreTargs;
    if (game.levelScore >= three || game.quiver <= 0) {
      if (game.levelScore >= one) initLevelSuccess(game);
      else initLevelFail(game);
      return;
    }
  }
  game.challengeLevelNum++;
  game.aArrowsFired.push(shotRecord({ x: game.hitPosX, y: game.hitPosY }, game.targRot));
  game.scrollGround = null;
  game.archeryView = new ArcheryView(game);
  game.bow = newBow(game);
  game.hud!.resetWind();
  openRange(game);
}
