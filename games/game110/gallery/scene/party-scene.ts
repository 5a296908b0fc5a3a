import { Group, Mesh, PlaneGeometry, SphereGeometry } from 'three';
import { BowlingHall, type Pictures } from '../../scene/bowling-hall.ts';
import { looking } from '../../scene/cameras.ts';
import type { SceneContent } from '../../scene/content.ts';
import type { Point } from '../../scene/faces.ts';
import { colour } from '../../scene/light.ts';
import { lacquer } from '../../scene/materials.ts';
import { container, type Node3D, named } from '../../scene/nodes.ts';
import { ORDER } from '../../scene/order.ts';
import { pinny } from './pinny.ts';

const AT: Point = [0, 0, 130];
const TONES = ['#FFD23C', '#FF5A6A', '#3FB4FF', '#8AE05A', '#FF8AD8'];
const BALLOONS: Point[] = [
  [-12, 37, 8],
  [15, 41, 12],
  [-11, 25, 2],
  [13, 26, 4],
  [-12, 49, 20],
];
/** The pin sways, and the balloons bob up and down: how far, and the seconds for one cycle. */
const SWAY = { angle: 0.045, seconds: 3.4 };
const BOB = { height: 1.3, seconds: 2.6 };

const settings = (values: Record<string, number>) =>
  Object.entries(values)
    .map(([key, value]) => `${key}=${value}`)
    .join(' ');
// biome-ignore format: times and speeds, then sizes
const RAIN = settings({
  genTimeMin: 0.3, genTimeMax: 0.9, lifetime: 7, minYSpeed: 0.1, maxYSpeed: 0.17,
  minRadius: 6, maxRadius: 34, minRadiusSpeed: 0.004, maxRadiusSpeed: 0.012, xc: 3, yc: 1, zc: 2,
});
// biome-ignore format: times and speeds, then sizes
const BURST = settings({
  min: 24, max: 32, genTimeMin: 0.004, genTimeMax: 0.012, lifetime: 1.5, minYSpeed: 0.2, maxYSpeed: 0.5,
  minRadius: 2, maxRadius: 15, minRadiusSpeed: 0.01, maxRadiusSpeed: 0.04, xc: 6, yc: 4, zc: 5,
});

/** A piece of paper that the scene's emitters drop. Its name contains the emitter's settings. */
function paper(name: string, tone: string, y: number): Node3D {
  const scrap = named(new Mesh(new PlaneGeometry(1.5, 1), lacquer(colour(tone))), name);
  scrap.position.set(AT[0], y, AT[2]);
  return scrap as unknown as Node3D;
}

function balloon([x, y, ahead]: Point, i: number): Node3D {
  const mesh = named(new Mesh(new SphereGeometry(4.4, 28, 20), lacquer(colour(TONES[i]!))), `balloon_${i + 1}`);
  mesh.scale.y = 1.18;
  mesh.position.set(AT[0] + x, AT[1] + y, AT[2] + ahead);
  return mesh as unknown as Node3D;
}

/** A pin that dresses up on the bowling lane, among balloons and pieces of paper. */
export function partyScene(pictures: Pictures, level: number, isPlain: boolean): SceneContent {
  const hall = new BowlingHall(pictures, isPlain);
  hall.aim(null);
  const root = new Group();
  root.scale.z = -1;
  hall.scene.add(root);
  const place = container(level);
  root.add(place);
  const { group, parts } = pinny();
  group.position.set(...AT);
  const balloons = BALLOONS.map(balloon);
  const rain = TONES.map((tone) => paper(`Particle ${RAIN}`, tone, 62));
  const burst = paper(`Particle_once ${BURST}`, TONES[0]!, 46);
  place.add(group, ...balloons, ...rain, burst);
  for (const thing of [...balloons, ...rain, burst]) thing.renderOrder = ORDER.things;

  const [x, y, ahead] = AT;
  const near = (name: string, height: number, away: number, span: number) =>
    looking(name, [x - 8, y + height + 3, ahead - away], [x, y + height, ahead], span);
  let time = 0;
  return {
    scene: hall.scene,
    root,
    nodes: [place as unknown as Node3D, ...parts, ...balloons, ...rain, burst],
    cameras: [
      near(`MainCamera_${level}`, 24, 78, 0.98),
      near('hat_Camera', 33, 52, 0.78),
      near('scarf_Camera', 27, 52, 0.82),
    ],
    show(milliseconds) {
      time += milliseconds / 1000;
      group.rotation.z = SWAY.angle * Math.sin((time * 2 * Math.PI) / SWAY.seconds);
      balloons.forEach((mesh, i) => {
        mesh.position.y = y + BALLOONS[i]![1] + BOB.height * Math.sin((time * 2 * Math.PI) / BOB.seconds + i * 1.7);
      });
      hall.setPin(0, { x, y, z: ahead, turn: group.quaternion });
    },
  };
}
