import { say } from '../../../kits/event-sheet/cups/cup.ts';
import type { HowToPlay } from '../../../kits/event-sheet/cups/parts/how-to-play.ts';
import { BALL_SIZE, ballAt } from '../rules/ball-way.ts';
import { between, type Point } from '../rules/goal.ts';
import { ROW } from '../rules/keeper-match.ts';
import type { Shot } from '../rules/shot.ts';
import { GRIP } from './match/hands.ts';

interface Lesson {
  text: string;
  /** Where the ball goes, and where the gloves are when it arrives. */
  ball: Point;
  gloves: Point;
  hasTarget?: boolean;
  /** Gloves on the board, before and after the shot. */
  row: readonly [before: number, after: number];
}

const LESSONS: readonly Lesson[] = [
  {
    text: 'TAP ON THE SCREEN TO MOVE GLOVES, OR PRESS AND DRAG THEM AROUND.',
    ball: { x: 190, y: 250 },
    gloves: { x: 205, y: 255 },
    row: [0, 1],
  },
  {
    text: "TO HELP, THERE IS A 'TARGET'. IT SHOWS WHERE THE BALL GOES TO. YOU CAN TURN OFF THIS OPTION.",
    ball: { x: 610, y: 230 },
    gloves: { x: 600, y: 240 },
    hasTarget: true,
    row: [0, 1],
  },
  {
    text: "FOR EVERY SAVE, YOU'LL GET ONE GLOVE ON THE SCOREBOARD.",
    ball: { x: 250, y: 320 },
    gloves: { x: 280, y: 310 },
    hasTarget: true,
    row: [1, 2],
  },
  {
    text: 'CATCH THE BALL TO GET 2 GLOVES AT ONCE.',
    ball: { x: 540, y: 270 },
    gloves: { x: 540, y: 270 },
    hasTarget: true,
    row: [0, 2],
  },
  {
    text: 'COLLECT 3 GLOVES IN A ROW TO SCORE A GOAL.',
    ball: { x: 300, y: 220 },
    gloves: { x: 315, y: 225 },
    hasTarget: true,
    row: [2, 3],
  },
  {
    text: 'IF OPPONENT SCORES, YOU LOSE YOUR COLLECTED GLOVES :(',
    ball: { x: 660, y: 230 },
    gloves: { x: 440, y: 290 },
    hasTarget: true,
    row: [2, 0],
  },
];

/** The area of the match that the lessons show, and its scale and position on the page. */
const PART = { left: 2, top: 118, scale: 0.57, x: 172, y: 92 };
const PLACE = { x: PART.x + 400 * PART.scale, y: PART.y + 144 * PART.scale };
const onPage = ({ x, y }: Point): Point => ({
  x: PART.x + (x - PART.left) * PART.scale,
  y: PART.y + (y - PART.top) * PART.scale,
});
/** Seconds until the hand moves, until the shot, of the ball's flight, and until the lesson starts again. */
const MOVES = 0.9;
const KICK = 0.7;
const FLIGHT = 0.9;
const ROUND = 3.4;
const HOME: Point = { x: 402, y: 290 };
const share = (time: number, from: number, length: number) => Math.min(1, Math.max(0, (time - from) / length));

/** Six pages, each with a shot that shows what the text says. Arrows or a tap on the picture turn the page. */
export const howToPlay: HowToPlay = (screen, layer) => {
  const { cup } = screen;
  let page = 0;
  let time = 0;
  screen.write(layer, 'titletext', 400, 62, 'HOW TO PLAY', { scale: 0.56 });
  const lessonPicture = layer.picture('lesson', PLACE.x, PLACE.y, 800 * PART.scale, 288 * PART.scale);
  const target = layer.picture('target', 0, 0, 50, 50);
  const ball = layer.picture('ball', 0, 0, 10, 10);
  const gloves = (['left', 'right'] as const).map((animation) =>
    layer.picture('glove', 0, 0, 118 * PART.scale, 118 * PART.scale, { animation }),
  );
  const hand = layer.picture('hand', 0, 0, 44, 64, { originY: 0.05 });
  // The hand comes from below, like the player's own hand.
  hand.flipped = true;
  const plates = Array.from({ length: ROW }, (_, i) => [
    layer.picture('gloveplate', 362 + 38 * i, 273, 35, 32),
    layer.picture('glovesign', 362 + 38 * i, 272, 33, 33, { frame: i % 2 }),
  ]);
  screen.write(layer, 'bigtext', 400, 315, () => lines(say(cup, LESSONS[page]!.text)), {
    scale: 0.76,
    most: 560,
    leading: -18,
  });
  const dots = LESSONS.map((_, i) => layer.picture('dot', 345 + 22 * i, 357, 16, 16));
  screen.write(layer, 'bigtext', 400, 382, 'CLICK ANYWHERE OUTSIDE THIS PANEL TO CLOSE IT', { scale: 0.46 });

  const turn = (by: number) => {
    page = (page + by + LESSONS.length) % LESSONS.length;
    time = 0;
  };
  for (const side of [-1, 1]) {
    const arrow = screen.button(side < 0 ? 301 : 302, [layer, 400 + side * 262, 176], { picture: 'scroll' }, () =>
      turn(side),
    );
    Object.assign(arrow, { width: 42, height: 70, mirrored: side < 0 });
  }
  screen.touches.onTap(lessonPicture, () => turn(1));
  screen.keys.onPress('ArrowRight', () => turn(1));
  screen.keys.onPress('ArrowLeft', () => turn(-1));

  return (seconds) => {
    const lesson = LESSONS[page]!;
    time = (time + seconds) % ROUND;
    dots.forEach((dot, i) => {
      dot.frame = i === page ? 1 : 0;
    });
    const shot: Shot = { kind: 'straight', target: lesson.ball, bow: { x: 0, y: 20 } };
    const way = share(time, KICK, FLIGHT);
    const isOver = way === 1;
    const isCaught = lesson.row[1] - lesson.row[0] === 2;
    const isGoal = lesson.row[1] === 0;
    const went = share(time, MOVES, isCaught ? 0.35 : 0.6);
    const at = { x: between(HOME.x, lesson.gloves.x, went), y: between(HOME.y, lesson.gloves.y, went) };
    const seen = ballAt(shot, way);
    // A saved ball falls, a ball in the goal comes towards the viewer, and a caught ball stays.
    const since = time - KICK - FLIGHT;
    const size = BALL_SIZE * seen.size * PART.scale * (isOver && isGoal ? 1 + 3 * since : 1);
    const falls = isOver && !isCaught && !isGoal ? 300 * since * since : 0;
    Object.assign(ball, onPage({ x: seen.x + (falls ? 60 * since : 0), y: seen.y + falls }), {
      width: size,
      height: size,
    });
    ball.frame = isOver ? ball.frame : (ball.frame + 17 * seconds) % 16;
    ball.opacity = isOver && !isCaught ? Math.max(0, 100 - 170 * since) : 100;
    gloves.forEach((glove, i) => {
      const grip = isOver && isCaught ? GRIP : 0;
      Object.assign(glove, onPage({ x: at.x + (i ? 30 + grip : -30 - grip), y: at.y }));
      glove.frame = grip ? 1 : 0;
    });
    Object.assign(target, onPage(lesson.ball));
    target.visible = !!lesson.hasTarget && way > 0.1 && !isOver;
    Object.assign(hand, onPage({ x: at.x, y: at.y + 20 }));
    hand.visible = page === 0;
    const count = lesson.row[isOver ? 1 : 0];
    plates.forEach(([plate, sign], i) => {
      plate!.frame = count > i && count === ROW ? 1 : 0;
      sign!.visible = count > i;
    });
  };
};

/** Breaks a long text into two lines. */
function lines(text: string): string {
  const middle = text.length / 2;
  const breaks = [...text.matchAll(/ /g)]
    .map(({ index }) => index)
    .sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return text.length < 44 || breaks[0] === undefined
    ? text
    : `${text.slice(0, breaks[0])}\n${text.slice(breaks[0] + 1)}`;
}
