import type { Container } from 'pixi.js';

/**
 * Moves an object aside at every second call of `_tremble`, a little less each time. The caller has to move it back.
 */
export class CShake {
  private isAway = false;

  constructor(
    private readonly element: Container,
    private strength: number,
  ) {}

  _tremble(): void {
    this.isAway = !this.isAway;
    if (!this.isAway) return;
    const { element, strength } = this;
    const aside = () => (Math.random() < 0.5 ? -strength : strength);
    element.position.set(element.x + aside(), element.y + aside());
    this.strength *= 0.95;
  }
}
