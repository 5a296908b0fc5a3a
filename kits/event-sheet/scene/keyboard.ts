type Answer = (code: string) => void;

/** The keys that are down, and what answers them. A key is named by its place: "ArrowLeft", "KeyA", "Space". */
export class Keyboard {
  /** A key may stay down while one screen follows another. */
  down = new Set<string>();
  private readonly answers: { code: string | undefined; answer: Answer }[] = [];
  private readonly ends: { code: string; answer: Answer }[] = [];

  /** Answers one key, or any. */
  onPress(code: string | undefined, answer: Answer): void {
    this.answers.push({ code, answer });
  }

  /** Answers a key that is lifted. One that a pause or another window takes away is only gone from `down`. */
  onRelease(code: string, answer: Answer): void {
    this.ends.push({ code, answer });
  }

  /** Whether the screen uses the key: the page then leaves it alone. */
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
