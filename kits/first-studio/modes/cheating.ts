/*
 * Runs a level in which a press starts the cheating, and holding it fills a bar until the level is
 * won, lost or out of time. Nothing moves before the first press; after that, `update` advances
 * the bar with its clock and steps through the calm, warning and danger phases. The field `window`
 * decides where input goes: while it is null, presses cheat, and once it is set, `update` rests
 * and presses reach the result window's buttons. `end` opens such a window, and `reset` clears it
 * to begin again.
 */
import { back } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { wholeBetween } from '../../../platform/random.ts';
import type { ModeKind } from '../levels/game.ts';
import type { MovieClipExt } from '../levels/movie-clip-ext.ts';
import type { SoundRecord } from '../levels/setup.ts';
import { ClockedBar } from './cheating/clocked-bar.ts';
import { HeartPulse } from './cheating/heart-pulse.ts';
import { HeartsRising } from './cheating/hearts-rising.ts';
import { GameMode } from './game-mode.ts';

/**
 * Settings of the cheating game. All times are in milliseconds, and chosen at random between a minimum and a maximum.
 */
export interface CheatingData {
  /**
   * Both rates are positive, since the bar itself negates the regress. At 20 percent per second,
   * 500 milliseconds add 20 * 500 / 100000 = 0.1 of the bar.
   */
  progressPercentPerSec: number;
  regressPercentPerSec: number;
  /**
   * Bounds of the calm phase, in which cheating goes unpunished. `enter` passes on each maximum
   * less 1.
   */
  char1MinIddleTime: number;
  char1MaxIddleTime: number;
  warningTimeMin: number;
  warningTimeMax: number;
  dangerTimeMin: number;
  dangerTimeMax: number;
  cheatingSound?: SoundRecord;
}

type Phase = 'calm' | 'warning' | 'danger';
const WINDOWS = ['WinWindow', 'LoseWindow', 'TimeoutWindow'] as const;
type Window = (typeof WINDOWS)[number];
/**
 * Distance between the open and the closed position of a window part. Closed parts wait this far
 * below their open place.
 */
const WAY = 800;
/**
 * Seconds, as the tweens expect, unlike the milliseconds of the settings.
 */
const TIME = 0.4;
const CLEAR = 0.0001;

/**
 * Two characters cheat while the player holds the finger down. The player loses if the watcher turns round during this.
 */
export class CheatingModeHelper extends GameMode {
  private readonly watcher = this.named('character1');
  private readonly cheaters = [this.named('character2'), this.named('character3')];
  private readonly warning = this.named('Warning');
  private readonly bar: ClockedBar;
  private readonly pulse: HeartPulse | null;
  private readonly hearts: readonly HeartsRising[];
  /**
   * Set by the first press. Until then, neither the clock nor the phases advance.
   */
  private started = false;
  /**
   * True from a press until the release or the end of the game. Together with the danger phase it
   * loses the level.
   */
  private isCheating = false;
  private phase: Phase = 'calm';
  /**
   * Milliseconds until the next phase.
   */
  private left = 0;
  /** The window that shows the result. */
  private window: readonly MovieClipExt[] | null = null;
  /** The y of each window part when the window is open. */
  private readonly heights = new Map<MovieClipExt, number>();

  constructor(private readonly setup: CheatingData) {
    super();
    const { desk } = this;
    this.hearts = desk.getElementsByName('heartParticle').map((place) => new HeartsRising(desk, place));
    const heart = desk.getElementByName('beatingHeart');
    this.pulse = heart && new HeartPulse(desk.tweens, heart);
    this.bar = new ClockedBar(desk, setup.progressPercentPerSec, setup.regressPercentPerSec);
    for (const layer of WINDOWS)
      for (const element of desk.getElementsByLayerName(layer)) {
        // The overlay fades instead of moving, so it keeps its place and has no entry in
        // `heights`.
        if (element.name === 'overlay') continue;
        // The open position must be stored before the shift, because both window animations are
        // computed from it.
        this.heights.set(element, element.y);
        element.y += WAY;
      }
    // Comes last, because it already uses the bar, the hearts and the pulse. It also hides the
    // windows that were just moved.
    this.reset();
  }

  override onMDown(): void {
    if (this.window) this.pressWindow(this.window);
    else this.cheat();
  }

  private cheat(): void {
    const { desk, main } = this;
    this.started = true;
    this.isCheating = true;
    // Counts the labels "cheat1_", "cheat2_" and so on up to the first gap, 99 at most.
    const most = (character: MovieClipExt) => {
      let count = 0;
      while (count < 99 && character.hasLabel(`cheat${count + 1}_`)) count++;
      return count;
    };
    // The smaller count is the limit, so that both cheaters have the chosen animation: with 3 and
    // 2 animations, the limit is 2. It never falls below 1, even if a character has none.
    const way = wholeBetween(main.random, 1, Math.max(1, Math.min(...this.cheaters.map(most))));
    for (const cheater of this.cheaters) cheater.playLabel(`cheat${way}`);
    if (way === 1) for (const emitter of this.hearts) emitter.start();
    this.pulse?.start();
    desk.playSoundData(this.setup.cheatingSound ?? null, true);
  }

  override onMUp(): void {
    if (!this.window) this.stopCheating();
  }

  override update(milliseconds: number): void {
    if (this.window || !this.started) return;
    // The clock inside the bar advances whether or not the finger is down; the press only decides
    // if the bar grows or shrinks.
    const isFull = this.bar.update(milliseconds, this.main.isGamePressed);
    this.left -= milliseconds;
    // At most one phase change happens per update, and the excess is dropped: with 10 milliseconds
    // left and a step of 16, the next phase still gets its full time. As this precedes the checks
    // below, a danger phase that begins now already catches a cheating player.
    if (this.left <= 0) this.nextPhase();
    // The order settles ties. A bar that fills in the same update as the time runs out or the
    // watcher turns still wins.
    if (isFull) this.end('WinWindow');
    else if (this.bar.isTimeOver) this.end('TimeoutWindow');
    else if (this.isCheating && this.phase === 'danger') this.end('LoseWindow');
  }

  override onResize(): void {
    const overlay = this.window?.find(({ name }) => name === 'overlay');
    if (overlay) this.desk.layout.cover(overlay);
  }

  override destroy(): void {
    this.desk.stopSoundData(this.setup.cheatingSound ?? null);
    for (const emitter of this.hearts) emitter.destroy();
    this.bar.destroy();
  }

  /** Returns to the state before the first press. */
  private reset(): void {
    // Also runs when the restart button is pressed. Setting `window` to null is what lets presses
    // and updates reach the game again.
    const { desk } = this;
    this.started = false;
    this.window = null;
    this.bar.reset();
    this.stopCheating();
    this.enter('calm');
    for (const layer of [...WINDOWS, 'Disappointment'])
      for (const element of desk.getElementsByLayerName(layer)) element.visible = false;
  }

  private nextPhase(): void {
    const next = { calm: 'warning', warning: 'danger', danger: 'calm' } as const;
    this.enter(next[this.phase]);
  }

  private enter(phase: Phase): void {
    const { setup, warning, watcher, main } = this;
    const bounds = {
      calm: [setup.char1MinIddleTime, setup.char1MaxIddleTime],
      warning: [setup.warningTimeMin, setup.warningTimeMax],
      danger: [setup.dangerTimeMin, setup.dangerTimeMax],
    } as const;
    const [least, most] = bounds[phase];
    this.phase = phase;
    // With bounds 1000 and 2000, the limits passed are 1000 and 1999. If both bounds are 500, the
    // outer maximum keeps the upper limit at 500 instead of 499.
    this.left = wholeBetween(main.random, least, Math.max(least, most - 1));
    warning.visible = phase !== 'calm';
    if (phase === 'warning') warning.gotoAndPlay(0);
    if (phase === 'danger') watcher.playLabel('turn');
    if (phase === 'calm') idle(watcher);
  }

  private stopCheating(): void {
    this.isCheating = false;
    for (const cheater of this.cheaters) idle(cheater);
    for (const emitter of this.hearts) emitter.stop();
    this.pulse?.stop();
    this.desk.stopSoundData(this.setup.cheatingSound ?? null);
  }

  private end(window: Window): void {
    const { desk, watcher, main } = this;
    // Must happen here, because `onMUp` does nothing once a window is set, and the sound and
    // hearts would go on after the release.
    this.stopCheating();
    this.warning.visible = false;
    if (window === 'LoseWindow') {
      watcher.playLabel('angry');
      for (const element of desk.getElementsByLayerName('Disappointment')) {
        element.visible = true;
        element.gotoAndStop(0);
        // Each element holds its first frame for up to half a second, so they don't all start
        // together.
        desk.tweens.after(main.random() * 0.5, () => element.play());
      }
    } else idle(watcher);
    this.showWindow(window);
  }

  private showWindow(layer: Window): void {
    const { tweens } = this.desk;
    this.window = this.desk.getElementsByLayerName(layer);
    screenOpened();
    // Needs `window` to be set already, since it looks for the overlay there. Overlays of closed
    // windows aren't resized, so this one has to be fitted on opening.
    this.onResize();
    for (const element of this.window) {
      element.visible = true;
      if (element.name === 'overlay') {
        element.alpha = CLEAR;
        tweens.to(element, { alpha: 1 }, TIME);
      } else tweens.to(element, { y: this.heights.get(element)! }, TIME, { ease: back.out });
    }
  }

  private pressWindow(window: readonly MovieClipExt[]): void {
    const { desk } = this;
    const actions: Record<string, () => void> = {
      nextLevelBtn: () => desk.nextLevel(),
      restartLevelBtn: () => this.reset(),
      restartGameBtn: () => desk.startNewGame(0),
    };
    const button = window.find((element) => element.name in actions && desk.hitsButton(element));
    if (!button) return;
    // The window ignores further presses while it disappears.
    this.window = [];
    // Loops over the parameter, because the field is empty by now. The empty array still counts as
    // a window, which keeps `update` and `onMUp` idle during the animation.
    for (const element of window) {
      if (element.name === 'overlay') desk.tweens.to(element, { alpha: CLEAR }, TIME);
      else desk.tweens.to(element, { y: this.heights.get(element)! + WAY }, TIME, { ease: back.in });
    }
    desk.main.playSpriteSound('click1');
    // Waits until the window has gone. For a restart, `reset` then hides the parts at their closed
    // position, ready for the next opening.
    desk.tweens.after(TIME, actions[button.name]!);
  }

  private named(name: string): MovieClipExt {
    const element = this.desk.getElementByName(name);
    if (!element) throw new Error(`the level has no "${name}"`);
    return element;
  }
}

/** Plays the animations "iddle1", "iddle2" … one after the other, again and again. */
function idle(character: MovieClipExt, number = 1): void {
  // With "iddle1_" and "iddle2_", the calls play 1, then 2, find no 3 and begin again at 1. A
  // character without "iddle1_" is left alone, as restarting at 1 would recurse forever.
  const hasNext = character.hasLabel(`iddle${number}_`);
  if (hasNext) character.playLabel(`iddle${number}`, () => idle(character, number + 1));
  else if (number > 1) idle(character);
}

export const CHEATING: ModeKind = {
  flag: 'cheatingMode',
  make: ({ cheatingModeData }) => new CheatingModeHelper(cheatingModeData!),
};
