import type { HowToPlay } from '../../../kits/event-sheet/cups/parts/how-to-play.ts';
import { isHandheld } from '../../../platform/device.ts';
import type { Creatures } from '../creatures.ts';
import { BEST } from '../rules/throw.ts';
import { Puppet, standing } from './puppet.ts';

const GOLD = 0xffd23c;
const FOOT = 296;
const ROUND = 2.6;
/** The number of Croc, a team that every player has from the start. */
const ACTOR = 16;
const RISE = 0.36;
const HEIGHT = 46;

const LESSONS = [
  ['JUMP, THEN THROW', 'LET GO AT THE TOP:\nTHE BALL SHINES'],
  ['AT THE BASKET', 'ANY THROW OUT OF\nA JUMP IS A SLAM'],
  ['WITHOUT THE BALL', 'JUMP TO BLOCK,\nTHROW BUTTON TO GRAB'],
] as const;

const WORTH = 'A BASKET GIVES 2 POINTS, FROM YOUR OWN HALF 3';
const KEYS = 'KEYS: ARROWS TO MOVE AND JUMP, SPACE TO THROW\nMOUSE: HOLD TO JUMP, LET GO TO THROW';

/** Explains the game, with a throw in slow motion. */
export const howToPlay =
  (creatures: () => Creatures): HowToPlay =>
  (screen, layer) => {
    creatures().load(ACTOR);
    screen.write(layer, 'titletext', 400, 62, 'HOW TO PLAY', { scale: 0.62 });
    LESSONS.forEach(([title, text], i) => {
      const y = 110 + 70 * i;
      screen.write(layer, 'bigtext', 360, y, title, { align: 'left', scale: 0.74, tint: GOLD, most: 300 });
      screen.write(layer, 'bigtext', 360, y + 32, text, { align: 'left', scale: 0.62, leading: -22, most: 310 });
    });
    screen.write(layer, 'bigtext', 400, 325, WORTH, { scale: 0.66, tint: GOLD, most: 570 });
    if (!isHandheld()) screen.write(layer, 'bigtext', 400, 354, KEYS, { scale: 0.56, leading: -22, most: 570 });
    screen.write(layer, 'bigtext', 400, 389, 'CLICK ANYWHERE OUTSIDE THIS PANEL TO CLOSE IT', { scale: 0.5 });

    layer.picture('monstershadow', 220, FOOT + 2, 110, 20);
    const shine = layer.picture('shine', 0, 0, 90, 90, { additive: true });
    const puppet = new Puppet(layer, ACTOR, false, 0.86);
    const ball = layer.picture('basketball', 0, 0, 34, 34);
    const pose = standing();
    let time = 0;
    const show = () => {
      // The jump takes twice as long as in a match.
      const air = Math.min(2 * RISE, Math.max(0, (time - 0.5) / 2));
      const up = HEIGHT * (1 - (air / RISE - 1) ** 2);
      const isUp = air > 0 && air < 2 * RISE;
      const flown = Math.max(0, time - 0.5 - 2 * BEST);
      pose.nearArm = 60;
      pose.farArm = isUp ? 152 : 60;
      pose.nearKnee = isUp;
      puppet.show(210, FOOT - up, 1, pose);
      const from = { x: isUp ? 246 : 236, y: isUp ? FOOT - up - 108 : FOOT - 66 };
      ball.x = flown > 0 ? 246 + 150 * flown : from.x;
      ball.y = flown > 0 ? FOOT - HEIGHT - 108 - 70 * flown + 200 * flown ** 2 : from.y;
      ball.opacity = Math.max(0, 100 - 190 * flown);
      shine.place(ball.x, ball.y);
      shine.opacity = isUp && flown === 0 ? Math.max(0, 100 * (1 - Math.abs(air - BEST) / 0.12)) : 0;
    };
    show();
    return (seconds) => {
      time = (time + seconds) % ROUND;
      show();
    };
  };
