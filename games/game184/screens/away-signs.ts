import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Match } from '../rules/match.ts';
import { Words } from './pieces.ts';

/** A word over each man who doesn't answer. */
export class AwaySigns {
  private shown = '';
  private signs: readonly Words[] = [];

  constructor(
    private readonly layer: Layer,
    private readonly match: Match,
    private readonly own: number,
  ) {}

  show(away: readonly number[]): void {
    if (String(away) === this.shown) return;
    this.shown = String(away);
    for (const sign of this.signs) sign.text = '';
    this.signs = away.map((player) => {
      const { x, y } = this.match.players[player - 1]!;
      return new Words(this.layer, x, y - 30, player === this.own ? 'CONNECTING' : 'WAITING');
    });
  }
}
