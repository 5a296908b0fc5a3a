import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { CHIP_MIDDLE, isTopRow, type Point } from './geometry.ts';

/** A ring lies so far left of and above the checker that it surrounds. */
const RING = 5;
/** The ring of an invitation is so much wider that neighbours in a stack don't hide it. */
const INVITATION = 1.1;

/** Lights on the board, under the checkers: where the chosen one can go, and which can be chosen. */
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

  /** Stands the lights on their points, those of the upper row upside down. */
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

  /** Rings the checker that lies there. */
  select({ x, y }: Point): void {
    Object.assign(this.selectedChipHighlight, { x: x - RING, y: y - RING, visible: true });
  }

  /** Rings the checkers there, which can be chosen; none ends it. */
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

  /** How bright the rings of an invitation are. */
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
