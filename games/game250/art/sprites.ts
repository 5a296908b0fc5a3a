import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import {
  buttonPicture,
  coin,
  drawing,
  fitted,
  grow,
  ICONS,
  newPath,
  type Path,
  polygon,
  polyline,
  solid,
  spark,
  star,
  stroke,
  TONES,
  target,
  thingPicture,
  union,
  wordPicture,
} from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { car } from '../../../art/world/vehicles/traffic/kinds/car.ts';
import { trafficFrame } from '../../../art/world/vehicles/traffic/traffic.ts';
import { ballFrames } from './parts/balls.ts';
import { KEEPER, keeperFrames } from './parts/keeper.ts';
import { board, GRASS, goalFrame, groundShadow, lawn, net, stands } from './parts/pitch.ts';
import { digits, titleLine } from './parts/words.ts';

// The game's main sheet. The sizes of its pictures must stay as they are, because the game places pictures and detects
// hits by them.

type Frames = Record<string, AtlasFrame>;

/**
 * A sparkle. Dozens of them fly over the goal, up to six times as large. So it is translucent and doesn't hide the
 * game.
 */
const twinkle = (w: number, h: number): Draw =>
  drawing(w, h, (paper) => {
    const g = paper.at([w / 2, h / 2]);
    const glow = g.createRadialGradient(0, 0, 0, 0, 0, w / 3);
    glow.addColorStop(0, 'rgba(255,214,92,.45)');
    glow.addColorStop(1, 'rgba(255,190,60,0)');
    g.fillStyle = glow;
    g.fillRect(-w / 2, -h / 2, w, h);
    const rays = g.createRadialGradient(0, 0, 0, 0, 0, w / 2);
    rays.addColorStop(0, '#fff');
    rays.addColorStop(0.5, 'rgba(255,246,200,.9)');
    rays.addColorStop(1, 'rgba(255,236,160,0)');
    g.fillStyle = rays;
    g.fill(newPath('M0 -30 C1 -3 3 -1 26 0 C3 1 1 3 0 30 C-1 3 -3 1 -26 0 C-3 -1 -1 -3 0 -30 Z'));
  });

const keepers: Frames = Object.fromEntries(
  Object.entries(KEEPER).flatMap(([pose, frame]) =>
    Object.entries(keeperFrames(frame)).map(([kit, draw]) => [
      `${kit}_${pose}`,
      { w: frame.size[0], h: frame.size[1], draw },
    ]),
  ),
);

/** Makes frames from a list of names, sizes, and functions that draw a picture of that size. */
const sized = (list: readonly [name: string, w: number, h: number, draw: (w: number, h: number) => Draw][]): Frames =>
  Object.fromEntries(list.map(([name, w, h, draw]) => [name, { w, h, draw: draw(w, h) }]));

const balls: Frames = ballFrames;

const arrowOf = (path: Path, head: Path) => (w: number, h: number) =>
  fitted(
    w,
    h,
    (paper) =>
      solid(paper, union(path, grow(head, 5)), {
        fill: ['#FFFDF2', '#FFE9A0', '#FFC63A'],
        inkWidth: 5,
        edge: 8,
        depth: 4,
        wall: '#C9620F',
      }),
    [-250, -330, 250, 330],
  );
const straight = arrowOf(
  stroke(
    polyline([
      [0, 100],
      [0, -50],
    ]),
    22,
  ),
  polygon([
    [-24, -48],
    [0, -92],
    [24, -48],
  ]),
);
const bow = Array.from({ length: 25 }, (_, i): [number, number] => {
  const t = i / 24;
  return [-60 + 118 * t * t * t, 150 - 255 * t];
});
const curved = arrowOf(
  stroke(polyline(bow), 24),
  polygon([
    [82, -72],
    [112, -144],
    [34, -138],
  ]),
);

/** A hand that points up, because the finger flicks the ball upwards. */
const flickingHand = (w: number, h: number) => (): Canvas => {
  const hand = pointingHand(200, 300, { gloves: ['#fff6e6', '#2e9df2'] }, 2);
  const [canvas, g] = newCanvas(w, h);
  g.translate(w / 2, h / 2);
  g.rotate(Math.PI - 0.5);
  const k = Math.min(w, h) / 285;
  g.drawImage(hand, -100 * k, -150 * k, 200 * k, 300 * k);
  return canvas;
};

const things = sized([
  ['tor', 950, 316, () => goalFrame],
  ['netz', 475, 158, () => net],
  ['bande', 640, 50, () => board],
  ['boden_schatten', 884, 208, (w, h) => () => groundShadow(w, h, 0.5)],
  ['parallax_vorne_klein', 800, 257, () => () => stands()],
  ['zielscheibe', 87, 87, (w, h) => thingPicture(target, w, h)],
  ['gras_dunkel', 640, 100, (_, h) => () => lawn(h, GRASS.dark)],
  ['gras_hell', 640, 100, (_, h) => () => lawn(h, GRASS.light)],
  ['gras_hell_tor', 640, 76, (_, h) => () => lawn(h, GRASS.light, 17)],
  ['ball_gross', 150, 150, (w) => () => ball(football(), w, { floor: '#5aa93a' })],
  ['ball_schatten', 100, 37, (w, h) => () => groundShadow(w, h, 0.62)],
  ['partikel', 18, 15, (w, h) => thingPicture(star, w, h)],
  ['partikel1', 60, 70, twinkle],
  ['sternchen', 36, 35, (w, h) => thingPicture(star, w, h)],
  ['muenze', 50, 50, (w, h) => thingPicture(coin, w, h)],
  ['hand', 105, 97, flickingHand],
  ['pfeile_gebogen', 163, 305, curved],
  ['pfeile_gerade', 60, 212, straight],
  ['plus', 38, 43, (w, h) => wordPicture('+', w, h, { size: 60 })],
  ['x', 46, 59, (w, h) => wordPicture('×', w, h, { size: 60 })],
  ['x_gross', 67, 85, (w, h) => wordPicture('×', w, h, { size: 60 })],
  ['punkteKlasse0', 10, 7, (w, h) => thingPicture(spark, w, h)],
  ['punkteKlasse2', 8, 8, (w, h) => thingPicture(coin, w, h)],
  ['button_play', 208, 208, (w, h) => buttonPicture(w, h, { icon: ICONS.play })],
  ['button_refresh', 158, 158, (w, h) => buttonPicture(w, h, { tone: TONES.amber, icon: ICONS.restart })],
  ['button_abbrechen', 158, 158, (w, h) => buttonPicture(w, h, { tone: TONES.red, icon: ICONS.close })],
  ['logo_zelvanto', 569, 138, (w, h) => titleLine(w, h, 'gold')],
  ['logo_tessavond', 567, 150, (w, h) => titleLine(w, h, 'white')],
  ['normal_normal_geradeaus', 140, 81, (w, h) => () => trafficFrame(car, 15, { w, h })],
]);

/** Pictures in files of their own: those that only a round needs, and the goalkeepers of later levels. */
const PLAY =
  /^(gruen_(hecht|stand1_)|ball\d|all00(0[2-9]|[1-4])|pfeile|hand$|button_[ra]|partikel|zielscheibe|logo_|x$|x_)/;
const LATER_KEEPERS = /^(blau|gelb|rot|grau)_/;

export default [
  atlas({
    file: 'images/sprites_2x.webp',
    trim: false,
    quality: 88,
    apart: [PLAY, LATER_KEEPERS],
    frames: { ...keepers, ...balls, ...digits, ...things },
  }),
] satisfies Recipe[];
