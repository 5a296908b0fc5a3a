import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { kitColours } from '../../../../kits/event-sheet/cups/rules/kit-colours.ts';
import { matchKits } from '../../../../kits/event-sheet/cups/rules/match-kits.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../../kits/event-sheet/scene/thing.ts';
import { ballAt } from '../../rules/ball-way.ts';
import { MIDDLE } from '../../rules/goal.ts';
import type { KeeperMatch } from '../../rules/keeper-match.ts';
import type { Shot } from '../../rules/shot.ts';

/** Where their pictures lie, and what of each is in the middle. */
const SHOOTER = { x: 300, y: 168, w: 200, h: 180, frames: 25, strike: 16, rate: 20 };
const DEFENDER = { x: 272, y: 190, w: 260, h: 190, frames: 8 };
/** Where the defender waits, and where the leg is that meets the ball, beside the middle of the picture. */
const WAITS = 150;
const LEG = 62;
/** How far the defender slides on. */
const SLIDES = 26;
/** Seconds in which players leave and come back for the next shot. */
const FADES = 0.25;

/** A player in a team's kit: pictures over each other that move as one. */
class Player {
  private readonly parts: Thing[];

  constructor(screen: CupScreen, layer: Layer, name: string, { x, y, w, h }: typeof DEFENDER, code: string) {
    const { pattern, shirt, second, shorts } = kitColours(screen.cup.state, code);
    const part = (kind: string, tint = 0xffffff, animation = '') =>
      layer.picture(`${name}${kind}`, x + w / 2, y + h / 2, w, h, { tint, animation });
    this.parts = [
      part('body'),
      part('shorts', shorts),
      part('shirt', shirt),
      part('stripes', second, `s${String(Math.max(1, Math.min(14, pattern))).padStart(2, '0')}`),
    ];
  }

  set(change: Partial<Pick<Thing, 'x' | 'frame' | 'mirrored' | 'opacity'>>): void {
    for (const part of this.parts) Object.assign(part, change);
  }
}

/** The other team's shooter, and a defender of ours who sometimes gets a leg in. Answers what shows them as the match is. */
export function showPlayers(screen: CupScreen, match: KeeperMatch, back: Layer, front: Layer): () => void {
  const [mine, theirs] = matchKits(screen.cup);
  const shooter = new Player(screen, back, 'shooter', SHOOTER, theirs);
  const defender = new Player(screen, front, 'defender', DEFENDER, mine);
  let side = 1;
  let last: Shot | undefined;
  return () => {
    const { phase, time, shot, way } = match;
    const isOver = phase === 'after' || phase === 'over';
    const comes = phase === 'breath' && match.taken > 0 ? time : FADES;
    const opacity = 100 * Math.min(1, comes / FADES, isOver ? match.left / FADES : 1);
    const running = phase === 'run' ? time * SHOOTER.rate : 0;
    const followed = phase === 'flight' ? SHOOTER.strike + time * SHOOTER.rate : SHOOTER.frames;
    const isWaiting = phase === 'breath' || phase === 'run';
    shooter.set({ opacity, frame: Math.min(SHOOTER.frames - 1, isWaiting ? running : followed) });

    const { touch } = shot;
    if (shot !== last) {
      // Who touches a ball comes from the side to which it first goes; else the place tells nothing.
      side = (touch ? shot.target.x < MIDDLE : screen.cup.random() < 0.5) ? -1 : 1;
      last = shot;
    }
    if (!touch || isWaiting) {
      defender.set({ opacity, frame: 0, x: MIDDLE + side * WAITS, mirrored: side < 0 });
      return;
    }
    const to = ballAt(shot, touch.at).x + side * LEG;
    const part = Math.min(1, way / touch.at);
    const slid = (SLIDES * Math.max(0, way - touch.at)) / (1 - touch.at);
    defender.set({
      opacity,
      frame: (DEFENDER.frames - 1) * part,
      x: MIDDLE + side * WAITS + (to - MIDDLE - side * WAITS) * part - side * slid,
      mirrored: side < 0,
    });
  };
}
