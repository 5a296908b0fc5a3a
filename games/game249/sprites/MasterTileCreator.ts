import { FRAME_GROUPS } from './frame-groups.ts';

export interface Rectangle {
  x: number;
  y: number;
  w: number;
  h: number;
}

type SheetRow = readonly [name: string, x: string, y: string, w: string, h: string];

/** Cuts the sheet into numbered frames. The description says where each picture is. */
export class MasterTileCreator {
  /** The frames by number. A frame without a picture is empty. */
  readonly frames: Rectangle[] = [];
  private readonly sheetList: SheetRow[];

  constructor(description: string) {
    const { documentElement: root } = new DOMParser().parseFromString(description, 'text/xml');
    const told = (element: Element, name: string) => element.getAttribute(name) ?? '';
    this.sheetList = [...(root?.children ?? [])].map((element) => [
      told(element, 'n'),
      told(element, 'x'),
      told(element, 'y'),
      told(element, 'w'),
      told(element, 'h'),
    ]);
    for (const [name, columns, rows] of FRAME_GROUPS) this.cut(`${name}.png`, columns, rows);
  }

  get frameCount(): number {
    return this.frames.length;
  }

  /** Position or size of a picture. 0 if the description doesn't contain it. */
  gse(picture: string, attribute: 'x' | 'y' | 'w' | 'h'): number {
    const row = this.sheetList.find(([name]) => name === picture);
    return Number(row?.[1 + 'xywh'.indexOf(attribute)]) || 0;
  }

  private cut(picture: string, columns: number, rows: number): void {
    const w = Math.floor(this.gse(picture, 'w') / columns);
    const h = Math.floor(this.gse(picture, 'h') / rows);
    const [left, top] = [this.gse(picture, 'x'), this.gse(picture, 'y')];
    for (let i = 0; i < columns * rows; i++)
      this.frames.push({ x: left + (i % columns) * w, y: top + Math.floor(i / columns) * h, w, h });
  }
}
