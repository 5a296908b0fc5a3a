export interface KeyListener {
  /**
   * Called for each press, however short; not again while the key repeats. Returns true when the game uses the key: the
   * page then leaves it alone.
   */
  press?(code: string): boolean | undefined;
  /** Called each time that a held key repeats. */
  repeat?(code: string): void;
  /** `cancelled`: a pause or another window took the key away. It is over, but nobody has lifted it. */
  release?(code: string, cancelled: boolean): void;
}

/** What browsers tell only by its number, as some do of keyboards that belong to a device or a remote control. */
const NUMBERED: Record<number, string> = {
  13: 'Enter',
  27: 'Escape',
  32: 'Space',
  37: 'ArrowLeft',
  38: 'ArrowUp',
  39: 'ArrowRight',
  40: 'ArrowDown',
};

export function codeOf({ code, keyCode }: { code?: string; keyCode: number }): string {
  if (code) return code;
  const isLetter = keyCode >= 65 && keyCode <= 90;
  return isLetter ? `Key${String.fromCharCode(keyCode)}` : (NUMBERED[keyCode] ?? '');
}

/** Keys by their place on the keyboard ("ArrowLeft", "KeyA", "Space"). Losing the focus lets go of all of them. */
export class Keys {
  private readonly held = new Set<string>();

  constructor(private readonly listener: KeyListener) {
    window.addEventListener('keydown', (event) => this.press(event));
    window.addEventListener('keyup', (event) => this.release(codeOf(event), false));
    window.addEventListener('blur', () => this.releaseAll());
    document.addEventListener('visibilitychange', () => document.hidden && this.releaseAll());
  }

  releaseAll(): void {
    for (const code of [...this.held]) this.release(code, true);
  }

  private press(event: KeyboardEvent): void {
    const code = codeOf(event);
    const repeats = this.held.has(code);
    this.held.add(code);
    if (repeats) this.listener.repeat?.(code);
    const used = repeats ? undefined : this.listener.press?.(code);
    // Arrows and the space bar would scroll the page under the game.
    if (used || /^(Arrow|Space)/.test(code)) event.preventDefault();
  }

  private release(code: string, cancelled: boolean): void {
    if (this.held.delete(code)) this.listener.release?.(code, cancelled);
  }
}
