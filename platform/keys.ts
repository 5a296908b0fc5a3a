export interface KeyListener {
  /**
   * Called for each press, however short; not again while the key repeats. Returns true when the game uses the key: the
   * page then leaves it alone.
   */
  press?(code: string): boolean | undefined;
  release?(code: string): void;
}

/** Keys by their place on the keyboard ("ArrowLeft", "KeyA", "Space"). Losing the focus lets go of all of them. */
export class Keys {
  private readonly held = new Set<string>();

  constructor(private readonly listener: KeyListener) {
    window.addEventListener('keydown', (event) => this.press(event));
    window.addEventListener('keyup', (event) => this.release(event.code));
    window.addEventListener('blur', () => this.releaseAll());
    document.addEventListener('visibilitychange', () => document.hidden && this.releaseAll());
  }

  releaseAll(): void {
    for (const code of [...this.held]) this.release(code);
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
