import { body } from '../../../../art/figures/body/body.ts';
import { buildFor } from '../../../../art/figures/body/build.ts';
import { spotOf } from '../../../../art/figures/film.ts';
import { inPlace, type Movement } from '../../../../art/figures/index.ts';
import { FRAME, KEEPER, type KeeperMove } from '../../rules/frames.ts';
import { goalkeeper, KEEPER_SPOT, keeperMovements } from './people.ts';
import { VIEW } from './view.ts';

/** Distance from the wrist to the middle of the glove, in centimetres. */
const PALM = 9;
const TALL = 218;

/** Canvas coordinates at one moment: the point between the gloves, and the left and right end of the body. */
function at(movement: Movement, time: number): number[] {
  const { pose, spot } = inPlace(movement.at(time));
  const [x, z] = spotOf({ who: goalkeeper, start: KEEPER_SPOT }, ...spot);
  const ground = VIEW.project(x, 0, z);
  const joints = body(pose, 0, goalkeeper, {}, buildFor(TALL)).joints;
  const sides = [joints.L, joints.R];
  const gloves = sides.map(({ wrist: { o: wrist }, elbow: { o: elbow } }) => {
    const arm = Math.hypot(...wrist.map((v, i) => v - elbow[i]!));
    return wrist.map((v, i) => v + ((v - elbow[i]!) / arm) * PALM);
  });
  const across = [joints.head.o, ...sides.flatMap(({ ankle, shoulder }) => [ankle.o, shoulder.o])].map(([x]) => x);
  const middle = (axis: number) => gloves.reduce((sum, glove) => sum + glove[axis]! / 2, 0);
  const px = ground.scale / 100;
  return [
    ground.x + middle(0) * px,
    ground.y - middle(1) * px,
    ground.x + Math.min(...across) * px,
    ground.x + Math.max(...across) * px,
  ].map(Math.round);
}

/** For each frame of each movement: [x and y of the point between the gloves, left and right end of the body]. */
export const reach = (): Record<string, number[][]> =>
  Object.fromEntries(
    (Object.keys(KEEPER) as KeeperMove[]).map((move) => [
      KEEPER[move].name,
      Array.from({ length: KEEPER[move].drawn }, (_, i) => at(keeperMovements[move], i * FRAME)),
    ]),
  );
