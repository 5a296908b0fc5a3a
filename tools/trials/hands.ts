import type { CDPSession } from 'playwright-core';
import type { Random } from '../../platform/random.ts';
import type { OpenGame } from '../bed/open-game.ts';

const KEYS = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Space', 'Enter', 'Escape', 'KeyP', 'KeyZ'];

const PAUSE = '(window.hostPause ?? window.vantrelPause ?? window.qorvela_onPauseRequested)?.()';
const RESUME = '(window.hostResume ?? window.vantrelResume ?? window.qorvela_onResumeRequested)?.()';
const setHidden = (hidden: boolean) =>
  `Object.defineProperty(document, 'hidden', { value: ${hidden}, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'))`;

/** Random input with two fingers and a keyboard, on a phone that is also turned, hidden and paused by the host. */
export class Hands {
  private readonly fingers = new Map<number, { x: number; y: number }>();

  private size: { width: number; height: number };
  private isTurned = false;

  constructor(
    private readonly open: OpenGame,
    private readonly session: CDPSession,
    private readonly random: Random,
  ) {
    this.size = open.page.viewportSize()!;
  }

  /** Does something at random, and returns its description. */
  async act(): Promise<string> {
    // Turn the phone back soon, because many games wait while it is turned.
    if (this.isTurned && this.random() < 0.1) return this.turn();
    const chance = this.random();
    if (chance < 0.45) return this.tap();
    if (chance < 0.75) return this.drag();
    if (chance < 0.83) return this.finger(Math.floor(this.random() * 2));
    if (chance < 0.95) return this.key();
    if (chance < 0.97) return this.held('the host pauses', PAUSE, RESUME);
    if (chance < 0.985) return this.held('the page is hidden', setHidden(true), setHidden(false));
    return this.turn();
  }

  private place = () => ({
    x: Math.round(this.random() * (this.size.width - 1)),
    y: Math.round(this.random() * (this.size.height - 1)),
  });

  /** 'touchEnd' lists the fingers that are lifted; all other events list those that are down. */
  private tell = (type: 'touchStart' | 'touchMove' | 'touchEnd', fingers = [...this.fingers]) =>
    this.session.send('Input.dispatchTouchEvent', {
      type,
      // The browser treats the id 0 as missing.
      touchPoints: fingers.map(([id, at]) => ({ id: id + 1, ...at })),
    });

  /** Puts a finger down, or lifts it if it was down. */
  private async finger(id: number): Promise<string> {
    const held = this.fingers.get(id);
    if (held) {
      this.fingers.delete(id);
      await this.tell('touchEnd', [[id, held]]);
      return `finger ${id} up`;
    }
    const at = this.place();
    this.fingers.set(id, at);
    await this.tell('touchStart');
    return `finger ${id} down at ${at.x},${at.y}`;
  }

  private async tap(): Promise<string> {
    const id = this.fingers.has(0) ? 1 : 0;
    const what = await this.finger(id);
    await this.open.wait(0.05);
    if (this.fingers.has(id)) await this.finger(id);
    return `${what}, up`;
  }

  private async drag(): Promise<string> {
    const id = this.fingers.has(0) ? 1 : 0;
    if (!this.fingers.has(id)) await this.finger(id);
    const from = this.fingers.get(id)!;
    const to = this.place();
    for (let i = 1; i <= 5; i++) {
      this.fingers.set(id, {
        x: Math.round(from.x + ((to.x - from.x) * i) / 5),
        y: Math.round(from.y + ((to.y - from.y) * i) / 5),
      });
      await this.tell('touchMove');
      await this.open.wait(0.04);
    }
    await this.finger(id);
    return `drag ${from.x},${from.y} to ${to.x},${to.y}`;
  }

  private async key(): Promise<string> {
    const code = KEYS[Math.floor(this.random() * KEYS.length)]!;
    await this.open.page.keyboard.press(code);
    return code;
  }

  private async held(what: string, from: string, to: string): Promise<string> {
    await this.open.read(`${from}; 0`);
    await this.tap();
    await this.open.wait(1 + this.random() * 3);
    await this.open.read(`${to}; 0`);
    return what;
  }

  private async turn(): Promise<string> {
    this.isTurned = !this.isTurned;
    this.size = { width: this.size.height, height: this.size.width };
    await this.open.page.setViewportSize(this.size);
    return `turned to ${this.size.width} × ${this.size.height}`;
  }
}
