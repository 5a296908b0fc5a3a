import { quad } from '../../../platform/ease.ts';
import { MOUTH, SPOT } from '../pitch.ts';
import { missOf } from '../rules/aim.ts';
import type { Play } from './play.ts';

export type Outcome = 'goal' | 'saved' | 'perfect' | 'wide' | 'over' | 'frame';

const START = SPOT.y - 12;
/** Height of the ball's arc above a straight line, in game units. */
const ARC = 34;
const SPIN = 720;
/** Seconds from the tap until the keeper's hands have reached their place. */
const STRETCH = 1 / 6;
/** How far the hands reach to either side of the tap, and how far beyond the edge of the tapped zone, in game units. */
export const REACH = 24;
const EDGE = 8;
/** Seconds until a ball that has missed the goal is out of sight. */
const BEYOND = 0.35;
/** Seconds until a keeper who has jumped for the ball is back on the ground. */
const FALLS = 0.35;

/** Moves the ball to its aim. Then it calls `landed` with the result of the shot. */
export function flight(play: Play, landed: (outcome: Outcome) => void): (seconds: number) => void {
  const { globals } = play.world;
  const { ball } = play;
  return (seconds) => {
    const { shotPoint } = play;
    if (globals.state !== 1 || !shotPoint || play.hasLanded) return;
    play.spin = SPIN;
    const part = Math.min(1, ball.flightProgress + seconds / Math.max(0.05, globals.leaptime));
    ball.flightProgress = part;
    ball.x = SPOT.x + (shotPoint.x - SPOT.x) * part;
    ball.y = START + (shotPoint.y - START) * part - ARC * Math.sin(Math.PI * part);
    trail(play);
    if (part < 1) return;
    play.hasLanded = true;
    landed(play.isOurs ? ourOutcome(play) : theirOutcome(play));
  };
}

/** Adds a streak of light behind the ball. */
function trail({ players, ballImage, screen }: Play): void {
  const { x, y, width } = ballImage;
  const streak = players.picture('trail', x, y, width * 1.3, width * 1.3, {
    picture: 'gold',
    opacity: 34,
    additive: true,
  });
  players.below(streak, ballImage);
  screen.time.to(streak, { opacity: 0, width: width * 0.3, height: width * 0.3 }, 0.22, {
    done: () => streak.remove(),
  });
}

function ourOutcome({ world, shotPoint }: Play): Outcome {
  const { save, jump } = world.globals;
  return missOf(shotPoint!) ?? (save === 1 && jump >= 0 ? 'saved' : 'goal');
}

function theirOutcome(play: Play): Outcome {
  const { save, jump } = play.world.globals;
  if (save === 1 && jump >= 0) return 'perfect';
  return reaches(play) && play.dive!.since >= STRETCH ? 'saved' : 'goal';
}

/** Whether the keeper's hands will be where the ball arrives. */
export function reaches({ world, shotPoint, dive }: Play): boolean {
  const { save, jump } = world.globals;
  if (save === 1) return jump >= 0;
  if (save !== 0 || !shotPoint || !dive) return false;
  // After an early dive to a side, the keeper lies on the grass when the ball arrives. In the middle he still stands.
  if (dive.isEarly && dive.zone.zoneClass !== 0) return false;
  const { x, y } = shotPoint;
  const [left, top, w, h] = dive.zone.zone.area;
  const isInZone = x >= left - EDGE && x <= left + w + EDGE && y >= top - EDGE && y <= top + h + EDGE;
  return isInZone && Math.abs(dive.at.x - x) <= REACH;
}

/** Moves the ball after a shot that was saved or missed. */
export function deflect(play: Play, outcome: Outcome): void {
  const { ball, ballImage, ballShadow, body, keeper, screen, players, world } = play;
  screen.time.to(keeper, { lift: 0 }, FALLS, { ease: quad.in });
  // If the keeper caught the ball during a dive, it is already hidden, because his own picture shows it in his hands.
  if (!ballImage.visible) return;
  const isCaught = play.dive?.hasWaited || (world.globals.save === 1 && !play.boxCollides);
  if (isCaught && (outcome === 'saved' || outcome === 'perfect')) {
    play.isHeld = true;
    play.spin = 0;
    return;
  }
  if (outcome === 'wide' || outcome === 'over') {
    const x = ball.x + (ball.x - SPOT.x) * 0.25;
    screen.time.to(ball, { x, y: ball.y - (outcome === 'over' ? 34 : 8) }, BEYOND);
    for (const thing of [ballImage, ballShadow]) screen.time.to(thing, { opacity: 0 }, BEYOND);
    return;
  }
  const middle = (MOUTH.left + MOUTH.right) / 2;
  const away = outcome === 'frame' ? Math.sign(middle - ball.x) : Math.sign(ball.x - keeper.x || world.random() - 0.5);
  players.toTop(ballImage);
  body.enabled = true;
  body.velocity = { x: away * (110 + 120 * world.random()), y: -130 };
  play.spin = -SPIN / 2;
}
