import type { AssetLoader } from './assets.ts';
import type { AssetData } from './frames.ts';

// The data files are made from the usual XML of bitmap fonts. Each attribute is a key with an "@" before its name, and
// each value is a text.

interface CharData {
  '@id': string;
  '@x': string;
  '@y': string;
  '@width': string;
  '@height': string;
  '@xoffset': string;
  '@yoffset': string;
  '@xadvance': string;
}

interface FontFile {
  text: { common: { '@lineHeight': string }; chars: { char: CharData[] } };
}

interface LanguageFile {
  text: Record<string, Record<string, { '@text': readonly string[]; '@fontId': string }>>;
}

/** A text with its layout, in pixels of its font. */
interface TextObject {
  aLineData: CharData[][];
  aLineWidths: number[];
  blockWidth: number;
  blockHeight: number;
  lineHeight: number;
  oFontImgData: AssetData;
}

interface TextRequest {
  /** Key of the text. */
  text: string;
  x: number;
  y: number;
  /** The text is centred on the point (x, y). By default, it begins there. */
  alignX?: 'centre';
  alignY?: 'centre';
  scale?: number;
  /** A wider text shrinks to this width, in canvas pixels. */
  maxWidth?: number;
  /** Additional space between lines, in pixels of the font. */
  lineOffsetY?: number;
  /** The letters move up and down like a wave. */
  anim?: boolean;
}

/** The parts of the game that its texts need. */
interface TextStage {
  readonly ctx: CanvasRenderingContext2D;
  readonly assetLib: AssetLoader;
  readonly curLang: string;
  readonly delta: number;
}

/**
 * Draws the texts of the current language in bitmap fonts. The texts are in the data file "langText". Font 0 consists
 * of the data file "fontData0" and the picture "font0".
 */
export class TextDisplay {
  /** Phase of the wave. */
  inc = 0;
  private readonly texts = new Map<string, TextObject>();

  constructor(private readonly stage: TextStage) {
    this.createTextObjects();
  }

  renderText({ text, x, y, alignX, alignY, scale = 1, maxWidth, lineOffsetY = 0, anim }: TextRequest): void {
    const block = this.texts.get(text);
    if (!block) return;
    const { aLineData, aLineWidths, blockWidth, blockHeight, lineHeight, oFontImgData } = block;
    const size = maxWidth !== undefined && blockWidth * scale > maxWidth ? maxWidth / blockWidth : scale;
    if (anim) this.inc += 7 * this.stage.delta;
    const up = alignY === 'centre' ? blockHeight / 2 + (lineOffsetY * (aLineData.length - 1)) / 2 : 0;
    for (const [l, line] of aLineData.entries()) {
      const back = alignX === 'centre' ? aLineWidths[l]! / 2 : 0;
      const top = l * (lineHeight + lineOffsetY) - up;
      let pen = 0;
      for (const [h, char] of line.entries()) {
        const [width, height] = [Number(char['@width']), Number(char['@height'])];
        const wave = anim ? Math.sin(this.inc + h / 2) * (height / 15) * size : 0;
        // Skip glyphs without a size, such as spaces, because some web views refuse to draw them.
        if (width > 0 && height > 0)
          this.stage.ctx.drawImage(
            oFontImgData.img,
            Number(char['@x']),
            Number(char['@y']),
            width,
            height,
            x + (pen + Number(char['@xoffset']) - back) * size,
            y + (Number(char['@yoffset']) + top) * size + wave,
            width * size,
            height * size,
          );
        pen += Number(char['@xadvance']);
      }
    }
  }

  private createTextObjects(): void {
    const { assetLib, curLang } = this.stage;
    const language = assetLib.textData.langText as LanguageFile | null;
    for (const [key, { '@text': lines, '@fontId': fontId }] of Object.entries(language?.text[curLang] ?? {})) {
      const font = assetLib.textData[`fontData${fontId}`] as FontFile | null;
      // If the font of a text is missing, the text isn't drawn. The game goes on.
      if (!font) continue;
      const aLineData = this.getCharData(lines, font);
      const aLineWidths = this.getLineWidths(aLineData);
      const lineHeight = Number(font.text.common['@lineHeight']);
      this.texts.set(key, {
        aLineData,
        aLineWidths,
        blockWidth: Math.max(0, ...aLineWidths),
        blockHeight: lines.length * lineHeight,
        lineHeight,
        oFontImgData: assetLib.getData(`font${fontId}`),
      });
    }
  }

  /** Returns the glyphs of each line. Characters that the font doesn't have are left out. */
  private getCharData(lines: readonly string[], font: FontFile): CharData[][] {
    const { char: chars } = font.text.chars;
    return lines.map((line) =>
      [...line].flatMap((letter) => chars.filter((char) => Number(char['@id']) === letter.codePointAt(0))),
    );
  }

  private getLineWidths(aLineData: readonly CharData[][]): number[] {
    return aLineData.map((line) => {
      const advance = line.reduce((sum, char) => sum + Number(char['@xadvance']), 0);
      const last = line.length > 1 ? Number(line[line.length - 1]!['@xoffset']) : 0;
      return advance - Number(line[0]?.['@xoffset'] ?? 0) + last;
    });
  }
}
