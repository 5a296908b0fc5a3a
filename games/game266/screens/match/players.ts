import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { kitColours } from '../../../../kits/event-sheet/cups/rules/kit-colours.ts';
import { matchKits } from '../../../../kits/event-sheet/cups/rules/match-kits.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../../kits/event-sheet/scene/thing.ts';
import { ballAt } from '../../rules/ball-way.ts';
import { MIDDLE } from '../../rules/goal.ts';
import type { KeeperMatch } from '../../rules/keeper-match.ts';
import type { Shot } from '../../rules/shot.ts';

/** Pictures of the shooter and the defender: position, size and frames. In frame `strike` the foot meets the ball. */
const SHOOTER = { x: 300, y: 168, w: 200, h: 180, frames: 25, strike: 16, rate: 20 };
const DEFENDER = { x: 272, y: 190, w: 260, h: 190, frames: 8 };
/** Distance of the waiting defender from the middle of the goal, and of his leg from the middle of his picture. */
const WAITS = 150;
const LEG = 62;
/** Pixels that the defender slides on after he has touched the ball. */
const SLIDES = 26;
/** Seconds in which the players fade out after a shot, and fade in for the next one. */
const FADES = 0.25;

/** A player in the clothes of a team: several pictures on top of each other, which move together. */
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

/** Shows the shooter, and a defender who sometimes touches the ball. The returned function updates both. */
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
      // A defender who will touch the ball comes from the side of its first aim. Otherwise the side is random.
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
