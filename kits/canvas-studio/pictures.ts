import type { Places } from '../../platform/sheet.ts';
import type { AssetLoader } from './assets.ts';
import { type AssetData, drawCentred, drawFrame, drawPart, type Frame, gridFrame } from './frames.ts';

type Table = Record<string, readonly number[]>;

/** The packed sheets of a game: frames by sheet, and for each picture its sheet and frame id. */
export interface Sheets<Name extends string> {
  oAtlasData: Record<string, Record<string, Frame>>;
  oImageIds: Record<Name, string>;
  sheetOf: Record<Name, string>;
}

/** Numbers the frames of the builder's tables "id0", "id1" …, anew in each sheet. */
export function sheetsOf<Tables extends Record<string, Table>>(
  tables: Tables,
): Sheets<{ [Sheet in keyof Tables]: keyof Tables[Sheet] & string }[keyof Tables]> {
  const sheets: Sheets<string> = { oAtlasData: {}, oImageIds: {}, sheetOf: {} };
  for (const [sheet, table] of Object.entries(tables)) {
    const frames: Record<string, Frame> = {};
    sheets.oAtlasData[sheet] = frames;
    for (const [name, place] of Object.entries(table as unknown as Places)) {
      const [x, y, width, height, left = 0, top = 0, fullWidth = width, fullHeight = height] = place;
      const id = `id${Object.keys(frames).length}`;
      frames[id] = { x, y, width: fullWidth, height: fullHeight, cut: { left, top, width, height } };
      sheets.oImageIds[name] = id;
      sheets.sheetOf[name] = sheet;
    }
  }
  return sheets;
}

/** Draws the pictures of a game by name, and its digits. */
export class Pictures<Name extends string> {
  constructor(
    readonly ctx: CanvasRenderingContext2D,
    private readonly assets: AssetLoader,
    private readonly sheets: Sheets<Name>,
  ) {}

  sheet(name: Name): AssetData {
    return this.assets.getData(this.sheets.sheetOf[name]);
  }

  frame(name: Name): Frame {
    return this.sheets.oAtlasData[this.sheets.sheetOf[name]]![this.sheets.oImageIds[name]]!;
  }

  /** Around a point. */
  centred(name: Name, x: number, y: number, scale = 1): void {
    drawCentred(this.ctx, this.sheet(name).img, this.frame(name), x, y, scale);
  }

  /** With its top-left corner at a point, in its own size unless another is given. */
  at(name: Name, x: number, y: number, width?: number, height?: number): void {
    drawFrame(this.ctx, this.sheet(name).img, this.frame(name), x, y, width, height);
  }

  /** Only the rows from `top` to `bottom`, as shares of the height, where they lie in a picture at (x, y). */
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

  /** One glyph of a digit sheet; `stretch` changes its height alone. */
  glyph(asset: string, n: number, x: number, y: number, scale = 1, stretch = 1): void {
    const data = this.assets.getData(asset);
    const frame = gridFrame(data, n);
    drawFrame(this.ctx, data.img, frame, x, y, frame.width * scale, frame.height * scale * stretch);
  }

  /** The digits of a number, `advance` apart, as a row whose middle lies at `x`. */
  number(
    asset: string,
    value: number,
    advance: number,
    x: number,
    y: number,
    { scale = 1, stretch = 1 }: { scale?: number; stretch?: number } = {},
  ): void {
    const digits = String(value);
    for (const [j, digit] of [...digits].entries())
      this.glyph(asset, Number(digit), x + (j - digits.length / 2) * advance * scale, y, scale, stretch);
  }
}
