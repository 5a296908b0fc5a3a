import type { ClipSource, PictureSource } from '../../../kits/first-studio/levels/compiler/index.ts';

type Clips = Record<string, ClipSource | string>;

// Some pictures have more or fewer pixels per unit than the others. These scales compensate for that.
const FACE = 2 / 3;
const LIGHT = 2 / 0.75;

const PLAYERS = ['playerYou', 'player1', 'player2', 'robot1', 'robot2', 'robot3'];
const TURNS = ['yourTurn', 'player1Turn', 'player2Turn', 'robotTurn', 'robotTurn', 'robotTurn'];

const face = (image: string, x = 0, y = 0, size = 1): PictureSource => ({ image, x, y, scale: FACE * size });

const MARKS = ['cellStrike', 'cellSpare', 'cellMiss'];
const text = (name: string, size: number, marks: readonly string[] = []): ClipSource => ({
  frames: [...[...'0123456789'].map((digit) => name + digit), ...marks].map((image) => ({ image, scale: size })),
  fromCorner: true,
});

/** The winner's face with words below. The cup is a separate clip beside it. */
const winner = (image: string, words: string): PictureSource[] => [
  face(image, -112, -46, 1.85),
  { image: words, y: 118 },
];

const FRAMES = 48;
const turn = (i: number) => (2 * Math.PI * i) / FRAMES;

/**
 * The picture shows a hand that reaches down from above. It is turned to reach up from below, like a hand on a phone,
 * so that it doesn't hide the lane.
 */
const HAND = { image: 'swipe', angle: 150 };
const MOUSE = { image: 'mouse' };

/** A hand or a mouse moves from side to side. The arrow in its direction lights up. */
const aside = (pointer: PictureSource) =>
  Array.from({ length: FRAMES }, (_, i): PictureSource[] => {
    const way = Math.sin(turn(i));
    const seen = (side: number) => Math.max(0.25, way * side);
    return [
      { image: 'arrowLeft', x: -112, alpha: seen(-1) },
      { image: 'arrowRight', x: 112, alpha: seen(1) },
      { ...pointer, x: 46 * way, y: 16 },
    ];
  });

/**
 * A hand or a mouse moves back, then flicks ahead and fades out. `x` and `y`: from the ball to the middle of the
 * picture.
 */
const ahead = (pointer: PictureSource, x: number, y: number) =>
  Array.from({ length: FRAMES }, (_, i): PictureSource[] => {
    const share = i / FRAMES;
    const back = Math.min(1, share / 0.45);
    const flick = Math.min(1, Math.max(0, (share - 0.45) / 0.2));
    const gone = Math.max(0, (share - 0.65) / 0.35);
    const way = 40 * Math.sin((back * Math.PI) / 2) - 190 * flick * flick;
    return [
      { image: 'arrowUp', x: 84, y: -40 - 26 * flick, alpha: Math.max(0.25, flick - gone) },
      { ...pointer, x, y: y + way, alpha: Math.max(0, 1 - gone * 2.4) },
    ];
  });

export const CLIPS: Clips = {
  ...Object.fromEntries(
    ['title', 'play', 'twoPlayers', 'solo', 'start', 'resume', 'restart', 'home', 'pause', 'back', 'night'].map(
      (name) => [name, name],
    ),
  ),
  ...Object.fromEntries(['boardVersus', 'boardLength', 'boardPause', 'tableLight'].map((name) => [name, name])),
  ...Object.fromEntries(
    ['table5_1', 'table5_2', 'table10_1', 'table10_2', 'frameLight5', 'frameLight5Last'].map((name) => [name, name]),
  ),
  frameLight10: 'frameLight10',
  frameLight10Last: 'frameLight10Last',
  sound: { frames: ['soundOn', 'soundOff'] },
  ...Object.fromEntries(
    ['easy', 'medium', 'hard', 'frames10', 'frames5'].map((name) => [name, { frames: [name, `${name}On`] }]),
  ),

  // Two frames for each player: waiting, and having the turn.
  players: { frames: PLAYERS.flatMap((image) => [face(image), [face('turnLight'), face(image)]]) },
  turns: {
    frames: PLAYERS.flatMap((image, i) => {
      const shown = [
        { image: 'glow', scale: LIGHT * 1.3, y: -30 },
        face(image, 0, -40, 1.7),
        { image: TURNS[i]!, y: 96 },
      ];
      return [shown, shown];
    }),
  },
  results: { frames: [...[...'0123456789'].map((digit) => `sign${digit}`), 'spare', 'strike'] },
  swipe: {
    frames: [...aside(HAND), ...aside(MOUSE), ...ahead(HAND, 8, 26), ...ahead(MOUSE, 0, 30)],
    labels: {
      tutorSwipe1: [0, FRAMES - 1, 'loop'],
      tutorSwipe2: [FRAMES, 2 * FRAMES - 1, 'loop'],
      tutorThrow1: [2 * FRAMES, 3 * FRAMES - 1, 'loop'],
      tutorThrow2: [3 * FRAMES, 4 * FRAMES - 1, 'loop'],
    },
  },

  total5: text('cell', 1),
  total10: text('cell', 0.8),
  ball5: text('cell', 0.76, MARKS),
  ball10: text('cell', 0.72, MARKS),
  gold: text('gold', 1),
  pale: text('pale', 1),
  final: text('gold', 1.9),

  rays: { frames: [{ image: 'rays', scale: LIGHT }] },
  glow: { frames: [{ image: 'glow', scale: LIGHT }] },
  /** After a draw: the lights behind the two players, and the words. */
  drawLights: { frames: [[-100, 100].map((x) => ({ image: 'glow', x, scale: LIGHT }))] },
  drawSign: 'draw',
  /** The cup beside the winner, or small between the two players of a draw. */
  cup: { frames: ['cup', { image: 'cup', x: -93, y: -72, scale: 0.5 }] },
  winner: {
    frames: [
      winner('playerYou', 'wellDone'),
      winner('player1', 'player1Wins'),
      winner('player2', 'player2Wins'),
      ...[1, 2, 3].map((strength) => winner(`robot${strength}`, 'robotWins')),
      // A player without an opponent sees the score below.
      [face('playerYou', 0, -60, 1.6), { image: 'wellDone', y: 76 }],
    ],
    labels: {
      ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((number) => [`win${number}`, [number - 1, number - 1, 'stop']])),
      draw: [0, 0, 'stop'],
      alone: [6, 6, 'stop'],
    },
  },
  drawn: {
    frames: PLAYERS.map((image) => face(image, 0, 0, 1.4)),
    labels: Object.fromEntries([1, 2, 3, 4, 5, 6].map((number) => [`win${number}`, [number - 1, number - 1, 'stop']])),
  },
};
