export interface KeyListener {
  /**
   * Called once for each press, however short, and not for key repeats. Return true if the game uses the key: the
   * browser's default action is then prevented.
   */
  press?(code: string): boolean | undefined;
  /** Called each time a held key repeats. */
  repeat?(code: string): void;
  /** `cancelled`: a pause or another window ended the press; the player hasn't released the key. */
  release?(code: string, cancelled: boolean): void;
}

/** Key names by `keyCode`. For built-in keyboards and remote controls, some browsers report only this number. */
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

/** Keys by their position on the keyboard ("ArrowLeft", "KeyA"). If the page loses focus, all of them are released. */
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
