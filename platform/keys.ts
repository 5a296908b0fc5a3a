export interface KeyListener {
  /** Called for each press, however short; not again while the key repeats. Return true when the game uses the key: the page then leaves it alone. */
  press?(code: string): boolean | undefined;
  release?(code: string): void;
}

/** Keys by their place on the keyboard ("ArrowLeft", "KeyA", "Space"). Losing the focus lets go of all of them. */
export class Keys {
  private readonly held = new Set<string>();
  private readonly end = new AbortController();

  constructor(private readonly listener: KeyListener = {}) {
    const signal = this.end.signal;
    window.addEventListener('keydown', (event) => this.press(event), { signal });
    window.addEventListener('keyup', (event) => this.release(event.code), { signal });
    window.addEventListener('blur', () => this.releaseAll(), { signal });
    document.addEventListener('visibilitychange', () => document.hidden && this.releaseAll(), { signal });
  }

  isDown(code: string): boolean {
    return this.held.has(code);
  }

  releaseAll(): void {
    for (const code of [...this.held]) this.release(code);
  }

  close(): void {
    this.releaseAll();
    this.end.abort();
  }

  private press(event: KeyboardEvent): void {
    const repeats = this.held.has(event.code);
    this.held.add(event.code);
    const used = repeats ? undefined : this.listener.press?.(event.code);
    // Arrows and the space bar would scroll the page under the game.
    if (used || /^(Arrow|Space)/.test(event.code)) event.preventDefault();
  }

  private release(code: string): void {
    if (this.held.delete(code)) this.listener.release?.(code);
  }
}
