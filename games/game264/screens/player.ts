import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Creatures } from '../creatures.ts';
import { type Body, isUp } from '../rules/body.ts';
import { FLOOR, type Side } from '../rules/court.ts';
import type { Happening, Match } from '../rules/match.ts';
import { Moves } from './moves.ts';
import { type Mood, Puppet } from './puppet.ts';

/** A creature that moves further than this in one step was put in another place. */
const JUMP = 40;
const STARS = 3;
/** Two creatures are drawn at least this far apart. */
const APART = 44;

interface Role {
  side: Side;
  team: number;
  isAway: boolean;
  /** How much further away the creature is drawn. */
  back: number;
}

/** A creature on the court, with its shadow, and with the stars around its head when it stumbles. */
export class Player {
  private readonly puppet: Puppet;
  private readonly moves = new Moves();
  private readonly shadow: Thing;
  /** The team's logo. It is shown until the pictures of the creature are loaded. */
  private readonly badge: Thing;
  private readonly stars: Thing[];
  private thrown = 9;
  private mood: Mood = 'usual';
  private moodLasts = 0;
  private time = 0;
  private x = Number.NaN;
  private aside = 0;

  constructor(
    layer: Layer,
    private readonly creatures: Creatures,
    private readonly role: Role,
  ) {
    const { team, isAway, back } = role;
    this.shadow = layer.picture('monstershadow', 0, FLOOR + 1 - back, 104, 20);
    this.puppet = new Puppet(layer, team, isAway);
    this.badge = layer.picture('teamlogo', 0, 0, 96, 96, { frame: team });
    this.stars = Array.from({ length: STARS }, () => layer.picture('star', 0, 0, 20, 20, { visible: false }));
  }

  get side(): Side {
    return this.role.side;
  }

  feel(mood: Mood, seconds: number): void {
    this.mood = mood;
    this.moodLasts = seconds;
  }

  hear({ what, side }: Happening): void {
    if (side !== this.side) return;
    if (what === 'jump') this.moves.push(3.2);
    if (what === 'land') this.moves.push(-3.4);
    if (what === 'throw' || what === 'perfect' || what === 'slam') this.thrown = 0;
    if (what === 'missed grab') this.feel('sad', 0.8);
  }

  step(match: Match, seconds: number): void {
    const body = match.bodies[this.side];
    this.time += seconds;
    this.thrown += seconds;
    this.moodLasts -= seconds;
    if (this.moodLasts <= 0) this.mood = 'usual';
    const isOver = match.phase === 'over';
    const hasWon = match.points[this.side] > match.points[1 - this.side]!;
    const mood = isOver ? (hasWon ? 'happy' : 'sad') : this.mood;
    const seen = { hasBall: match.holder === this.side, thrown: this.thrown, mood, dances: isOver && hasWon };
    const pose = this.moves.step(body, seen, seconds);
    const hop = seen.dances ? 24 * Math.abs(Math.sin(this.time * 5.5)) : 0;
    const isSudden = !(Math.abs(body.x - this.x) < JUMP);
    this.x = body.x;
    // If both wait for the ball in the same place, draw them apart, so that both are visible.
    const gap = body.x - match.bodies[1 - this.side]!.x;
    const aside = Math.max(0, APART - Math.abs(gap)) / 2;
    this.aside += ((gap > 0 || (gap === 0 && this.side === 1) ? aside : -aside) - this.aside) * 0.15;
    const at = { ...body, x: body.x + this.aside, y: body.y - this.role.back };
    this.puppet.show(at.x, at.y - hop, body.face, pose, isSudden);
    this.follow(at, hop, isSudden);
  }

  private follow(body: Body, hop: number, isSudden: boolean): void {
    const { shadow, stars, time, badge } = this;
    badge.visible = !this.creatures.has(this.role.team);
    badge.place(body.x, body.y - 62 - hop);
    const up = FLOOR - this.role.back - body.y + hop;
    if (isSudden) shadow.place(body.x, shadow.y);
    shadow.x = body.x;
    shadow.width = 104 + up * 0.2;
    shadow.opacity = 100 / (1 + up / 50);
    const isDizzy = body.wait > 0.25 && !isUp(body);
    stars.forEach((star, i) => {
      const turn = time * 7 + (i * 2 * Math.PI) / STARS;
      star.visible = isDizzy;
      star.place(body.x + 34 * Math.cos(turn), body.y - 148 + 8 * Math.sin(turn));
    });
  }
}
