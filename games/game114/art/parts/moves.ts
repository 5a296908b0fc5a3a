import {
  diveHigh,
  diveLow,
  jump,
  type Movement,
  PENALTY,
  type Pose,
  penalty,
  scoop,
  sway,
} from '../../../../art/figures/index.ts';
import { type Stage, seen } from '../../../../art/figures/jointed/people/cut-out.ts';
import { lay, type Rig } from '../../../../art/figures/jointed/people/rig.ts';
import { inPlace, mirrored } from '../../../../art/figures/movements/movement.ts';
import type { Animation, Lie } from '../../puppet/data.ts';
import { BALL, GOALKEEPER, STRIKER } from './puppets.ts';
import { thinned } from './thinned.ts';
import { RUN, SPOT } from './view.ts';

// The puppets move like the complete figures: their animations are computed from the same movements.

const KEYS_A_SECOND = 24;

interface Take {
  /** Length in seconds at speed 1. The game plays most animations faster. */
  length: number;
  loop?: boolean;
  events?: Animation['events'];
  shows?: Animation['shows'];
  /** Seconds after which the hands hold the ball, unless an outfit hides it. */
  caught?: number;
  /** The pose at a time, and its distance from the puppet's position in pixels. */
  at: (time: number) => { pose: Pose; x?: number; y?: number };
}

const shorter = (value: number) => Math.round(value * 100) / 100;

function animation(stage: Stage & { yaw: number }, rig: Rig, parts: readonly string[], take: Take): Animation {
  const { length, loop, events, shows, at, caught = Number.POSITIVE_INFINITY } = take;
  const count = Math.max(2, Math.round(length * KEYS_A_SECOND));
  const keys = Array.from({ length: loop ? count : count + 1 }, (_, i) => {
    const time = (i * length) / count;
    const { pose, x = 0, y = 0 } = at(time);
    const held = rig.held?.filter(({ name }) => name !== BALL || time >= caught);
    const lies = lay(stage, { ...rig, held }, pose, stage.yaw).map(
      (one): Lie => [
        parts.indexOf(one.part),
        shorter(one.x + x),
        shorter(one.y + y),
        shorter(one.angle),
        shorter(one.scaleX),
        shorter(one.scaleY),
      ],
    );
    return { time: shorter(time), parts: lies };
  });
  const more = { ...(loop ? { loop } : {}), ...(events ? { events } : {}), ...(shows ? { shows } : {}) };
  return { length, ...more, keys: thinned(keys) };
}

/** Screen position of a point on the ground that is given in centimetres to the left and forward. */
function onGround(stage: Stage & { yaw: number }, left: number, forward: number): { x: number; y: number } {
  const a = (stage.yaw * Math.PI) / 180;
  const x = left * Math.cos(a) + forward * Math.sin(a);
  const z = forward * Math.cos(a) - left * Math.sin(a);
  const { spot } = seen(stage, [x, 0, z]);
  return { x: spot[0], y: spot[1] };
}

/** Speeds at which the game plays the run-up and the kick. */
const SPEED = { run: 1.5, kick: 3 };
const STRIDE = { from: 0.2, half: 0.34 };
const KICK = { from: 0.72, to: 2.1 };
/** Time at which the boot meets the ball. A little later, the ball would fly through the leg. */
const MEETS = PENALTY.strike - 0.1;
/** Share of the movement's distance that the striker covers during the kick. */
const STEP = 0.5;

/** The kicking leg doesn't swing higher than the flat picture of the shorts allows. */
const kick: Movement = {
  end: penalty.end,
  at(time) {
    const pose = penalty.at(time);
    return { ...pose, legR: { ...pose.legR, forward: Math.min(pose.legR?.forward ?? 0, 56) } };
  },
};

export function strikerMoves(rig: Rig, parts: readonly string[]): Record<string, Animation> {
  const place = (time: number) => kick.at(time).place!;
  const start = place(KICK.from);
  const stepped = (x: number, z: number) => onGround(STRIKER, (x - start[0]) * STEP, (z - start[2]) * STEP);

  // The run-up ends at the striker's position. The ball has a fixed distance from there, and the foot has to meet it.
  const [x, , z] = place(PENALTY.strike);
  const [ballX, , ballZ] = PENALTY.ball;
  const ball = onGround(STRIKER, ballX - x, ballZ - z);
  const here = stepped(x, z);
  const off = { x: SPOT.x - RUN.to[0] - ball.x - here.x, y: SPOT.y - RUN.to[1] - ball.y - here.y };

  const take = (o: Take) =>
    animation(STRIKER, rig, parts, {
      ...o,
      at(time) {
        const { pose, x: dx = 0, y: dy = 0 } = o.at(time);
        return { pose, x: dx + off.x, y: dy + off.y };
      },
    });
  return {
    wait: take({
      length: 1.6,
      loop: true,
      at: (time) => ({ pose: inPlace(kick.at(0.05 * Math.sin((time * Math.PI) / 1.6) ** 2)).pose }),
    }),
    run: take({
      length: STRIDE.half * 2 * SPEED.run,
      loop: true,
      at(time) {
        const t = time / SPEED.run;
        const { pose } = inPlace(kick.at(STRIDE.from + (t % STRIDE.half)));
        return { pose: t < STRIDE.half ? pose : mirrored(pose) };
      },
    }),
    kick: take({
      length: (KICK.to - KICK.from) * SPEED.kick,
      events: [[shorter((MEETS - KICK.from) * SPEED.kick), 'kicktheball']],
      at(time) {
        const { pose, spot } = inPlace(kick.at(KICK.from + time / SPEED.kick));
        return { pose, ...stepped(...spot) };
      },
    }),
  };
}

/** Converts the time of an animation to the time of its movement: the keeper takes off quickly, then flies for long. */
const rhythm = (points: readonly (readonly [number, number])[]) => (time: number) => {
  const next = points.findIndex(([at]) => at > time);
  if (next < 1) return next < 0 ? points.at(-1)![1] : points[0]![1];
  const [a, from] = points[next - 1]!;
  const [b, to] = points[next]!;
  return from + ((to - from) * (time - a)) / (b - a);
};

/** Frame that shows the keeper's strained face. */
const STRAINED = { keeper_goalkeeper_layer_1: 1 };

/** The game moves the keeper to 40 pixels beside the ball. From that moment his hands have to be at the ball. */
const REACH = 40;

function dive(movement: Movement, pace: ReturnType<typeof rhythm>, caught: number): Take['at'] {
  const hands = (pose: Pose) => {
    const { at } = pose.holdL!;
    return at[0] * GOALKEEPER.scale;
  };
  return (time) => {
    const { pose } = inPlace(movement.at(pace(time)));
    const share = Math.min(1, time / caught);
    const still = movement.at(pace(Math.max(time, caught)));
    return { pose, x: share * (REACH - hands(still)) };
  };
}

export function keeperMoves(rig: Rig, parts: readonly string[]): Record<string, Animation> {
  const take = (o: Take) => animation(GOALKEEPER, rig, parts, o);
  const standing = (movement: Movement, speed: number): Take => ({
    length: movement.end * speed + 0.6,
    shows: STRAINED,
    at: (time) => ({ pose: inPlace(movement.at(time / speed)).pose }),
  });
  const high = rhythm([
    [0, 0],
    [0.08, 0.14],
    [0.2, 0.3],
    [0.36, 0.5],
    [0.75, 0.62],
    [1.1, 0.86],
    [1.5, 1.15],
    [2.4, 1.15],
  ]);
  const low = rhythm([
    [0, 0],
    [0.08, 0.14],
    [0.22, 0.32],
    [0.38, 0.46],
    [0.9, 0.56],
    [1.4, 0.8],
    [2.4, 0.8],
  ]);
  return {
    idle: take({ length: 1.2, loop: true, at: (time) => ({ pose: inPlace(sway.at(time)).pose }) }),
    up: take(standing(jump, 1.8)),
    down: take(standing(scoop, 2)),
    rightUp: take({ length: 2.4, caught: 0.34, shows: STRAINED, at: dive(diveHigh, high, 0.36) }),
    rightDown: take({ length: 2.4, caught: 0.36, shows: STRAINED, at: dive(diveLow, low, 0.38) }),
  };
}
