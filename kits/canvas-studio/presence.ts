import type { Reasons } from '../../platform/reasons.ts';
import type { Cause } from '../../platform/running-game.ts';
import { hearHost } from '../../shell/host-pause.ts';

/** Knows whether the player can see the game: from the browser, from the host, and from the player's presses. */
export class Presence {
  /** Whether the page is visible. It doesn't change during the host's pause. */
  hasFocus = true;
  /** The player has pressed something during the host's pause, so nothing covers the game any more. */
  private isReached = false;

  constructor(
    private readonly causes: Reasons<Cause>,
    page: object,
    /** Called at the start if the page is visible, and whenever it becomes visible again. */
    private readonly seen: () => void,
  ) {
    causes.watch(() => this.look());
    this.look();
    const paused = () => {
      this.isReached = false;
    };
    hearHost(causes, { paused }, page);
    window.addEventListener('pagehide', () => this.visiblePause());
    window.addEventListener('pageshow', () => document.hidden || this.visibleResume());
  }

  /** The host has paused the game, and hasn't ended the pause yet. */
  get qorvelaPauseActive(): boolean {
    return this.causes.has('host');
  }

  set qorvelaPauseActive(on: boolean) {
    this.causes.set('host', on);
  }

  /** The host covers the game, for example with an advert. */
  get isCovered(): boolean {
    return this.qorvelaPauseActive && !this.isReached;
  }

  get isAway(): boolean {
    return this.isCovered || this.causes.has('hidden');
  }

  /** A press proves that the game is visible, even if the browser or the host has reported something else. */
  pressed(): void {
    this.visibleResume();
    this.isReached = true;
  }

  /**
   * Called when the page reports that it is hidden. The game becomes silent, and time stops in a race or match. Menus
   * continue as long as the browser draws frames.
   */
  visiblePause(): void {
    this.causes.add('hidden');
  }

  visibleResume(): void {
    this.causes.remove('hidden');
    // `hasFocus` is also false after the player has changed to another window.
    if (!this.hasFocus) this.look();
  }

  private look(): void {
    if (this.qorvelaPauseActive) return;
    this.hasFocus = !this.causes.has('hidden');
    if (this.hasFocus) this.seen();
  }
}
