import { Thing, type ThingOptions } from './thing.ts';

export interface FontTextOptions extends ThingOptions {
  text?: string;
  /** Of the size in the picture. */
  scale?: number;
  /** Pixels between characters, of the picture's size. */
  spacing?: number;
  /** Pixels between lines, of the picture's size. */
  leading?: number;
  align?: 'left' | 'centre' | 'right';
  /** What of the text stands at its y. */
  lies?: 'top' | 'middle' | 'bottom';
}

/**
 * A text in letters from a picture. Its x is the left end, the middle or the right end; its y is the middle, unless told
 * otherwise. It wraps at its width, where it has one.
 */
export class FontText extends Thing {
  text: string;
  scale: number;
  spacing: number;
  leading: number;
  align: 'left' | 'centre' | 'right';
  lies: 'top' | 'middle' | 'bottom';

  constructor(name: string, x: number, y: number, options: FontTextOptions = {}) {
    super(name, x, y, options);
    this.text = options.text ?? '';
    this.scale = options.scale ?? 1;
    this.spacing = options.spacing ?? 0;
    this.leading = options.leading ?? 0;
    this.align = options.align ?? 'centre';
    this.lies = options.lies ?? 'middle';
  }
}

/** The lines of a text: a new one at each break, and before a word that would end beyond `most`. */
export function linesOf(text: string, most: number, widthOf: (part: string) => number): string[] {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    let line = '';
    for (const word of paragraph.split(' ')) {
      const longer = line === '' ? word : `${line} ${word}`;
      if (line !== '' && widthOf(longer) > most) {
        lines.push(line);
        line = word;
      } else line = longer;
    }
    lines.push(line);
  }
  return lines;
}
