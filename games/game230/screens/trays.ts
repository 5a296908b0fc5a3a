import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { BOARD } from './geometry.ts';

interface Tray {
  image: DisplayObjectBatch;
  highlight: DisplayObjectBatch;
}

/**
 * The upper tray (0) and the lower tray (1) for borne-off checkers. On a wide screen they are to the right of the
 * board, otherwise above and below it.
 */
export class Trays {
  /** The trays by the shape of the screen: upright ones for a wide screen, lying ones for an upright screen. */
  private readonly sets: Record<'hor' | 'vert', readonly [Tray, Tray]>;

  constructor(
    private readonly batch: Batching,
    private readonly board: DisplayObjectContainerBatch,
  ) {
    this.sets = { hor: [this.tray('vert'), this.tray('vert')], vert: [this.tray('hor'), this.tray('hor')] };
    this.dress(1);
  }

  dress(theme: number): void {
    const { hor, vert } = this.sets;
    for (const { image } of hor) image.setBatchId(`bar_vert_${theme}`);
    for (const { image } of vert) image.setBatchId(`bar_hor_${theme}`);
    const place = ({ image, highlight }: Tray, x: number, y: number) => {
      Object.assign(image, { x, y });
      highlight.x = x + image.width / 2;
      highlight.y = y + image.height / 2;
    };
    const [upright] = hor;
    place(hor[0], BOARD.w, 0);
    place(hor[1], BOARD.w, BOARD.h - upright.image.height - 15);
    const { width, height } = vert[0].image;
    place(vert[0], BOARD.w - width, -height);
    place(vert[1], BOARD.w - width, BOARD.h - 15);
  }

  at(isHor: boolean, tray: number): DisplayObjectBatch {
    return this.sets[isHor ? 'hor' : 'vert'][tray]!.image;
  }

  /** Lights one tray, in both layouts. Null switches the light off. */
  light(tray: number | null): void {
    for (const set of Object.values(this.sets)) {
      set.forEach(({ highlight }, i) => {
        if (tray === null) highlight.visible = false;
        else if (i === tray) highlight.visible = true;
      });
    }
  }

  render(isHor: boolean): void {
    for (const { image } of this.sets[isHor ? 'hor' : 'vert']) image.render();
  }

  renderLights(isHor: boolean): void {
    for (const { highlight } of this.sets[isHor ? 'hor' : 'vert']) highlight.render();
  }

  private tray(shape: 'vert' | 'hor'): Tray {
    const image = new DisplayObjectBatch(this.batch);
    const highlight = new DisplayObjectBatch(this.batch, `bear_highlight_${shape}_1`);
    highlight.tx = highlight.width / 2;
    highlight.ty = highlight.height / 2;
    highlight.visible = false;
    image.parent = highlight.parent = this.board;
    return { image, highlight };
  }
}
