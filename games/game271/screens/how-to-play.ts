import type { HowToPlay } from '../../../kits/event-sheet/cups/parts/how-to-play.ts';

/** Positions of the two demonstrations, and the size of the goal in them. */
const LEFT = 251;
const RIGHT = 549;
const TOP = 238;
const GOAL = { y: TOP - 40, width: 250, height: 96, line: TOP - 2 };
const GOLD = 0xffd23c;
/** Seconds of a demonstration. */
const ROUND = 4;

const ease = (t: number) => Math.min(1, Math.max(0, t));

/** Shows both halves of a match side by side: hold and release for a shot, and tap where the keeper should dive. */
export const howToPlay: HowToPlay = (screen, layer, panel) => {
  screen.write(layer, 'titletext', 400, 64, 'HOW TO PLAY', { scale: 0.62 });
  screen.write(layer, 'bigtext', 400, 100, 'CLICK / TAP TO CONTROL', { scale: 0.6 });
  for (const [x, title, text] of [
    [LEFT, 'SHOOTING', 'HOLD TO AIM HIGHER,\nLET GO TO SHOOT'],
    [RIGHT, 'GOALKEEPING', 'TAP WHERE THE BALL GOES\nWHEN THE SHOOTER KICKS'],
  ] as const) {
    layer.picture('lawn', x, TOP, 282, 185);
    layer.picture('goalnet', x, GOAL.y, GOAL.width, GOAL.height);
    layer.picture('goalframe', x, GOAL.y, GOAL.width, GOAL.height);
    screen.write(layer, 'bigtext', x, 127, title, { scale: 0.72, tint: GOLD });
    screen.write(layer, 'bigtext', x, 355, text, { scale: 0.62, leading: -20, most: 286 });
  }
  screen.write(layer, 'bigtext', 400, 387, 'CLICK ANYWHERE TO CLOSE THIS PANEL', { scale: 0.5 });
  panel.closesByTap();

  const ballAt = (x: number) => layer.picture('ball', x, TOP + 66, 26, 26);
  const shot = ballAt(LEFT);
  const kick = ballAt(RIGHT);
  const aim = layer.picture('target', LEFT, GOAL.line, 40, 40);
  const seen = layer.picture('target', RIGHT - 70, TOP - 50, 40, 40);
  const keeper = [
    layer.picture('goalkeepernoshirt', RIGHT, TOP - 28, 118, 108, { originY: 112 / 210 }),
    layer.picture('goalkeepershirt', RIGHT, TOP - 28, 118, 108, { originY: 112 / 210, tint: 0xff8a2a }),
  ];
  const hands = [LEFT + 96, RIGHT - 58].map((x) => layer.picture('hand', x, TOP + 52, 44, 64));
  const press = (hand: (typeof hands)[number], isDown: boolean) => {
    hand.zoom = isDown ? 0.86 : 1;
  };
  let time = 0;
  return (seconds) => {
    time = (time + seconds) % ROUND;
    // The aim moves sideways, rises while the finger is down, and stops when the finger is lifted.
    const held = ease((time - 1) / 1.1);
    const sweep = Math.min(time, 2.1);
    aim.x = LEFT + 96 * Math.sin(sweep * 1.9);
    aim.y = GOAL.line - 58 * held;
    press(hands[0]!, time > 1 && time < 2.1);
    const flown = ease((time - 2.3) / 0.5);
    shot.x = LEFT + (aim.x - LEFT) * flown;
    shot.y = TOP + 66 + (aim.y - TOP - 66) * flown;
    shot.width = shot.height = 26 - 12 * flown;
    aim.opacity = time < 2.8 ? 100 : 0;
    // The ball's aim appears, a finger taps it, and the keeper dives there.
    seen.opacity = time > 0.9 && time < 2.4 ? 100 : 0;
    const hand = hands[1]!;
    const goes = ease((time - 1) / 0.5);
    hand.x = RIGHT - 10 - 46 * goes;
    hand.y = TOP + 70 - 78 * goes;
    press(hand, time > 1.5 && time < 1.8);
    const dives = ease((time - 1.8) / 0.45);
    const comes = ease((time - 1.75) / 0.5);
    for (const part of keeper) {
      part.animation = dives > 0 ? 'HighParade' : 'Idle';
      part.frame = dives > 0 ? 3 + 6 * dives : (time * 8) % 10;
      part.x = RIGHT - 44 * dives;
      part.y = TOP - 28 - 14 * dives;
    }
    kick.x = RIGHT - 70 * comes;
    kick.y = TOP + 66 - 116 * comes;
    kick.width = kick.height = 26 - 12 * comes;
  };
};
