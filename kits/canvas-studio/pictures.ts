import type { Places } from '../../platform/sheet.ts';
import type { AssetEntry, AssetLoader } from './assets.ts';
import type { ButtonDescriptor } from './buttons.ts';
import { type AssetData, drawCentred, drawFrame, drawPart, drawTurned, type Frame, gridFrame } from './frames.ts';

type Table = Record<string, readonly number[]>;

/** The packed sheets of a game: frames by sheet, and for each picture its sheet and frame id. */
interface Sheets<Name extends string> {
  oAtlasData: Record<string, Record<string, Frame>>;
  oImageIds: Record<Name, string>;
  sheetOf: Record<Name, string>;
}

/**
 * Gives the frames in each of the builder's tables the names "id0", "id1" and so on. The names of pictures must be
 * unique. If several sheets use the same names, such as the sheets of different cars, call this function for each
 * sheet, and create separate `Pictures`.
 */
export function sheetsOf<Tables extends Record<string, Table>>(
  tables: Tables,
): Sheets<{ [Sheet in keyof Tables]: keyof Tables[Sheet] & string }[keyof Tables]> {
  const sheets: Sheets<string> = { oAtlasData: {}, oImageIds: {}, sheetOf: {} };
  for (const [file, table] of Object.entries(tables)) {
    for (const [n, [name, place]] of Object.entries(table as unknown as Places).entries()) {
      const [x, y, width, height, left = 0, top = 0, fullWidth = width, fullHeight = height, part] = place;
      // A large sheet is split into several files.
      const sheet = part ? `${file}-${part}` : file;
      const frames = (sheets.oAtlasData[sheet] ??= {});
      if (name in sheets.sheetOf) throw new Error(`two pictures are called ${name}`);
      const id = `id${n}`;
      frames[id] = { x, y, width: fullWidth, height: fullHeight, cut: { left, top, width, height } };
      sheets.oImageIds[name] = id;
      sheets.sheetOf[name] = sheet;
    }
  }
  return sheets;
}

/** The files of packed sheets, for the game's list of assets. */
export const sheetAssets = ({ oAtlasData }: Pick<Sheets<string>, 'oAtlasData'>, ending = 'png'): AssetEntry[] =>
  Object.entries(oAtlasData).map(([id, frames]) => ({ id, file: `images/${id}.${ending}`, oAtlasData: frames }));

type Pair = readonly [number, number];

interface NumberLook {
  scale?: number;
  /** Scales only the height. */
  stretch?: number;
  centred?: boolean;
}

/** Draws the pictures of a game by name, and numbers with the game's own digits. */
export class Pictures<Name extends string> {
  constructor(
    /** The canvas, and the loaded pictures. */
    private readonly stage: { readonly ctx: CanvasRenderingContext2D; readonly assetLib: AssetLoader },
    private readonly sheets: Sheets<Name>,
  ) {}

  get ctx(): CanvasRenderingContext2D {
    return this.stage.ctx;
  }

  sheet(name: Name): AssetData {
    return this.stage.assetLib.getData(this.sheets.sheetOf[name]);
  }

  /**
   * Creates a button with this picture. `align` is the anchor in fractions of the canvas, `aPos` the way from there to
   * the middle of the button.
   */
  button(name: Name, align: Pair, aPos: Pair, more: { noMove?: boolean; scale?: number } = {}): ButtonDescriptor {
    return { oImgData: this.sheet(name), id: this.sheets.oImageIds[name], align, aPos, noMove: true, ...more };
  }

  frame(name: Name): Frame {
    return this.sheets.oAtlasData[this.sheets.sheetOf[name]]![this.sheets.oImageIds[name]]!;
  }

  /** Draws a picture with its middle at (x, y). */
  centred(name: Name, x: number, y: number, scale = 1): void {
    drawCentred(this.ctx, this.sheet(name).img, this.frame(name), x, y, scale);
  }

  /** Draws a turned picture with its middle at (x, y). */
  turned(name: Name, x: number, y: number, turn: number, scale?: number): void {
    drawTurned(this.ctx, this.sheet(name).img, this.frame(name), x, y, turn, scale);
  }

  /** Draws a picture with its top-left corner at (x, y), in its own size unless another is given. */
  at(name: Name, x: number, y: number, width?: number, height?: number): void {
    drawFrame(this.ctx, this.sheet(name).img, this.frame(name), x, y, width, height);
  }

  /**
   * Draws only a part of a picture that lies at (x, y): the rows from `top` to `bottom`, in fractions of its height.
   */
  band(name: Name, top: number, bottom: number, x: number, y: number, scale = 1): void {
    const frame = this.frame(name);
    const { width, height } = frame;
    const rows = (bottom - top) * height;
    if (rows <= 0) return;
    drawPart(
      this.ctx,
      this.sheet(name).img,
      frame,
      [0, top * height, width, rows],
      x,
      y + top * height * scale,
      width * scale,
      rows * scale,
    );
  }

  /** Draws one frame of a digit sheet. `stretch` scales only its height. */
  glyph(asset: string, n: number, x: number, y: number, scale = 1, stretch = 1): void {
    const data = this.stage.assetLib.getData(asset);
    const frame = gridFrame(data, n);
    drawFrame(this.ctx, data.img, frame, x, y, frame.width * scale, frame.height * scale * stretch);
  }

  /** Draws a number. Its digits are `advance` pixels apart. `x` is the left end, or the middle if `centred` is set. */
  number(asset: string, value: number, advance: number, x: number, y: number, more: NumberLook = {}): void {
    const { scale = 1, stretch = 1, centred } = more;
    const digits = String(value);
    const left = centred ? x - (digits.length / 2) * advance * scale : x;
    for (const [j, digit] of [...digits].entries())
      this.glyph(asset, Number(digit), left + j * advance * scale, y, scale, stretch);
  }
}
