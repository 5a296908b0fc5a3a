import { FontText, type FontTextOptions } from '../../scene/font-text.ts';
import type { FontTable } from '../../view/pictures.ts';

/** The pictures of the letters have two pixels for each unit. */
const SCALE = 0.5;

export interface Lettering extends FontTextOptions {
  /** Greatest width in units. A longer text becomes smaller. */
  most?: number;
}

/** A text that can change while it is visible, for example a number, or any text after a change of language. */
export class Written extends FontText {
  private readonly most: number;
  private readonly largest: number;

  constructor(
    font: string,
    private readonly table: FontTable,
    x: number,
    y: number,
    /** The text, or a function that returns it. Rules can replace it. */
    public says: string | (() => string),
    { most = 780, scale = 1, ...options }: Lettering = {},
  ) {
    super(font, x, y, options);
    this.most = most;
    this.largest = scale * SCALE;
    this.does(this);
    this.follow();
  }

  follow(): void {
    const now = typeof this.says === 'string' ? this.says : this.says();
    if (now === this.text && this.scale !== 1) return;
    this.text = now;
    // A text that wraps isn't made smaller, because it already fits its width.
    const widest = this.width > 0 ? 0 : Math.max(...now.split('\n').map((line) => this.widthOf(line)));
    this.scale = Math.min(this.largest, widest > 0 ? this.most / widest : this.largest);
  }

  private widthOf(text: string): number {
    const { w, widths } = this.table;
    return [...text].reduce((sum, sign) => sum + (widths?.[sign] ?? w) + this.spacing, 0);
  }
}
