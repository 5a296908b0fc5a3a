import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { linear } from '../../../../art/base/colour.ts';
import {
  ballPart,
  box,
  buildCamera,
  buildModel,
  chain,
  DAY,
  football,
  move,
  type Part,
  plane,
  render,
  tube,
  turnY,
} from '../../../../art/world/index.ts';
import { set } from '../../../../art/world/paint.ts';
import { type Frame, widerFov } from '../../../../art/world/places/around.ts';
import { footballMan, type ManLook } from '../../../../art/world/props/table-football/man.ts';
import { CANVAS } from './plan.ts';
import { TEAMS } from './players.ts';

/** Height of the rods over the field. */
const ROD = 0.47;
const FAR = 14;
const FOV = 28.2;

/** A rod from left to right, with figures that face the viewer. */
function team(z: number, places: readonly number[], look: ManLook, lean: number): Part[] {
  const steel = { colour: linear('#c9d4e6'), metal: 0.8, mirror: 0.6, rough: 0.14 };
  const line = [
    [-FAR, ROD, z],
    [FAR, ROD, z],
  ] as const;
  return [
    { mesh: tube(line as never, 0.05, 24), material: steel },
    ...places.map((x) => {
      const man = footballMan(look, lean);
      return { ...man, at: chain(move(x, ROD, z), turnY(-Math.PI / 2), man.at!) };
    }),
  ];
}

function lawn(): Part {
  const [light, dark] = [linear('#4a8a38'), linear('#3d7830')];
  return {
    mesh: plane(2 * FAR, 10),
    material: {
      colour: light,
      rough: 0.6,
      mirror: 0.02,
      paint: (s) => set(s.colour, Math.sin(s.place[0] * 2.4 + 0.6) > 0 ? light : dark),
    },
  };
}

/** The room behind the table, with blurred lamps. */
function drawLamps(canvas: Canvas, { beyondX, beyondY, k }: Frame): void {
  const g = canvas.getContext('2d');
  g.setTransform(k, 0, 0, k, beyondX * k, beyondY * k);
  const night = g.createLinearGradient(0, -200, 0, 650);
  night.addColorStop(0, '#0a2034');
  night.addColorStop(1, '#2c7484');
  g.fillStyle = night;
  g.fillRect(-beyondX, -beyondY, CANVAS.w + 2 * beyondX, CANVAS.h + 2 * beyondY);
  const r = chance('lamps');
  for (let i = 0; i < 46; i++) {
    g.fillStyle = `rgba(${r.pick(['255,214,130', '130,230,255', '255,255,255'])},${r.range(0.04, 0.13)})`;
    g.beginPath();
    g.arc(r.range(-700, CANVAS.w + 700), r.range(-300, 430), r.range(24, 78), 0, 7);
    g.fill();
  }
  g.resetTransform();
}

/**
 * The background of the menu: two teams on their rods, seen from the edge of the table. The middle is free for the
 * title.
 */
function bar(frame: Frame): Canvas {
  const { beyondX, beyondY, k } = frame;
  const [w, h] = [(CANVAS.w + 2 * beyondX) * k, (CANVAS.h + 2 * beyondY) * k];
  const [canvas, g] = newCanvas(w, h);
  drawLamps(canvas, frame);
  const wall: Part = {
    mesh: box(2 * FAR, 1, 0.4, 0.08),
    at: move(0, 0.2, -3.7),
    material: { colour: linear('#6a3a1c'), rough: 0.3, mirror: 0.03 },
  };
  const model = buildModel([
    ...team(0.4, [-1.86, 1.86], TEAMS.blue, 10),
    ...team(-2.3, [-2.02, 2.02], TEAMS.red, 4),
    ballPart(football(), 0.21, [-1.28, 0.21, 0.85], turnY(0.5)),
    lawn(),
    wall,
  ]);
  const fov = widerFov(FOV, h / (CANVAS.h * k));
  const camera = buildCamera({ eye: [0, 1.75, 5.2], at: [0, 0.72, 0], fov, w, h });
  g.drawImage(render(model, camera, DAY, { fine: k < 1 ? 2 : 3, rim: 0.3 }).canvas, 0, 0);
  return canvas;
}

export const BAR = { ...CANVAS, beyondX: 700, beyondY: 400 };
/** Colour at the edges of the menu's surroundings. `CMain` fills larger windows with it. */
const EVENING = '12,16,52';

export const hero = (): Canvas => bar({ beyondX: 0, beyondY: 0, k: 1 });

/** The menu's surroundings, outside the canvas. They aren't blurred, because phones show a strip of them. */
export function heroAround(): Canvas {
  const canvas = bar({ ...BAR, k: 0.5 });
  const g = canvas.getContext('2d');
  const { width: w, height: h } = canvas;
  for (const [x, y] of [
    [w, 0],
    [0, h],
  ] as const) {
    const ends = g.createLinearGradient(0, 0, x, y);
    for (const [at, alpha] of [
      [0, 1],
      [0.12, 0],
      [0.88, 0],
      [1, 1],
    ] as const)
      ends.addColorStop(at, `rgba(${EVENING},${alpha})`);
    g.fillStyle = ends;
    g.fillRect(0, 0, w, h);
  }
  return canvas;
}
