import { monsterPoints } from './levels.ts';
import type { Match } from './match.ts';
import { enter, head, IN_THE_AIR, launch, type Monster, touches } from './monster.ts';
import { BODY, PLAYER, perspective, SHADOW, seenBall } from './pitch.ts';
import { points_holder } from './score.ts';
import { type Ball, endShot } from './shot.ts';

/** A monster that is hit by a full shot knocks over this many others, but these don't knock over any more monsters. */
const PLOUGH = 2;
const CRASH_DAMAGE = 30;
/** Seconds that a monster on the ground needs to stand up. */
const GETS_UP = 0.5;

/** Lets the monsters whose turn it is decide what to do. All others continue what they are doing. */
export function enemyMovement(match: Match): void {
  const { shift, shiftLimit } = match.globals;
  const turns = Math.max(1, Math.floor(shiftLimit) || 1);
  for (const monster of match.monsters) if (monster.enemyNumber % turns === shift % turns) decide(match, monster);
}

function decide(match: Match, monster: Monster): void {
  if (monster.enemyState === 'fading') return;
  if (match.ball && match.globals.ballStatus === 2 && isHit(monster, match.ball)) takeBall(match, monster, match.ball);
  if (monster.health <= 0 && monster.enemyState !== 'knockout_fly') {
    finish(match, monster);
    return;
  }
  const { time } = monster;
  switch (monster.enemyState) {
    case 'entering':
      if (monster.x > 120 && monster.x < 320) enter(monster, 'on_the_pitch');
      break;
    case 'on_the_pitch':
      walk(match, monster);
      break;
    case 'knockout_fly':
      knockOn(match, monster);
      if (time >= IN_THE_AIR) land(match, monster);
      break;
    case 'laying':
      if (time >= monster.lies) enter(monster, 'getting_up');
      break;
    case 'getting_up':
      if (time >= GETS_UP) enter(monster, 'got_up');
      break;
    case 'got_up':
      enter(monster, 'on_the_pitch');
  }
}

/** Sends a monster straight to the player. It has half its speed while it climbs over another one on the ground. */
function walk(match: Match, monster: Monster): void {
  const { monsters, globals } = match;
  const isDown = ({ enemyState }: Monster) => enemyState === 'laying' || enemyState === 'getting_up';
  const isHeldUp = monsters.some((other) => isDown(other) && touches(monster, other));
  const way = Math.atan2(PLAYER.y - monster.y, PLAYER.x - monster.x);
  head(monster, way, monster.walkSpeed * (isHeldUp ? 0.5 : 1));
  const size = perspective(monster.y);
  const isBeside = monster.x + SHADOW.half * size < PLAYER.left || monster.x - SHADOW.half * size > PLAYER.right;
  if (isBeside || monster.y + SHADOW.deep * size < PLAYER.top) return;
  enter(monster, 'fight');
  globals.actionState = 20;
  globals.playerDead = 'yes';
}

/** Whether the ball hits a monster, as the player sees them on the screen. */
function isHit(monster: Monster, ball: Ball): boolean {
  if (monster.health <= 0) return false;
  const { x, y, radius } = seenBall(ball);
  const size = perspective(monster.y);
  const feet = monster.y - monster.height;
  const r = 0.7 * radius;
  return Math.abs(monster.x - x) < BODY.half * size + r && y - r < feet && y + r > feet - BODY.tall * size;
}

function takeBall(match: Match, monster: Monster, ball: Ball): void {
  const { lastShotStrength, ballDamageMax, yLimitEnemyFlight } = match.globals;
  endShot(match);
  monster.health = Math.max(0, monster.health - Math.round((ballDamageMax * lastShotStrength) / 100));
  const { x, y } = seenBall(ball);
  const isKnockout = lastShotStrength >= 100 && monster.y > yLimitEnemyFlight;
  if (isKnockout) launch(monster, Math.atan2(-Math.abs(ball.vy), ball.vx), PLOUGH);
  match.tell({ what: isKnockout ? 'knockout' : 'hurt', x, y, monster });
}

/** A monster that is hit by a flying one flies too, so a full shot into a crowd knocks over several. */
function knockOn(match: Match, flying: Monster): void {
  for (const other of match.monsters) {
    if (flying.force <= 0) return;
    if (other.enemyState !== 'on_the_pitch' || !touches(flying, other)) continue;
    flying.force--;
    other.health = Math.max(0, other.health - CRASH_DAMAGE);
    launch(other, -Math.PI * (0.25 + 0.5 * match.random()), 0);
    match.tell({ what: 'crash', x: other.x, y: other.y, monster: other });
  }
}

function land(match: Match, monster: Monster): void {
  monster.height = 0;
  monster.lies = 4 + 0.5 * match.random();
  enter(monster, 'laying');
  match.tell({ what: 'landed', x: monster.x, y: monster.y });
}

function finish(match: Match, monster: Monster): void {
  const { x, y } = monster;
  enter(monster, 'fading');
  match.tell({ what: 'finished', x, y, monster });
  points_holder(match, monsterPoints(match.globals.levelToPlay), x, y);
}
