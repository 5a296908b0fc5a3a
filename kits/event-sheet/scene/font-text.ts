import { Thing, type ThingOptions } from './thing.ts';

export interface FontTextOptions extends ThingOptions {
  text?: string;
  /** Of the size in the picture. */
  scale?: number;
  /** Pixels between characters, of the picture's size. */
  spacing?: number;
  align?: 'left' | 'centre' | 'right';
}

/** A text in letters from a picture. Its x is the left end, the middle or the right end; its y is the middle. */
export class FontText extends Thing {
  text: string;
  scale: number;
  spacing: number;
  align: 'left' | 'centre' | 'right';

  constructor(name: string, x: number, y: number, options: FontTextOptions = {}) {
    super(name, x, y, options);
    this.text = options.text ?? '';
    this.scale = options.scale ?? 1;
    this.spacing = options.spacing ?? 0;
    this.align = options.align ?? 'centre';
  }
}
