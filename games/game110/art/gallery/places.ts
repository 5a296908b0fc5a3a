import { newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { mix, rgba } from '../../../../art/base/colour.ts';
import { picture, type Recipe } from '../../../../art/recipe.ts';
import {
  circle,
  type Paper,
  pictureOf,
  polygon,
  roundRect,
  shaded,
  soften,
  solid,
  union,
} from '../../../../art/ui/index.ts';
import { DENSITY } from './frame.ts';

const [W, H] = [1300, 600];

/** Blurs the background, as if the eye focused on the objects in front of it. */
const blurred = (by: number, paint: (paper: Paper) => void) => (paper: Paper) => {
  const [canvas, context] = newCanvas(paper.canvas.width, paper.canvas.height);
  const far = paper.layer([0, 0, paper.canvas.width, paper.canvas.height]);
  paint(far);
  // The sharp picture lies below the blurred one, which alone would fade out at the edges.
  context.drawImage(far.canvas, 0, 0);
  context.filter = `blur(${by * paper.k}px)`;
  context.drawImage(far.canvas, 0, 0);
  paper.putCanvas(canvas, W / 2, H / 2);
};

function wash(paper: Paper, colours: readonly string[], from = 0, to = H): void {
  const context = paper.at();
  context.fillStyle = shaded(context, from, to, colours);
  context.fillRect(-4, from, W + 8, to - from + 4);
}

function glow(paper: Paper, x: number, y: number, r: number, colour: string, strength: number): void {
  const context = paper.at([x, y]);
  const light = context.createRadialGradient(0, 0, 0, 0, 0, r);
  light.addColorStop(0, rgba(colour, strength));
  light.addColorStop(1, rgba(colour, 0));
  context.fillStyle = light;
  context.fillRect(-r, -r, 2 * r, 2 * r);
}

/** The top of a wooden bench, seen from the front, with light on its edge. */
function bench(paper: Paper, top: number, colours: readonly string[]): void {
  const context = paper.at();
  context.fillStyle = rgba('#0B0E33', 0.35);
  context.fillRect(0, top - 10, W, 12);
  wash(paper, colours, top);
  const next = chance('bench');
  for (let x = 0; x < W; x += 130) {
    context.fillStyle = rgba('#2A1408', 0.35);
    context.fillRect(x, top, 2.5, H);
    for (let i = 0; i < 9; i++) {
      context.fillStyle = rgba(next() < 0.5 ? '#FFE2B0' : '#3A1C0A', 0.08);
      context.fillRect(x + next.range(6, 118), top, next.range(1, 5), H);
    }
  }
  context.fillStyle = rgba('#FFF1CC', 0.55);
  context.fillRect(0, top, W, 4);
}

/** The workshop: a board with tools on the wall, a lamp, a bench. */
function shop(paper: Paper): void {
  blurred(2.2, (far) => {
    wash(far, ['#3C7FA0', '#2F6389', '#254B70']);
    const context = far.at();
    context.fillStyle = rgba('#0B1C3A', 0.28);
    for (let y = 26; y < 430; y += 26) for (let x = 13; x < W; x += 26) context.fill(circle(x, y, 2.6));
    for (const side of [-1, 1]) {
      const x = 650 + side * 400;
      solid(far, roundRect(-150, -8, 300, 16, 5), {
        at: [x, 318],
        fill: ['#B87539', '#8A5124'],
        inkWidth: 3,
        edge: 4,
        depth: 5,
      });
      for (const [i, colour] of ['#F4513F', '#FFC22E', '#4FC03A', '#3FA8F2'].entries()) {
        const at: [number, number] = [x - 105 + i * 70, 276];
        solid(far, roundRect(-25, -32, 50, 66, 7), { at, fill: ['#EEF2FA', '#B4BED4'], inkWidth: 3, edge: 10 });
        const label = { at, fill: [colour, mix(colour, '#1A1440', 0.2)], inkWidth: 0, edge: 8, shadow: 0 };
        solid(far, roundRect(-25, -12, 50, 32, 3), label);
      }
    }
  })(paper);
  glow(paper, 650, 250, 520, '#FFF3C4', 0.5);
  bench(paper, 452, ['#D99A58', '#B87539', '#8A5124']);
  glow(paper, 650, 470, 420, '#FFE9B0', 0.3);
}

/** The boxing ring: spectators in the dark, beams of light, ropes. */
function ring(paper: Paper): void {
  blurred(3, (far) => {
    wash(far, ['#1B1446', '#3A2176', '#5A2C8C']);
    const next = chance('crowd');
    const context = far.at();
    for (let row = 0; row < 9; row++)
      for (let x = -10; x < W + 10; x += 27) {
        const y = 120 + row * 24;
        context.fillStyle = mix(next.pick(['#FF8A5C', '#7BD4FF', '#FFD23C', '#C98AFF', '#8AE08A']), '#2A1A5E', 0.62);
        context.fill(union(circle(x + (row % 2) * 13, y, 9), roundRect(x - 13 + (row % 2) * 13, y + 8, 26, 22, 9)));
      }
    for (const [x, lean] of [
      [180, 190],
      [460, 90],
      [840, -90],
      [1120, -190],
    ] as const) {
      context.fillStyle = shaded(context, 0, 420, [rgba('#FFF6D0', 0.5), rgba('#FFF6D0', 0)]);
      context.fill(
        polygon([
          [x - 16, -4],
          [x + 16, -4],
          [x + lean + 110, 430],
          [x + lean - 110, 430],
        ]),
      );
    }
  })(paper);
  wash(paper, ['#4F86E8', '#3460C4', '#24408E'], 400);
  const context = paper.at();
  context.fillStyle = rgba('#FFFFFF', 0.16);
  context.fillRect(0, 400, W, 5);
  glow(paper, 650, 440, 480, '#CFE6FF', 0.5);
  for (const [i, colour] of ['#F4513F', '#FFFFFF', '#3FA8F2'].entries())
    solid(paper, roundRect(-20, -5, W + 40, 10, 5), {
      at: [0, 250 + i * 48],
      fill: [colour, mix(colour, '#1A1440', 0.3)],
      inkWidth: 3,
      edge: 5,
      shadow: 0.25,
    });
  for (const x of [58, W - 58])
    solid(paper, soften(roundRect(-19, -20, 38, 196, 10), 4), {
      at: [x, 238],
      fill: ['#FFE27A', '#F7A41D', '#C4570F'],
      inkWidth: 4,
      edge: 12,
      depth: 4,
    });
}

/** The snack bar: tiles, a serving hatch, a red counter. */
function diner(paper: Paper): void {
  blurred(2.4, (far) => {
    wash(far, ['#FFD9A0', '#F7B774', '#E08E56']);
    const context = far.at();
    for (let y = 0; y < H; y += 42)
      for (let x = -60 + ((y / 42) % 2) * 42; x < W; x += 84) {
        context.fillStyle = rgba('#FFFFFF', 0.16);
        context.fill(roundRect(x + 3, y + 3, 78, 36, 6));
      }
    solid(far, roundRect(-310, -150, 620, 330, 24), {
      at: [650, 210],
      fill: ['#8A4A3A', '#6A3430'],
      inkWidth: 5,
      edge: 12,
      depth: 6,
    });
    solid(far, roundRect(-286, -126, 572, 320, 14), {
      at: [650, 210],
      fill: ['#FFE9C0', '#E8B878', '#C98A58'],
      inkWidth: 0,
      edge: 4,
      shadow: 0,
    });
    for (const x of [130, 1170]) {
      const at: [number, number] = [x, 196];
      solid(far, roundRect(-88, -112, 176, 224, 14), { at, fill: ['#B87539', '#8A5124'], inkWidth: 4, edge: 9 });
      const board = { at, fill: ['#2E4A4A', '#223A3E'], inkWidth: 0, edge: 3, shadow: 0 };
      solid(far, roundRect(-74, -98, 148, 196, 6), board);
      const chalk = far.at(at);
      for (const [i, width] of [74, 104, 90, 108, 62].entries()) {
        chalk.fillStyle = rgba('#FFF8E6', i ? 0.55 : 0.9);
        chalk.fill(roundRect(-width / 2, -74 + i * 34, width, i ? 8 : 13, 4));
      }
    }
  })(paper);
  glow(paper, 650, 190, 460, '#FFF6D8', 0.55);
}

/** The cellar: wallpaper, skirting board, floorboards. */
function cellar(paper: Paper): void {
  blurred(1.8, (far) => {
    wash(far, ['#5E4AA8', '#4A3A92', '#392C78']);
    const context = far.at();
    for (let x = 0; x < W; x += 64) {
      context.fillStyle = rgba('#8A74D8', 0.25);
      context.fillRect(x, 0, 30, 520);
      context.fillStyle = rgba('#FFE2A0', 0.16);
      for (let y = 40; y < 500; y += 84) context.fill(circle(x + 15, y + ((x / 64) % 2) * 42, 6));
    }
  })(paper);
  glow(paper, 650, 260, 560, '#FFE9C0', 0.42);
  bench(paper, 520, ['#A86A3C', '#7E4A28', '#5A321C']);
}

const place = (name: string, paint: (paper: Paper) => void) =>
  picture(`gallery/${name}.webp`, W * DENSITY, H * DENSITY, () => pictureOf(W * DENSITY, H * DENSITY, paint, DENSITY), {
    quality: 80,
  });

export const PLACES: readonly Recipe[] = [
  place('shop', shop),
  place('ring', ring),
  place('diner', diner),
  place('cellar', cellar),
];
