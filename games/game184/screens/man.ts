import { cosine, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { forceOf } from '../rules/ball.ts';
import type { Match, Player } from '../rules/match.ts';
import { STEP } from '../rules/tune.ts';
import { piece } from './pieces.ts';

/** Heads of players 1 to 4, as on their buttons, and heads of the computer's players. */
export const LOOKS = [0, 1, 4, 2];
const COMPUTERS = [6, 3, 7, 5];
/** Pixels that a player runs in one frame of the animation. */
const STRIDE = 6;
const KICK = 0.18;

/** The side that has just scored, or that has won. */
function happySide({ phase, score, conceded }: Match): number {
  if (phase === 'over') return score[0] > score[1] ? 1 : -1;
  return phase === 'goal' ? -conceded : 0;
}

const way = (angle: number, ways: number) => Math.round((angle / 360) * ways) % ways;

/** A player on the pitch, with an arrow for the direction, a bar for the force of the shot, and stars after a bump. */
export class Man {
  readonly body: Thing;
  private readonly shadow: Thing;
  private readonly pointer: Thing;
  private readonly force: Thing;
  private readonly stars: Thing;
  private look: number;
  private run = 0;
  private kicks = 0;
  private time = 0;

  constructor(
    private readonly player: Player,
    isComputer: boolean,
    ground: Layer,
    pitch: Layer,
    above: Layer,
  ) {
    const { player_no, side } = player;
    const colour = side > 0 ? 'blue' : 'red';
    this.look = (isComputer ? COMPUTERS : LOOKS)[player_no - 1]!;
    this.shadow = piece(ground, 'shadow', 0, 0, { opacity: 35 });
    this.pointer = piece(ground, `pointer_${colour}`, 0, 0);
    this.body = piece(pitch, `${colour}${this.look}`, 0, 0, { animation: 'stand', originY: 23 / 30 });
    this.force = piece(above, 'force', 0, 0);
    this.stars = piece(above, 'stars', 0, 0);
  }

  wear(look: number): void {
    this.look = look;
  }

  kick(): void {
    this.kicks = KICK;
  }

  show(match: Match): void {
    const { player, body, shadow, pointer, force, stars } = this;
    const { x, y, angle, speed, bump_count, isPressed } = player;
    body.picture = `${player.anim_suffix === 2 ? 'red' : 'blue'}${this.look}`;
    this.time += STEP;
    this.kicks -= STEP;
    for (const thing of [body, shadow]) Object.assign(thing, { x, y });
    if (match.time > 0.3 && happySide(match) === player.side) {
      body.animation = 'cheer';
      body.frame = Math.floor(this.time * 10 + player.player_no * 2) % 6;
    } else if (this.kicks > 0) {
      body.animation = 'kick';
      body.frame = way(player.run_angle, 16);
    } else if (speed > 5 && bump_count === 0) {
      this.run += (speed * STEP) / STRIDE;
      body.animation = `run${String(way(angle, 16)).padStart(2, '0')}`;
      body.frame = Math.floor(this.run) % 8;
    } else {
      body.animation = 'stand';
      body.frame = way(angle, 16);
    }
    const turns = match.phase === 'play' && !isPressed && bump_count === 0;
    pointer.visible = turns || match.phase === 'ready';
    pointer.frame = way(angle, 32);
    pointer.place(x + cosine(angle) * 16, y + sine(angle) * 14);
    force.visible = match.owner === player && isPressed && match.phase === 'play' && forceOf(match) > 0;
    force.frame = Math.round(forceOf(match) * 8);
    force.place(x, y - 27);
    stars.visible = bump_count > 0;
    stars.frame = Math.floor(this.time * 12) % 6;
    stars.place(x, y - 22);
  }
}
