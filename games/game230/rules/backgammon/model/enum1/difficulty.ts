/** How well the computer plays. */
export class Difficulty {
  static readonly Easy = new Difficulty(0, 'Easy');
  static readonly Medium = new Difficulty(1, 'Medium');
  static readonly Hard = new Difficulty(2, 'Hard');
  static readonly Expert = new Difficulty(3, 'Expert');
  /** For games without a computer opponent. */
  static readonly NA = new Difficulty(4, 'NA');

  private static readonly levels = [Difficulty.Easy, Difficulty.Medium, Difficulty.Hard, Difficulty.Expert];

  private constructor(
    readonly _ordinal: number,
    readonly name: string,
  ) {}

  /** The level for a number from the setup screen, 0 to 3. */
  static ofLevel(level: number): Difficulty {
    return Difficulty.levels[level] ?? Difficulty.Hard;
  }
}
