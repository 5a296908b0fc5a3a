import { teamName } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** The two teams of the player's match in one row, the home side first. */
export function pairHeading(screen: CupScreen, layer: Layer, y: number, isHome: () => boolean, between: string): void {
  const { cup } = screen;
  const { state } = cup;
  for (const side of [0, 1]) {
    const out = side ? 1 : -1;
    const team = () => (isHome() === (side === 0) ? state.myTeamID : state.myOpponentId);
    const marker = layer.picture('pairMarker', 400 + out * 182, y, 300, 36);
    marker.mirrored = side === 1;
    marker.follows(() => {
      marker.frame = team() === state.myTeamID ? 1 : 0;
    });
    screen.shirt(layer, team, 400 + out * 54, y, 30);
    screen.write(layer, 'bigtext', 400 + out * 78, y - 1, () => teamName(cup, team()), {
      align: side ? 'left' : 'right',
      scale: 0.95,
      most: 190,
    });
  }
  layer.picture('scorebox', 400, y, 64, 34);
  screen.write(layer, 'headline', 400, y, between, { scale: 0.9 });
}
