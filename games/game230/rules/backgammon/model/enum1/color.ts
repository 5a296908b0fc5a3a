/** The two sides of the model. The screen may draw them the other way round. */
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

  /** The side that a stored record names. */
  static named(name: string): Color {
    return name === Color.Red.name ? Color.Red : Color.White;
  }
}
