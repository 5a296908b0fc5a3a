import { MATCH_TIME } from './globals.ts';
import { kindOf } from './levels.ts';
import type { Match } from './match.ts';
import { head } from './monster.ts';
import { WIDTH } from './pitch.ts';

/** Share of the groups that appear in front of the goal. The other groups appear at the sides. */
const BEFORE_GOAL = 0.3;
const APART = 30;

/** Lets new monsters arrive, more and more often: at the end twice as often as at the beginning. */
export function bringMonsters(match: Match, seconds: number): void {
  const { level, monsters, globals } = match;
  match.nextMonster -= seconds;
  if (match.nextMonster > 0) return;
  const there = monsters.filter(({ enemyState }) => enemyState !== 'fading').length;
  if (there + level.together > level.most) return;
  match.nextMonster = level.every * (0.5 + (0.5 * globals.timeLeft) / MATCH_TIME);
  bringGroup(match);
}

/**
 * Monsters that arrive together form a row, close enough to knock each other over. At the sides they appear at
 * different heights, so that the player has to aim: kicks straight ahead don't stop them.
 */
function bringGroup(match: Match): void {
  const { level, random, monsters } = match;
  const { kinds, together, pincer, flank, speed } = level;
  const isBeforeGoal = !pincer && random() < BEFORE_GOAL;
  const firstFromLeft = random() < 0.5;
  const row = APART * (together - 1);
  const far = isBeforeGoal ? 125 + row + random() * Math.max(0, 190 - row) : random() * 60;
  const down = isBeforeGoal ? 168 : 178 + random() * flank;
  const pace = speed * (0.85 + 0.3 * random());
  for (let i = 0; i < together; i++) {
    const fromLeft = pincer && i % 2 ? !firstFromLeft : firstFromLeft;
    const enemyKind = kinds[Math.floor(random() * 3)]!;
    const { speed: own, health } = kindOf(enemyKind);
    const x = far - (pincer ? Math.floor(i / 2) : i) * APART;
    const monster = {
      enemyNumber: match.arrived++,
      enemyKind,
      enemyState: 'entering' as const,
      x: fromLeft ? x : WIDTH - x,
      y: down + (i % 2) * 14,
      height: 0,
      vx: 0,
      vy: 0,
      walkSpeed: own * pace,
      health,
      maxHealth: health,
      time: 0,
      lies: 0,
      force: 0,
    };
    head(monster, fromLeft ? Math.PI / 4 : (3 * Math.PI) / 4, monster.walkSpeed);
    monsters.push(monster);
  }
}
