/** The two sides in the rules. On the screen they are white and black, and the player chooses which is which. */
export class Color {
  static readonly Red = new Color('Red', 0, 1);
  static readonly White = new Color('White', 1, 2);

  private constructor(
    readonly name: 'Red' | 'White',
    readonly _ordinal: number,
    readonly _frame: number,
  ) {}

  getOpposite(): Color {
    return this === Color.Red ? Color.White : Color.Red;
  }

  /** The side with this name in a stored record. */
  static named(name: string): Color {
    return name === Color.Red.name ? Color.Red : Color.White;
  }
}
