import type { Race } from './race.ts';
import { areaOf, tables } from './tables.ts';

type Random = () => number;

/**
 * A kind of object beside the road: its distance from the road in widths of the road, the share of its width to the
 * left of its position, its scale, and its pictures.
 */
interface Kind {
  off: readonly [least: number, more: number];
  /** For the left side of the road. On the right side the share is mirrored. */
  hang: number;
  size: readonly [least: number, more: number];
  left: readonly string[];
  right?: readonly string[];
}

const KINDS: readonly Kind[] = [
  { off: [0.1, 0], hang: 1, size: [1, 2], left: ['scenery00', 'scenery01'] },
  {
    off: [0.1, 0.2],
    hang: 2 / 3,
    size: [0.5, 1],
    left: ['scenery10l', 'scenery11l'],
    right: ['scenery10r', 'scenery11r'],
  },
  { off: [0.1, 1], hang: 0.5, size: [0.5, 0.5], left: ['scenery20', 'scenery21'] },
  { off: [0.1, 1.5], hang: 0.5, size: [0.4, 0.4], left: ['scenery30', 'scenery31', 'scenery32', 'scenery33'] },
  { off: [0.2, 0.5], hang: 0.5, size: [0.5, 0.5], left: ['scenery40', 'scenery41'] },
];

/** Number of objects between two bridges. */
const BRIDGE_EVERY = 200;

const within = ([least, more]: readonly [number, number], random: Random) => least + more * random();

/** An object beside the road, and a bollard on the opposite edge of the road. */
export class Scenery {
  id: string;
  sideMultiplier: number;
  /** Share of the object's width to the left of its position. */
  offsetX: number;
  offsetScale: number;
  readonly shadowOffsetY = 0;
  readonly bollardSideMultiplier: 0 | 1;
  readonly bollardId: string;
  rowNum = tables.vehicleStartRowNum;
  x = 0;
  bollardX = 0;
  y = 0;
  scale = 0.01;
  perspSpeed = 0;

  /** `side` is 0 on the left, 1 on the right. */
  constructor(race: Race, side: number) {
    const { oGameData, random } = race;
    race.sceneryInc++;
    const isRight = side === 1;
    const order = isRight ? oGameData.aSceneryOrderRight : oGameData.aSceneryOrderLeft;
    const kind = KINDS[order[Math.min(9, Math.floor(10 * oGameData.dist))]!]!;
    const off = within(kind.off, random);
    this.sideMultiplier = isRight ? 1 + off : -off;
    this.offsetX = isRight ? 1 - kind.hang : kind.hang;
    this.offsetScale = within(kind.size, random);
    const pictures = (isRight && kind.right) || kind.left;
    this.id = pictures[Math.floor(random() * pictures.length)]!;
    this.bollardSideMultiplier = isRight ? 0 : 1;
    this.bollardId = `bollard${areaOf(race.look)}`;
    if (race.sceneryInc <= BRIDGE_EVERY) return;
    race.sceneryInc = 0;
    Object.assign(this, { id: 'bridge', sideMultiplier: 0.5, offsetX: 0.5, offsetScale: 1 });
  }
}
