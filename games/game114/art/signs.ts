import { type Canvas, flipped, newCanvas } from '../../../art/base/canvas.ts';
import { cupFrames } from '../../../art/cups/interface.ts';
import { type AtlasFrame, atlas, type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { flagBadge, flagSquare } from '../../../art/ui/flag.ts';
import {
  buttonPicture,
  circle,
  confetti,
  drawing,
  drawn,
  GOLD,
  ICONS,
  MESSAGE,
  newPath,
  type Paper,
  panel,
  pausedPlate,
  polygon,
  roundRect,
  solid,
  spark,
  TONES,
  thingPicture,
  word,
  wordPicture,
} from '../../../art/ui/index.ts';
import { ballShadow } from '../../../art/world/balls/shadow.ts';
import { ball, football, rolled, stadium } from '../../../art/world/index.ts';
import { ZONES } from '../zones.ts';
import { bracketLines, rays } from './parts/finals.ts';
import { aimMark, BOARD_SIZE, diveZone, emptyBoard, GAUGE, gauge, type Kick, kickLamp } from './parts/hud.ts';
import { SIDES } from './parts/teams.ts';
import { ballGleam, turningBall } from './parts/turning-ball.ts';

// Pictures of the head-up display and of the screens between matches, at twice the game's size.

const FINE = 2;
const frame = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame =>
  drawn(w * FINE, h * FINE, paint, FINE);
const ready = (w: number, h: number, draw: (w: number, h: number) => Draw): AtlasFrame => ({
  w: w * FINE,
  h: h * FINE,
  draw: draw(w * FINE, h * FINE),
});
type Frames = Record<string, AtlasFrame>;
const numbered = (name: string, frames: readonly AtlasFrame[]): Frames =>
  Object.fromEntries(frames.map((one, i) => [`${name}/${String(i).padStart(2, '0')}`, one]));

const flags = SIDES.map(([code]) => ({
  w: 102 * FINE,
  h: 102 * FINE,
  draw: async () => {
    const flag = await flagSquare(code);
    return drawing(102 * FINE, 102 * FINE, (paper) => flagBadge(paper, [51, 49, 0.98], flag), FINE)();
  },
}));

/** The flash where the foot meets the ball. */
const burst = frame(64, 64, (paper) => {
  const star = (outer: number, inner: number) =>
    polygon(
      Array.from({ length: 22 }, (_, i) => {
        const r = i % 2 ? inner : outer * (i % 4 ? 0.82 : 1);
        return [32 + r * Math.cos((i * Math.PI) / 11), 32 + r * Math.sin((i * Math.PI) / 11)];
      }),
    );
  solid(paper, star(29, 15), { fill: ['#fff2a6', '#ffb422'], inkWidth: 2.5, edge: 3, shadow: 0 });
  solid(paper, star(17, 9), { fill: '#ffffff', inkWidth: 0, edge: 2, shadow: 0 });
});

const ROLLS = 12;
const COLOURS = ['#ffd23c', '#ff5a4a', '#4fc03a', '#2e9df2', '#ffffff', '#ff8fd0'];

const ring = (colour: string, width: number) => (paper: Paper) => {
  const g = paper.at();
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.stroke(circle(40, 40, 38 - width / 2));
};

const play: Frames = {
  ...numbered(
    'adjust',
    ([0, 1, 2, 3] as const).map((step) => frame(GAUGE.w + 12, 96, (paper) => gauge(paper, GAUGE.w / 2 + 6, 56, step))),
  ),
  ...numbered(
    'ball',
    Array.from({ length: ROLLS }, (_, i) =>
      ready(
        38,
        38,
        (w) => () => ball(football(), w, { floor: '#4f9a34', rotation: rolled((i * 2 * Math.PI) / ROLLS, 2.6) }),
      ),
    ),
  ),
  hedef: frame(48, 48, (paper) => aimMark(paper, 24, 24, 18)),
  pat: burst,
  whitecircle: frame(80, 80, ring('#ffffff', 7)),
  flash: ready(40, 40, (w, h) => thingPicture(spark, w, h)),
  ...numbered(
    'confetti',
    COLOURS.map((colour, i) =>
      ready(16, 16, (w, h) => thingPicture((paper, at) => confetti(paper, at, colour, i % 3 === 2), w, h)),
    ),
  ),
  ...numbered(
    'hudboard',
    [false, true].flatMap((mirrored) =>
      [false, true].map((turn) =>
        frame(BOARD_SIZE.w, BOARD_SIZE.h, (paper) => emptyBoard(paper, 0, 0, turn, mirrored)),
      ),
    ),
  ),
  ...numbered(
    'hudxo',
    ([undefined, 'next', 'goal', 'missed'] satisfies Kick[]).map((kick) =>
      frame(18, 18, (paper) => kickLamp(paper, 9, 9, kick)),
    ),
  ),
  ...numbered(
    'kalealan',
    ZONES.toSorted((a, b) => a.diveCode - b.diveCode).map((zone) => {
      const [, , w, h] = zone.area;
      return frame(w, h, (paper) => diveZone(paper, { ...zone, area: [0, 0, w, h] }));
    }),
  ),
  pausebutton: ready(58, 62, (w, h) => buttonPicture(w, h, { tone: TONES.amber, icon: ICONS.pause })),
};

/** The title. The game shows four balls around its upper half, so there is empty space for them. */
const title = drawing(
  292 * FINE,
  187 * FINE,
  (paper) => {
    word(paper, 'CUP', 149, 126, { ...MESSAGE.ice, warp: undefined, size: 72, depth: [0, 6] });
    word(paper, 'SHOOT-OUT', 153, 168, {
      ...MESSAGE.gold,
      warp: undefined,
      size: 41,
      depth: [0, 6],
      inkWidth: 4,
      shadow: 0,
    });
  },
  FINE,
);

/** The game mirrors the right button, so its picture is drawn mirrored, too. */
const onwards =
  (w: number, h: number): Draw =>
  async () =>
    flipped(await buttonPicture(w, h, { tone: TONES.green, icon: ICONS.play })());

/** A row of a table. The row of the player's team is golden. */
const line = (fill: string) => (paper: Paper) => {
  const g = paper.at();
  g.fillStyle = fill;
  g.fill(roundRect(0, 0, 380, 50, 15));
};

/** The ring around the flag of the chosen team. */
const chosen = (paper: Paper) => {
  solid(paper, circle(60, 60, 54), { fill: GOLD, wall: '#a85a0c', depth: 3, inkWidth: 3, edge: 6, shadow: 0 });
};

const glow = (paper: Paper) => {
  const g = paper.at();
  const light = g.createRadialGradient(60, 60, 30, 60, 60, 60);
  light.addColorStop(0, 'rgba(255,226,110,1)');
  light.addColorStop(0.45, 'rgba(255,196,50,.75)');
  light.addColorStop(1, 'rgba(255,180,30,0)');
  g.fillStyle = light;
  g.fillRect(0, 0, 120, 120);
};

/** Small balls in rows, for the background of the menus. */
const dots = (paper: Paper) => {
  const g = paper.at();
  g.fillStyle = '#ffffff';
  for (const [x, y] of [
    [16, 16],
    [48, 48],
  ] as const)
    g.fill(circle(x, y, 9));
};

/** The pattern of the ribbon across the screens. */
const strip = (paper: Paper) => {
  const g = paper.at();
  g.fillStyle = '#2f3596';
  g.fillRect(0, 0, 32, 32);
  g.fillStyle = '#3b42ac';
  g.fill(newPath('M0 0 L16 0 L0 16 Z M32 0 L32 16 L16 32 L0 32 Z'));
};

/** The background of all screens around a match: the floodlit stadium, so blurred that a small picture is enough. */
const GROUND = { w: 427, h: 240 };
const ground: Draw = (): Canvas => {
  const { w, h } = GROUND;
  const [canvas, g] = newCanvas(w, h);
  // Draw more than the picture shows, because blurred pictures are pale at their edges.
  g.filter = 'blur(3px)';
  g.drawImage(stadium(w, h, { night: true, at: [0, 4.5, 0], fov: 60, fine: 2 }).canvas, -8, -4, w + 16, h + 8);
  g.filter = 'none';
  g.fillStyle = 'rgba(96,112,250,.42)';
  g.fillRect(0, 0, w, h);
  return canvas;
};

/** Pictures of the first two screens. */
const menu: Frames = {
  ground: { ...GROUND, draw: ground },
  logo: { w: 292 * FINE, h: 187 * FINE, draw: title },
  ...numbered('buttons', [
    ready(180, 79, (w, h) => buttonPicture(w, h, { tone: TONES.blue, icon: ICONS.back })),
    ready(180, 79, onwards),
  ]),
  ...numbered('sound', [
    ready(60, 64, (w, h) => buttonPicture(w, h, { tone: TONES.grey, icon: ICONS.mute })),
    ready(60, 64, (w, h) => buttonPicture(w, h, { tone: TONES.blue, icon: ICONS.sound })),
  ]),
  again: ready(64, 68, (w, h) => buttonPicture(w, h, { tone: TONES.amber, icon: ICONS.restart })),
  shadowball: { w: 96, h: 40, draw: () => ballShadow(96, 40, 0.7) },
  floatBall: { w: 160, h: 160, draw: turningBall(160) },
  ballgleam: { w: 160, h: 160, draw: ballGleam(160) },
  rotate: cupFrames.rotate!,
};

/** Flags, tables and other pictures of the screens around a match. */
const between: Frames = {
  ...numbered('flags', flags),
  vs: ready(90, 90, (w, h) => wordPicture('VS', w, h, { ...MESSAGE.loss, size: 100 })),
  home: ready(84, 90, (w, h) => buttonPicture(w, h, { tone: TONES.blue, icon: ICONS.home })),
  play: ready(110, 117, (w, h) => buttonPicture(w, h, { tone: TONES.green, icon: ICONS.play })),
  pause: frame(400, 270, (paper) => {
    panel(paper, [18, 34, 364, 208], { corner: 28 });
    pausedPlate(paper, 200, 36);
  }),
  bottomgroups: frame(440, 330, (paper) => panel(paper, [18, 12, 404, 290], { corner: 28 })),
  hudteam: frame(300, 330, (paper) => panel(paper, [18, 12, 264, 290], { corner: 28, board: 'dark' })),
  ...numbered('uiscoreback', [frame(380, 50, line('rgba(150,110,50,.14)')), frame(380, 50, line('#ffd768'))]),
  bigflags: frame(120, 124, chosen),
  gold: frame(120, 120, glow),
};

const sheet = (name: string, frames: Frames) => atlas({ file: `images/${name}.webp`, quality: 90, frames });

/** Pictures that are too large for a sheet, or that are repeated like tiles. */
const large = [
  picture(
    'images/finals.webp',
    793 * FINE,
    461 * FINE,
    drawing(
      793 * FINE,
      461 * FINE,
      (paper) => {
        const g = paper.at();
        g.translate(-30.5, -9.5);
        bracketLines(g);
      },
      FINE,
    ),
    { quality: 88 },
  ),
  picture('images/sunray.webp', 480, 480, () => rays(480), { quality: 80 }),
  picture('images/bgdotstile.png', 64, 64, drawing(64, 64, dots, 1)),
  picture('images/band.png', 32, 32, drawing(32, 32, strip, 1), { colours: 'all' }),
];

export default [sheet('play', play), sheet('menu', menu), sheet('screens', between), ...large] satisfies Recipe[];
