import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { CHIP_MIDDLE, isTopRow, type Point } from './geometry.ts';

/** A ring's picture begins this much further left and higher than the checker's. */
const RING = 5;
/** Scale of the rings around checkers that can be selected, so that neighbours in a stack don't hide them. */
const INVITATION = 1.1;

/**
 * Lights on the board, under the checkers. They show where the selected checker can go, and which checkers can be
 * selected.
 */
export class Lights {
  private readonly legalMovesHighlights: DisplayObjectBatch[];
  private readonly selectedChipHighlight: DisplayObjectBatch;
  private invited: DisplayObjectBatch[] = [];

  constructor(
    private readonly batch: Batching,
    private readonly board: DisplayObjectContainerBatch,
  ) {
    this.legalMovesHighlights = Array.from({ length: 24 }, () => this.light('highlight'));
    this.selectedChipHighlight = this.light('chip_highlight');
    this.reset();
  }

  get hasSelection(): boolean {
    return this.selectedChipHighlight.visible;
  }

  /** Places the lights on their points. Those in the upper row are upside down. */
  layPoints(ends: readonly Point[], inversed: boolean): void {
    this.legalMovesHighlights.forEach((light, i) => {
      const isTop = isTopRow(i, inversed);
      light.tx = light.width / 2;
      light.ty = Math.abs(light.height) - (isTop ? 4 : 0);
      light.scaleY = isTop ? -1 : 1;
      Object.assign(light, ends[i]);
    });
  }

  reset(): void {
    for (const light of this.legalMovesHighlights) light.visible = false;
    this.selectedChipHighlight.visible = false;
  }

  lightPoint(index: number): void {
    this.legalMovesHighlights[index]!.visible = true;
  }

  /** Shows the ring around the selected checker, at this position. */
  select({ x, y }: Point): void {
    Object.assign(this.selectedChipHighlight, { x: x - RING, y: y - RING, visible: true });
  }

  /** Creates rings around checkers that can be selected, at these positions. An empty list removes the rings. */
  invite(places: readonly Point[]): void {
    this.invited = places.map(({ x, y }) =>
      Object.assign(this.light('chip_highlight'), {
        x: x + CHIP_MIDDLE.x,
        y: y + CHIP_MIDDLE.y,
        tx: CHIP_MIDDLE.x + RING,
        ty: CHIP_MIDDLE.y + RING,
        scaleX: INVITATION,
        scaleY: INVITATION,
        alpha: 0,
      }),
    );
  }

  /** Opacity of the rings around checkers that can be selected. */
  set invitation(alpha: number) {
    for (const ring of this.invited) ring.alpha = alpha;
  }

  render(): void {
    for (const light of this.legalMovesHighlights) light.render();
    for (const ring of this.invited) ring.render();
    this.selectedChipHighlight.render();
  }

  private light(name: string): DisplayObjectBatch {
    const light = new DisplayObjectBatch(this.batch, name);
    light.parent = this.board;
    return light;
  }
}
