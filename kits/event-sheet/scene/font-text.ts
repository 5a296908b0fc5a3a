import { Thing, type ThingOptions } from './thing.ts';

export interface FontTextOptions extends ThingOptions {
  text?: string;
  /** Size of the letters, as a multiple of their size in the picture. */
  scale?: number;
  /** Pixels between characters, before scaling. */
  spacing?: number;
  /** Pixels between lines, before scaling. */
  leading?: number;
  align?: 'left' | 'centre' | 'right';
  /** Which part of the text lies at its `y`. */
  lies?: 'top' | 'middle' | 'bottom';
}

/** A text in letters from a picture. By default its centre is at x, y. If it has a width, it wraps at that width. */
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

/** Splits a text into lines: at each line break, and before a word that would make the line longer than `most`. */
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
