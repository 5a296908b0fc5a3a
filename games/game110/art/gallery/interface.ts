import { pointingHand } from '../../../../art/figures/own-eyes/pointing-hand.ts';
import {
  barFill,
  barSlot,
  circle,
  clock,
  coin,
  cut,
  digitFrames,
  drawn,
  ICONS,
  type Icon,
  labelOnDark,
  MESSAGE,
  moulded,
  overlap,
  type Paper,
  panel,
  plate,
  polygon,
  polyline,
  roundRect,
  soften,
  solid,
  star,
  starShape,
  stroke,
  TONES,
  thingPicture,
  union,
  type WordLook,
  worded,
} from '../../../../art/ui/index.ts';
import { pin } from '../parts/pin-picture.ts';
import { centred, DENSITY, type Frames } from './frame.ts';
import { hat } from './tools.ts';

const D = DENSITY;
const round = (size: number, icon: Icon, tone: TONES.Tone) => moulded({ w: size * D, h: size * D }, { icon, tone });
export const wide = (w: number, h: number, label: string, tone: TONES.Tone, icon?: Icon) =>
  moulded({ w: w * D, h: h * D }, { label, tone, ...(icon ? { icon } : {}) });
export const words = (text: string, w: number, h: number, look: WordLook = MESSAGE.gold) =>
  worded(text, w * D, h * D, look);

const eye: Icon = () =>
  union(cut(soften(overlap(circle(0, 34, 56), circle(0, -34, 56)), 3), circle(0, 0, 19)), circle(0, 0, 11));

const lens = (): ReturnType<Icon> => circle(0, 6, 15);
const photo: Icon = () =>
  union(cut(union(roundRect(-42, -20, 84, 54, 11), roundRect(-19, -32, 38, 20, 7)), circle(0, 6, 21)), lens());
/** A film camera. It is crossed out when the camera doesn't move by itself. */
const film = (isOn: boolean): Icon => {
  const body = union(
    roundRect(-44, -24, 58, 48, 10),
    soften(
      polygon([
        [18, -4],
        [44, -22],
        [44, 22],
        [18, 4],
      ]),
      4,
    ),
  );
  const bar = (width: number) =>
    stroke(
      polyline([
        [-38, -38],
        [38, 38],
      ]),
      width,
    );
  return () => (isOn ? body : union(cut(body, bar(26)), bar(11)));
};

const DIGIT = { w: 26, h: 40 };
const digits: Frames = Object.fromEntries(
  digitFrames(DIGIT.w * D, DIGIT.h * D, { signs: '0123456789:' }).map((draw, i) => [
    `d${i}`,
    { w: DIGIT.w * D, h: DIGIT.h * D, draw },
  ]),
);

/** Colours of a firework's sparks. */
const SPARKS = ['#FFD23C', '#FF6A5C', '#7BE3FF', '#9BEB5A', '#FF8AD8', '#FFFFFF'];
const sparks: Frames = Object.fromEntries(
  SPARKS.map((colour, i) => [
    `firework${i + 1}`,
    centred(34, 34, (paper, at) =>
      solid(paper, i % 2 ? circle(0, 0, 9) : starShape(14, 7, 2), {
        at: at(),
        fill: ['#FFFFFF', colour],
        inkWidth: 1.5,
        edge: 4,
        shadow: 0,
      }),
    ),
  ]),
);

/** The three states of a button, all in the same size. */
const states = (name: string, icon: Icon, tone: TONES.Tone): Frames =>
  Object.fromEntries(
    (['up', 'down', 'off'] as const).map((state) => [
      `${name}_${state}`,
      moulded({ w: 68 * D, h: 68 * D }, { icon, tone, state }),
    ]),
  );

const TWINKLES = 10;
const twinkles: Frames = Object.fromEntries(
  Array.from({ length: TWINKLES }, (_, i) => [
    `twinkle${String(i).padStart(4, '0')}`,
    centred(40, 40, (paper, at) =>
      solid(paper, starShape(17, 9, 2), {
        at: at(0, 0, 0.72 + 0.28 * Math.sin((i * Math.PI) / TWINKLES), (i * 2 * Math.PI) / 5 / TWINKLES),
        fill: ['#FFFDE8', '#FFD23C', '#F7941D'],
        inkWidth: 2.5,
        edge: 5,
        shadow: 0.2,
      }),
    ),
  ]),
);

const window = (w: number, h: number, title: string, tone: TONES.Tone, inside: (paper: Paper) => void = () => {}) =>
  centred(w + 40, h + 70, (paper) => {
    panel(paper, [20, 40, w, h]);
    plate(paper, title, w / 2 + 20, 40, Math.min(w - 30, title.length * 26 + 70), 52, { tone });
    inside(paper);
  });

export const INTERFACE: Frames = {
  ...digits,
  ...sparks,
  ...twinkles,
  ...states('play', ICONS.play, TONES.green),
  info: round(76, ICONS.info, TONES.amber),
  close: round(64, ICONS.close, TONES.red),
  guideWindow: window(440, 430, 'HOW TO PLAY', TONES.amber),
  photo: round(76, photo, TONES.blue),
  cameraOn: round(76, film(true), TONES.blue),
  cameraOff: round(76, film(false), TONES.blue),
  /** The pin that is the guest of the party. */
  partyPin: centred(110, 150, (paper, at) => {
    pin(paper, at(0, 68, 1.12));
    hat(paper, at(6, -44, 0.62));
  }),
  home: round(76, ICONS.home, TONES.blue),
  sound: round(76, ICONS.sound, TONES.blue),
  mute: round(76, ICONS.mute, TONES.blue),
  eye: round(76, eye, TONES.blue),
  pause: round(76, ICONS.pause, TONES.amber),
  next: round(112, ICONS.next, TONES.green),
  again: round(104, ICONS.restart, TONES.amber),
  goHome: round(92, ICONS.home, TONES.blue),
  resume: wide(230, 76, 'RESUME', TONES.green, ICONS.play),
  restart: wide(230, 76, 'RESTART', TONES.amber, ICONS.restart),
  pausedWindow: window(300, 250, 'PAUSED', TONES.amber),
  hand: {
    w: 60 * D,
    h: 87 * D,
    draw: () => pointingHand(60 * D, 87 * D, { gloves: ['#fff6e6', '#2e9df2'] }),
  },
  /** The ring around the tool in use. */
  ring: centred(116, 116, (paper, at) =>
    solid(paper, cut(circle(0, 0, 54), circle(0, 0, 47)), {
      at: at(),
      fill: ['#FFF2A6', '#FFC93A'],
      inkWidth: 2,
      edge: 4,
      shadow: 0.2,
    }),
  ),
  check: centred(40, 40, (paper, at) => {
    solid(paper, circle(0, 0, 15), { at: at(), fill: ['#B6F07A', '#4FC03A'], inkWidth: 3, edge: 5 });
    solid(paper, ICONS.check(), { at: at(0, 0, 0.32), fill: '#FFFFFF', inkWidth: 0, edge: 4, shadow: 0 });
  }),
  starOn: { w: 100 * D, h: 100 * D, draw: thingPicture(star, 100 * D, 100 * D) },
  starOff: { w: 100 * D, h: 100 * D, draw: thingPicture((paper, at) => star(paper, at, false), 100 * D, 100 * D) },
  coin: { w: 64 * D, h: 64 * D, draw: thingPicture(coin, 64 * D, 64 * D) },
  barSlot: drawn(250 * D, 30 * D, (paper) => barSlot(paper, [4, 4, 242, 22]), D),
  barFill: drawn(242 * D, 22 * D, (paper) => barFill(paper, [0, 0, 242, 22]), D),
  /** Darkens the screen. It is stretched so far that its soft edges lie outside the screen. */
  shade: centred(100, 100, (paper) => {
    const context = paper.at();
    context.fillStyle = 'rgba(12, 12, 44, 0.62)';
    context.fillRect(0, 0, 100, 100);
  }),
  flash: centred(120, 120, (paper, at) => {
    const context = paper.at(at());
    const light = context.createRadialGradient(0, 0, 4, 0, 0, 58);
    light.addColorStop(0, 'rgba(255,255,255,1)');
    light.addColorStop(0.5, 'rgba(255,244,190,0.8)');
    light.addColorStop(1, 'rgba(255,220,120,0)');
    context.fillStyle = light;
    context.fillRect(-60, -60, 120, 120);
  }),
  clock: { w: 60 * D, h: 60 * D, draw: thingPicture(clock, 60 * D, 60 * D) },
  sparkle: centred(44, 44, (paper, at) => {
    const context = paper.at(at());
    context.fillStyle = '#FFFFFF';
    context.shadowColor = '#BFF4FF';
    context.shadowBlur = 16;
    context.beginPath();
    for (let i = 0; i < 8; i++) {
      const r = i % 2 ? 4 : 19;
      context.lineTo(r * Math.sin((i * Math.PI) / 4), -r * Math.cos((i * Math.PI) / 4));
    }
    context.fill();
  }),
};

/** A caption on a dark ribbon. */
export const caption = (text: string, w = 330) =>
  centred(w, 58, (paper, at) => {
    solid(paper, roundRect(-w / 2 + 8, -22, w - 16, 42, 21), {
      at: at(),
      fill: ['#3A4088', '#262B66'],
      inkWidth: 4,
      depth: 3,
      edge: 8,
      shadow: 0.3,
    });
    labelOnDark(paper, text, w / 2, 28, { size: 25 });
  });
