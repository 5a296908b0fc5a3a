import type { Reasons } from '../../platform/reasons.ts';
import type { Cause } from '../../platform/running-game.ts';
import { hearHost } from '../../shell/host-pause.ts';

/** Whether somebody can play now: what browser and host say of it, and what the player's fingers prove. */
export class Presence {
  /** Whether the page is seen. Under the host's pause it keeps its value. */
  hasFocus = true;
  /** The player has pressed since the host's pause began: nothing lies over the game any more. */
  private isReached = false;

  constructor(
    private readonly causes: Reasons<Cause>,
    page: object,
    /** The page is seen, perhaps again. */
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

  /** The host has asked for a pause, and not yet for the end of it. */
  get qorvelaPauseActive(): boolean {
    return this.causes.has('host');
  }

  set qorvelaPauseActive(on: boolean) {
    this.causes.set('host', on);
  }

  /** Something of the host's lies over the game, an advert for one. */
  get isCovered(): boolean {
    return this.qorvelaPauseActive && !this.isReached;
  }

  get isAway(): boolean {
    return this.isCovered || this.causes.has('hidden');
  }

  /** A press proves that the game is seen, whatever browser and host have said of it. */
  pressed(): void {
    this.visibleResume();
    this.isReached = true;
  }

  /** The page says that it can't be seen: silence, and no play time. Frames that come all the same are drawn. */
  visiblePause(): void {
    this.causes.add('hidden');
  }

  visibleResume(): void {
    this.causes.remove('hidden');
    // The page may have said otherwise.
    if (!this.hasFocus) this.look();
  }

  private look(): void {
    if (this.qorvelaPauseActive) return;
    this.hasFocus = !this.causes.has('hidden');
    if (this.hasFocus) this.seen();
  }
}
