import {
  type BufferGeometry,
  CircleGeometry,
  ConeGeometry,
  CylinderGeometry,
  Group,
  Mesh,
  type Object3D,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { colour } from '../../scene/light.ts';
import { lacquer } from '../../scene/materials.ts';
import { type Node3D, named } from '../../scene/nodes.ts';
import { ORDER } from '../../scene/order.ts';

// The clothes and the face of the pin at the party. The pin itself belongs to the bowling hall. All positions are
// measured from its foot.

const HEAD = { y: 34.2, radius: 3.2 };
const NECK = 25.4;
const ROUND = 2 * Math.PI;

/** Makes a part of the face or the clothes. */
function part(
  name: string,
  shape: BufferGeometry,
  tone: string,
  [x, y, z]: readonly [number, number, number],
  change: (mesh: Object3D) => void = () => {},
): Node3D {
  const mesh = named(new Mesh(shape, lacquer(colour(tone))), name);
  mesh.position.set(x, y, z);
  mesh.renderOrder = ORDER.things;
  change(mesh);
  return mesh as unknown as Node3D;
}

const INK = '#241A4A';
const onFace = (x: number, y: number, out = 0): [number, number, number] => [
  x,
  y,
  -Math.sqrt(HEAD.radius ** 2 - x * x) - out,
];
const sized = (x: number, y: number, z: number) => (mesh: Object3D) => void mesh.scale.set(x, y, z);
const arc = (radius: number) => new TorusGeometry(radius, 0.14, 8, 16, Math.PI);
const hanging = (mesh: Object3D) => void (mesh.rotation.z = Math.PI);

/** Open eyes, closed eyes and a smile. Only one of the three is visible at a time. */
function face(): Node3D[] {
  const eyes = [-1.15, 1.15].flatMap((x) => [
    part('face_blink_2', new SphereGeometry(0.62, 16, 12), INK, onFace(x, 34.5), sized(0.85, 1.25, 0.4)),
    part('face_blink_2', new SphereGeometry(0.18, 8, 6), '#FFFFFF', onFace(x - 0.16, 34.86, 0.24)),
    part('face_blink_1', arc(0.52), INK, onFace(x, 34.6, 0.08), hanging),
    part('face_smile', arc(0.58), INK, onFace(x, 34.2, 0.08)),
    part('face_smile', new CircleGeometry(0.5, 16), '#FF9AA8', onFace(x * 1.55, 33.1, 0.12)),
  ]);
  const mouths = ['face_blink_1', 'face_blink_2'].map((name) =>
    part(name, arc(0.62), INK, onFace(0, 32.9, 0.02), hanging),
  );
  const laugh = part('face_smile', new CircleGeometry(0.95, 20, Math.PI, Math.PI), '#A01E3C', onFace(0, 33.2, 0.2));
  return [...eyes, ...mouths, laugh];
}

const HATS: Node3D[][] = [
  [
    part('hat', new ConeGeometry(2.7, 7.4, 28), '#2E9DF2', [0, 40.2, 0]),
    part(
      'hat',
      new TorusGeometry(2.5, 0.42, 8, 28),
      '#FFD23C',
      [0, 36.7, 0],
      (ring) => void (ring.rotation.x = ROUND / 4),
    ),
    part('hat', new SphereGeometry(0.95, 14, 10), '#FFD23C', [0, 44, 0]),
  ],
  [
    part('hat', new CylinderGeometry(2.95, 2.55, 2.2, 28, 1, true), '#FFC22E', [0, 38, 0]),
    ...Array.from({ length: 7 }, (_, i) => {
      const angle = (i * ROUND) / 7;
      const at = [2.85 * Math.sin(angle), 40, -2.85 * Math.cos(angle)] as const;
      return part('hat', new ConeGeometry(0.85, 2.2, 10), i % 2 ? '#FFD96A' : '#FFC22E', at);
    }),
    part('hat', new SphereGeometry(0.6, 12, 10), '#F0304A', [0, 38.1, -2.9]),
  ],
  [
    part('hat', new CylinderGeometry(4.3, 4.3, 0.5, 32), '#4A2E9C', [0, 36.9, 0]),
    part('hat', new CylinderGeometry(2.9, 2.6, 5, 28), '#5A3AB8', [0, 39.5, 0]),
    part('hat', new CylinderGeometry(2.72, 2.68, 1, 28), '#FF8AD8', [0, 37.7, 0]),
  ],
];

const SCARVES = ['#FF7A1E', '#1FB08A', '#E8489C'].map((tone) => [
  part('scarf', new TorusGeometry(2.7, 0.95, 12, 32), tone, [0, NECK, 0], (ring) => void (ring.rotation.x = ROUND / 4)),
  part('scarf', new CylinderGeometry(0.8, 1.25, 6, 12), tone, [1.7, NECK - 3.4, -3.6], (end) => {
    end.scale.z = 0.45;
    end.rotation.set(-0.22, 0, 0.16);
  }),
]);

/** The versions of a piece of clothing. The player chooses one of them. */
const forms = (name: string, all: readonly Node3D[][]): Node3D[] =>
  all.flatMap((meshes, form) => meshes.map((mesh) => named(mesh, `${name}${form}_changeFrame`)));

/** The face and the clothes of the pin, in a group that has the same position as the pin. */
export function pinny(): { group: Group; parts: Node3D[] } {
  const parts = [...face(), ...forms('hat', HATS), ...forms('scarf', SCARVES)];
  const group = named(new Group(), 'pinny');
  group.add(...parts);
  return { group, parts };
}
