import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Random } from '../../../platform/random.ts';
import { MOUTH, RUN } from '../pitch.ts';
import { swingOf } from '../rules/aim.ts';
import type { World } from '../world.ts';

/** The skill of a simulated player. Errors are in seconds and pixels. */
export interface Skill {
  /** Typical errors in seconds: of taps that stop the needle, and of taps at the moment of the kick. */
  beat: number;
  kick: number;
  /** Seconds from seeing the ball to the tap, and the typical distance of a tap from its aim in pixels. */
  late: number;
  miss: number;
  /** How often the player overlooks the shortest marker, and how often they try the perfect save, from 0 to 1. */
  blind: number;
  dares: number;
  /** Where the player wants to stop the needle for side and height, from −1 to 1. */
  wants: readonly [number, number];
}
export const GOOD: Skill = {
  beat: 0.035,
  kick: 0.055,
  late: 0.27,
  miss: 17,
  blind: 0.1,
  dares: 0.9,
  wants: [0.83, 0.5],
};

const STEP = 1 / 60;
/** Seconds from the end of the run-up to the kick. */
const LEG = 0.48;

/** Plays a match like a person, who looks at the screen and taps on it. */
export function person(screen: GameScreen, { globals }: World, skill: Skill, random: Random): () => void {
  const bell = () => Math.sqrt(-2 * Math.log(1 - random())) * Math.cos(2 * Math.PI * random());
  const find = (name: string) =>
    screen.layers.flatMap(({ things }) => things).find((thing) => thing.name === name && thing.visible);
  const tap = ({ x, y }: Point) => {
    screen.touches.press({ id: 1, x, y });
    screen.touches.release({ id: 1, x, y }, false);
  };
  let clock = 0;
  let turn = -1;
  let stop = -1;
  let side = 1;
  let planned = Number.POSITIVE_INFINITY;
  let place: Point | undefined;
  let hasLooked = false;
  let hasPlanned = false;

  const shoot = () => {
    const gauge = find('adjustGauge');
    if (!gauge || gauge.frame > 2) return;
    if (stop !== gauge.frame) {
      stop = gauge.frame;
      const want = [side * skill.wants[0], skill.wants[1], 0][stop]!;
      planned = clock + swingOf(stop, globals.match) * (1 + Math.acos(-want) / (2 * Math.PI)) + skill.beat * bell();
    }
    if (clock < planned) return;
    planned = Number.POSITIVE_INFINITY;
    tap({ x: 427, y: 400 });
  };

  const keep = () => {
    const marker = find('targetMarker');
    if (marker && !hasLooked) {
      hasLooked = true;
      const short = Math.min(1, Math.max(0, (0.12 - [0.3, 0.1, 0.08, 0.05, 0.04, 0.03, 0.02][globals.match]!) / 0.1));
      const miss = skill.miss * (1 + 0.3 * short);
      if (random() >= skill.blind * short) place = { x: marker.x + miss * bell(), y: marker.y + miss * bell() };
    }
    const striker = find('striker')!;
    const speed = Math.hypot(striker.went.x, striker.went.y);
    if (speed > 0 && !hasPlanned) {
      hasPlanned = true;
      const left = Math.hypot(RUN.to[0] - striker.x, RUN.to[1] - striker.y) / speed;
      const kick = clock + left * STEP + LEG;
      planned =
        kick + (place && random() < skill.dares ? 0.085 + skill.kick * bell() : skill.late * (0.85 + 0.3 * random()));
    }
    if (clock < planned) return;
    planned = Number.POSITIVE_INFINITY;
    const { x, y } = place ?? { x: 427 + 150 * bell(), y: 100 + 40 * bell() };
    tap({ x: Math.min(MOUTH.right, Math.max(MOUTH.left, x)), y: Math.min(MOUTH.ground, Math.max(MOUTH.top, y)) });
  };

  return () => {
    clock += STEP;
    if (globals.penalty !== turn) {
      turn = globals.penalty;
      stop = -1;
      side = random() < 0.5 ? -1 : 1;
      place = undefined;
      hasLooked = hasPlanned = false;
      planned = Number.POSITIVE_INFINITY;
    }
    if (globals.pause !== 0) tap({ x: 427, y: 240 });
    else if (turn % 2 === 0) shoot();
    else keep();
  };
}
