import type { Container } from 'pixi.js';

/** Trembles an object: every other call moves it a little, the calls between bring it back. */
export class CShake {
  private rest: { x: number; y: number };
  private isAway = false;
  private calls = 0;
  private readonly lastCall: number;
  private readonly timer: ReturnType<typeof setInterval>;

  constructor(
    private readonly element: Container,
    duration: number,
    interval: number,
    private strength: number,
  ) {
    this.rest = { x: element.x, y: element.y };
    this.lastCall = duration / interval;
    this.timer = setInterval(() => this._tremble(), interval);
  }

  /** Takes the place where the object is now for its rest. */
  updateObject(element: Container): void {
    this.rest = { x: element.x, y: element.y };
  }

  _tremble(): void {
    if (this.element.destroyed) {
      this.stopTremble();
      return;
    }
    this.isAway = !this.isAway;
    if (this.isAway) {
      this.strength *= 0.95;
      const aside = () => (Math.random() < 0.5 ? -this.strength : this.strength);
      this.element.position.set(this.element.x + aside(), this.element.y + aside());
    } else this.element.position.copyFrom(this.rest);

    if (++this.calls <= this.lastCall) return;
    this.calls = 0;
    this.element.position.copyFrom(this.rest);
    this.stopTremble();
  }

  stopTremble(): void {
    clearInterval(this.timer);
  }
}
