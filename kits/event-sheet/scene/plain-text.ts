import { Thing, type ThingOptions } from './thing.ts';

interface PlainTextOptions extends ThingOptions {
  text?: string;
  font?: string;
  /** In pixels. */
  size?: number;
  bold?: boolean;
  align?: 'left' | 'center' | 'right';
}

/** A text in one of the page's fonts. Its colour is `tint`. If it has a width, it wraps at that width. */
export class PlainText extends Thing {
  text: string;
  font: string;
  size: number;
  bold: boolean;
  align: 'left' | 'center' | 'right';

  constructor(name: string, x: number, y: number, options: PlainTextOptions = {}) {
    super(name, x, y, options);
    this.text = options.text ?? '';
    this.font = options.font ?? 'sans-serif';
    this.size = options.size ?? 24;
    this.bold = options.bold ?? false;
    this.align = options.align ?? 'left';
  }
}
