import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Match } from '../rules/match.ts';
import { Words } from './pieces.ts';

/** Pixels from a player up to the word. Before a kick-off, the player's marker is between them. */
const HIGH = { ready: 46, play: 30 };

/** Shows a word above each player whose connection is interrupted. */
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
    const { players, phase } = this.match;
    this.signs = away.map((player) => {
      const { x, y } = players[player - 1]!;
      return new Words(
        this.layer,
        x,
        y - HIGH[phase === 'ready' ? 'ready' : 'play'],
        player === this.own ? 'CONNECTING' : 'WAITING',
      );
    });
  }
}
