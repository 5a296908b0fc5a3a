import type { BallRecord, TargetType } from './ball.ts';
import type { Verdict } from './rulings.ts';

export type Player = 'p1' | 'p2';
export const otherPlayer = (player: Player): Player => (player === 'p1' ? 'p2' : 'p1');

/** Whether a shot decides the players' groups: it is a clean shot after the break that pots balls of one group only. */
export const givesGroups = (
  target: TargetType,
  isBreak: boolean,
  {
    fouled,
    ballsPotted,
    ballsPottedSameType,
    typesPotted,
  }: Pick<Verdict, 'fouled' | 'ballsPotted' | 'ballsPottedSameType' | 'typesPotted'>,
): boolean => target === 'ANY' && !isBreak && !fouled && ballsPotted > 0 && ballsPottedSameType && typesPotted !== '';

/**
 * A player whose group is gone must play the 8-ball. Until the groups are decided, it is enough that one group is gone.
 */
export function targetOnTable(target: TargetType, balls: readonly BallRecord[]): TargetType {
  const left = (type: TargetType) => balls.some((ball) => ball.active && ball.targetType === type);
  const cleared = (group: 'SOLIDS' | 'STRIPES') => (target === group || target === 'ANY') && !left(group);
  return cleared('STRIPES') || cleared('SOLIDS') ? '8 BALL' : target;
}
