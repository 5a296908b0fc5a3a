import type { Context } from '../../../art/base/canvas.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  barSlot,
  button,
  capsule,
  circle,
  clock,
  drawn,
  ellipse,
  hollow,
  ICONS,
  INK,
  moulded,
  newPath,
  type Paper,
  panel,
  plate,
  roundRect,
  shaded,
  solid,
  star,
  TONES,
} from '../../../art/ui/index.ts';
import { title } from './parts/title.ts';

/** Pixels for each unit. Phones have high-resolution screens. */
const K = 2;

const painted = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame => drawn(w * K, h * K, paint, K);
const key = (w: number, h: number, look: ButtonLook): AtlasFrame => moulded({ w: w * K, h: h * K }, look);

/** The tile of a level, 96 × 108 units. The monster of the level stands in its window. */
function tile(paper: Paper): void {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(3, 3, 90, 98, 18), {
    fill: [light, face, low],
    wall,
    depth: 4,
    inkWidth: 3,
    edge: 6,
    high: 0.8,
    shadow: 0,
  });
  const context = paper.at();
  const pane = roundRect(10, 10, 76, 84, 12);
  context.fillStyle = shaded(context, 10, 94, ['#2f9df0', '#9fdcff', '#a6dc7a', '#6dbb49', '#4b9a35']);
  context.fill(pane);
  context.strokeStyle = 'rgba(20,24,80,.55)';
  context.lineWidth = 2;
  context.stroke(pane);
}

const badge = (paper: Paper) => {
  const { light, face, wall } = TONES.amber;
  solid(paper, roundRect(3, 3, 36, 26, 11), {
    fill: [light, face],
    wall,
    inkWidth: 2.6,
    depth: 2,
    edge: 5,
    shadow: 0,
  });
};

const starAt = (isWon: boolean) => (paper: Paper) => star(paper, [30, 29, 0.6], isWon);

const points = (paper: Paper) => {
  capsule(paper, [24, 12, 158, 34], 0.3);
  star(paper, [25, 29, 0.5]);
  barSlot(paper, [50, 20, 90 + 4, 18]);
};
const time = (paper: Paper) => {
  capsule(paper, [24, 12, 88, 34], 0.3);
  clock(paper, [26, 28, 0.5]);
};

/** The slot of the bar that shows the strength of a shot. */
const power = (paper: Paper) => barSlot(paper, [4, 4, 214, 28]);

/** A hand that shows what to do. It either points or presses. */
const finger = (isPressing: boolean) => (paper: Paper) => {
  const context = paper.at();
  if (isPressing) {
    context.strokeStyle = 'rgba(255,255,255,.9)';
    context.lineWidth = 3;
    context.stroke(circle(24, 16, 13));
  }
  const dy = isPressing ? 4 : 0;
  const hand = newPath(
    'M19 14 C19 8 29 8 29 14 L29 34 C33 32 37 33 38 36 C42 34 46 36 47 39 C51 38 55 41 55 46 L55 58 C55 70 48 76 37 76 C27 76 23 72 18 64 L9 49 C6 43 13 39 17 44 L19 47 Z',
  );
  solid(paper, hand, {
    at: [0, dy],
    fill: ['#FFFFFF', '#FFF0CF', '#F2D2A4'],
    wall: '#B98B52',
    depth: 4,
    inkWidth: 3,
    edge: 5,
    shadow: 0.3,
  });
};

/** A goal, seen from the pitch. */
function net(context: Context): void {
  const [left, top, right, bottom] = [108, 16, 232, 64];
  context.fillStyle = 'rgba(20,40,90,.28)';
  context.fillRect(left, top, right - left, bottom - top);
  context.strokeStyle = 'rgba(255,255,255,.55)';
  context.lineWidth = 1;
  context.beginPath();
  for (let x = left; x <= right; x += 8) {
    context.moveTo(x, top);
    context.lineTo(x, bottom);
  }
  for (let y = top; y <= bottom; y += 8) {
    context.moveTo(left, y);
    context.lineTo(right, y);
  }
  context.stroke();
  for (const [colour, width] of [
    [INK, 8],
    ['#FFFFFF', 5],
  ] as const) {
    context.strokeStyle = colour;
    context.lineWidth = width;
    context.stroke(newPath(`M${left} ${bottom} L${left} ${top} L${right} ${top} L${right} ${bottom}`));
  }
}

/** The part of the pitch on which the tutorial takes place. */
const arena = (paper: Paper) => {
  const lawn = roundRect(4, 4, 332, 262, 20);
  const context = paper.at();
  context.fillStyle = INK;
  context.fill(roundRect(1, 1, 338, 268, 23));
  hollow(paper, lawn, { fill: ['#7cc64f', '#4f9a34'], shade: '#123a1c', deep: 5 });
  // `hollow` has moved the paper's origin, so this resets it.
  paper.at();
  context.save();
  context.clip(lawn);
  context.fillStyle = 'rgba(255,255,255,.09)';
  for (let y = 4; y < 266; y += 76) context.fillRect(0, y, 340, 38);
  context.strokeStyle = 'rgba(255,255,255,.85)';
  context.lineWidth = 3;
  context.strokeRect(-10, 62, 360, 400);
  net(context);
  context.restore();
};

const sheet = (w: number, h: number, board: 'ivory' | 'dark') => (paper: Paper) =>
  panel(paper, [14, 10, w - 28, h - 32], { corner: 28, frameWidth: 11, depth: 7, board, shadow: 0.3 });

/** The ring on the grass where a shot will land. */
const mark = (paper: Paper) => {
  const context = paper.at();
  for (const [colour, width] of [
    ['rgba(26,29,66,.6)', 11],
    ['#FFD23C', 6],
  ] as const) {
    context.strokeStyle = colour;
    context.lineWidth = width;
    context.stroke(ellipse(30, 15, 24, 9.5));
  }
};

const dot = (paper: Paper) => {
  const context = paper.at();
  context.fillStyle = 'rgba(26,29,66,.55)';
  context.fill(circle(9, 9, 8));
  context.fillStyle = '#FFFFFF';
  context.fill(circle(9, 9, 5.6));
};

/** Asks the player to hold the phone upright. */
const rotate = (paper: Paper) => {
  const phone = (turn: number, alpha: number) => {
    const layer = paper.layer([0, 0, 300 * paper.k, 300 * paper.k]);
    solid(layer, roundRect(-48, -86, 96, 172, 17), {
      at: [150, 150, 1, turn],
      fill: ['#7C83F0', '#5358CF', '#3C3DA6'],
      wall: '#262473',
      depth: 5,
      inkWidth: 4,
      edge: 6,
      shadow: 0,
    });
    solid(layer, roundRect(-38, -70, 76, 138, 8), {
      at: [150, 150, 1, turn],
      fill: ['#8fd3ff', '#bfe9ff', '#6ab845'],
      inkWidth: 2,
      edge: 2,
      shadow: 0,
    });
    paper.put(layer, alpha);
  };
  phone(Math.PI / 2, 0.35);
  phone(0, 1);
  solid(paper, ICONS.restart(), {
    at: [236, 62, 0.62],
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    inkWidth: 6,
    edge: 4,
    shadow: 0,
  });
};

const BIG = 110;
const SMALL = 84;

export default [
  atlas({
    file: 'images/title.webp',
    quality: 86,
    frames: {
      title: painted(400, 246, title),
      rotate: painted(300, 300, rotate),
      slot: painted(276, 36, (paper) => barSlot(paper, [4, 4, 268, 28])),
    },
  }),
  atlas({
    file: 'images/menu.webp',
    quality: 86,
    frames: {
      tile: painted(96, 108, tile),
      badge: painted(42, 34, badge),
      'levelstar/00': painted(60, 60, starAt(false)),
      'levelstar/01': painted(60, 60, starAt(true)),
      'sound/00': key(60, 60, { icon: ICONS.mute, tone: TONES.grey }),
      'sound/01': key(60, 60, { icon: ICONS.sound, tone: TONES.blue }),
      credits: key(200, 52, { tone: TONES.indigo }),
      home: key(SMALL, SMALL, { icon: ICONS.home, tone: TONES.blue }),
      // This picture is larger than its button.
      more: painted(130, 130, (paper) =>
        button(paper, 65, 63, { w: 74, h: 74 }, { icon: ICONS.more, tone: TONES.blue }),
      ),
      panel: painted(380, 330, sheet(380, 330, 'ivory')),
    },
  }),
  atlas({
    file: 'images/level.webp',
    quality: 88,
    frames: {
      points: painted(190, 60, points),
      time: painted(120, 60, time),
      power: painted(222, 36, power),
      dot: painted(18, 18, dot),
      mark: painted(60, 30, mark),
      pause: key(60, 60, { icon: ICONS.pause, tone: TONES.amber }),
      forward: key(BIG, BIG, { icon: ICONS.forward }),
      play: key(BIG, BIG, { icon: ICONS.play }),
      restart: key(BIG, BIG, { icon: ICONS.restart }),
      again: key(SMALL, SMALL, { icon: ICONS.restart, tone: TONES.amber }),
      close: key(200, 70, { icon: ICONS.play }),
      // The game writes on this plate, in the player's language.
      plate: painted(270, 84, (paper) => plate(paper, '', 135, 39, 256, 66)),
      level_select_panel: painted(420, 520, sheet(420, 520, 'ivory')),
      arena: painted(340, 270, arena),
      'finger/00': painted(64, 92, finger(false)),
      'finger/01': painted(64, 92, finger(true)),
    },
  }),
] satisfies Recipe[];
