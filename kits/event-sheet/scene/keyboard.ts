type Answer = (code: string) => void;

/** The keys that are down, and the functions that react to keys. Codes name the place of a key: "ArrowLeft", "KeyA". */
export class Keyboard {
  /** Keys that are down. They stay down when the screen changes. */
  down = new Set<string>();
  private readonly answers: { code: string | undefined; answer: Answer }[] = [];
  private readonly ends: { code: string; answer: Answer }[] = [];

  /** Calls `answer` when this key is pressed. Without a code, any key counts. */
  onPress(code: string | undefined, answer: Answer): void {
    this.answers.push({ code, answer });
  }

  /** Calls `answer` when the player releases the key, but not when a pause or another window ends the press. */
  onRelease(code: string, answer: Answer): void {
    this.ends.push({ code, answer });
  }

  /** Returns whether the screen uses the key. If it does, the browser's default action is prevented. */
  press(code: string): boolean {
    this.down.add(code);
    const meant = this.answers.filter((one) => one.code === undefined || one.code === code);
    for (const { answer } of meant) answer(code);
    return meant.length > 0;
  }

  release(code: string, cancelled = false): void {
    this.down.delete(code);
    if (!cancelled) for (const end of this.ends) if (end.code === code) end.answer(code);
  }
}
