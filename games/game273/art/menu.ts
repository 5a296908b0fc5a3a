import { rgba } from '../../../art/base/colour.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import {
  button,
  circle,
  cut,
  drawn,
  ICONS,
  INK,
  moved,
  type Paper,
  polygon,
  roundRect,
  solid,
  TONES,
  word,
} from '../../../art/ui/index.ts';
import { key, painted } from './parts/dense.ts';
import { title } from './parts/title.ts';

/** Marks the chosen ball with a golden ring and a tick. */
const ring = (paper: Paper) => {
  solid(paper, cut(circle(50, 50, 48), circle(50, 50, 41)), {
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    inkWidth: 2,
    edge: 3,
    shadow: 0,
  });
  button(paper, 80, 80, { w: 36, h: 36 }, { icon: ICONS.check });
};

/** Darkens a ball that isn't unlocked yet. The player can still see it. */
const locked = (paper: Paper) => {
  const context = paper.at();
  context.fillStyle = rgba('#14183e', 0.52);
  context.fill(circle(47.5, 47.5, 47.5));
  solid(paper, moved(ICONS.lock(), 47.5, 46, 0.46), {
    fill: ['#FFFFFF', '#DCE4F4'],
    wall: '#8490A6',
    depth: 3,
    inkWidth: 3.5,
    edge: 3,
    shadow: 0,
  });
};

/** The plate of an achievement. The game writes on its right part. */
const plate = (paper: Paper) => {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(5, 6, 440, 58, 27), {
    fill: [light, face, low],
    wall,
    depth: 6,
    inkWidth: 4,
    edge: 7,
    shadow: 0,
  });
  solid(paper, moved(ICONS.trophy(), 42, 35, 0.46), {
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    wall: '#A85A0C',
    depth: 2.5,
    inkWidth: 3,
    edge: 3,
    shadow: 0,
  });
};

const [X, Y] = [240, 365];
/** Asks the player to turn the device upright. Drawn in units of 1.5 pixels. */
const rotate = (paper: Paper) => {
  const phone = (turn: number, alpha: number) => {
    const layer = paper.layer([0, 0, 480 * paper.k, 854 * paper.k]);
    solid(layer, roundRect(-95, -170, 190, 340, 30), {
      at: [X, Y, 1, turn],
      fill: ['#7C83F0', '#5358CF', '#3C3DA6'],
      wall: '#262473',
      depth: 9,
      inkWidth: 6,
      edge: 9,
      shadow: 0,
    });
    solid(layer, roundRect(-76, -138, 152, 268, 12), {
      at: [X, Y, 1, turn],
      fill: ['#8fd3ff', '#bfe9ff', '#6ab845'],
      inkWidth: 3,
      edge: 3,
      shadow: 0,
    });
    paper.put(layer, alpha);
  };
  phone(Math.PI / 2, 0.35);
  phone(0, 1);
  const context = paper.at();
  context.lineCap = 'round';
  for (const [colour, width] of [
    [INK, 30],
    ['#FFD23C', 16],
  ] as const) {
    context.strokeStyle = context.fillStyle = colour;
    context.lineWidth = width;
    context.beginPath();
    context.arc(X, Y, 214, -1.35, -0.42);
    context.stroke();
    const head = moved(
      polygon([
        [-26, 0],
        [26, 0],
        [0, 34],
      ]),
      X + 214 * Math.cos(-0.42),
      Y + 214 * Math.sin(-0.42),
      1,
      -0.36,
    );
    context.lineWidth = width - 12;
    context.lineJoin = 'round';
    context.stroke(head);
    context.fill(head);
  }
  word(paper, 'TURN ME', X, 690, { size: 104 });
};

export default [
  atlas({
    file: 'images/menu.webp',
    quality: 88,
    frames: {
      title: painted(720, 448, title),
      playbtn: key(385, 233, { icon: ICONS.play, label: 'PLAY', labelSize: 0.46 }),
      storebtn: key(387, 187, { icon: ICONS.shop, label: 'SHOP', tone: TONES.amber, labelSize: 0.46 }),
      'soundbtn/00': key(77, 78, { icon: ICONS.mute, tone: TONES.grey }),
      'soundbtn/01': key(77, 78, { icon: ICONS.sound, tone: TONES.blue }),
    },
  }),
  atlas({
    file: 'images/play.webp',
    quality: 88,
    frames: {
      back: key(243, 97, { icon: ICONS.back, label: 'BACK', tone: TONES.blue }),
      backbutton: key(100, 100, { icon: ICONS.home, tone: TONES.blue }),
      ring: painted(100, 100, ring),
      unavailable: painted(95, 95, locked),
      unlockmsg: painted(450, 77, plate),
      rotate: drawn(720, 1280, rotate, 1.5),
    },
  }),
] satisfies Recipe[];
