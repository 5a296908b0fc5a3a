import { BufferAttribute, LatheGeometry, Mesh, type Texture, Vector2 } from 'three';
import { colour } from './light.ts';
import { painted } from './materials.ts';
import { BALL_START } from './measures.ts';
import { ORDER } from './order.ts';
import type { Pose } from './pose.ts';

/** The stand's outline, from the floor over the rim into the hollow for the ball, with its colours. */
const RING: [radius: number, height: number, colour: string][] = [
  [10.4, 0, '#23256A'],
  [10, 3.4, '#3C3FA8'],
  [9.4, 5.6, '#6A6FE8'],
  [8.6, 6.9, '#BFEBFF'],
  [7.6, 7.2, '#7FE0FF'],
  [6.6, 6.2, '#34378F'],
  [5, 4, '#15174A'],
];
const HEIGHT = 7.5;

/** The ring on which the ball waits for the throw. */
export function ballStand(white: Texture): Mesh {
  const turns = 28;
  const shape = new LatheGeometry(
    RING.map(([radius, height]) => new Vector2(radius, height)),
    turns,
  );
  const paint: number[] = [];
  for (let i = 0; i <= turns; i++) {
    // The light comes from the upper left.
    const lit = 0.85 - 0.3 * Math.sin((2 * Math.PI * i) / turns);
    for (const [, , hex] of RING) paint.push(...colour(hex).map((share) => Math.min(1, share * lit)));
  }
  shape.setAttribute('paint', new BufferAttribute(new Float32Array(paint), 3));
  const mesh = new Mesh(shape, painted(white));
  mesh.renderOrder = ORDER.things;
  return mesh;
}

/** The height of the stand. It sinks into the floor as soon as the ball leaves it. */
export function standHeight({ x, y, z }: Pose): number {
  const away = Math.hypot(x - BALL_START.x, y - BALL_START.y, z - BALL_START.z);
  return -Math.min(HEIGHT, away);
}
