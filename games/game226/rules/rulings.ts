import type { BallRecord, ContactKind, Group, TargetType } from './ball.ts';

/** Scripts of the page read these texts, so even their leading spaces must stay. */
export type FoulMessage =
  | ''
  | 'missed the balls'
  | 'struck the wrong ball first'
  | 'potted the cue ball'
  | ' failed to make 2 balls hit the cushions on the break'
  | ' failed to make a ball hit a cushion after the first contact with the cue ball';

/**
 * What the notice of a foul shows: the ball that was hit, the balls that should have been hit, another foul, a failed
 * break.
 */
export interface FoulDisplays {
  foulDisplay1: 'NONE' | 'MISS' | '8 BALL' | Group;
  foulDisplay2: 'NONE' | TargetType;
  foulDisplay3: 'NONE' | 'CUSHION' | 'POTTED8BALL' | 'POTTEDCUEBALL';
  foulDisplay4: 'NONE' | 'CUSHIONONBREAK';
}
export const NO_DISPLAYS: Readonly<FoulDisplays> = {
  foulDisplay1: 'NONE',
  foulDisplay2: 'NONE',
  foulDisplay3: 'NONE',
  foulDisplay4: 'NONE',
};

/** A shot after all balls have stopped. The balls still have the records of their contacts. */
interface Shot {
  balls: readonly BallRecord[];
  /** The balls that the player had to play. */
  target: TargetType;
  isBreak: boolean;
  /** Whether the cue ball has dropped. */
  scratched: boolean;
}

export interface Verdict extends FoulDisplays {
  fouled: boolean;
  foulMessage: FoulMessage;
  ballsPotted: number;
  /** The group of the potted balls. Empty if they belong to both groups, or if there are none. */
  typesPotted: '' | Group;
  ballsPottedSameType: boolean;
  /** Whether the player may play again. */
  turnExtended: boolean;
  /** What a potted 8-ball means for the player. Null if it wasn't potted. */
  ends: 'won' | 'lost' | null;
  /** Value of the shot for the computer, which compares many shots. */
  rating: number;
}

const OWN_POT = 0.1;
const WIN = 1;
const LOSS = -1.5;
const FOUL = -1;

const groupOf = ({ id }: BallRecord): Group => (id > 8 ? 'STRIPES' : 'SOLIDS');
const nameOf = (ball: BallRecord) => (ball.id === 8 ? '8 BALL' : groupOf(ball));
const touchesCushion = ({ type }: { type: ContactKind }) => type === 'line' || type === 'vertex';

/** Judges a shot by the contacts of its balls. */
export function judge({ balls, target, isBreak, scratched }: Shot): Verdict {
  const verdict: Verdict = {
    ...NO_DISPLAYS,
    fouled: false,
    foulMessage: '',
    ballsPotted: 0,
    typesPotted: '',
    ballsPottedSameType: true,
    turnExtended: false,
    ends: null,
    rating: 0,
  };
  // If there are several fouls, the last one sets the message.
  const foul = (foulMessage: FoulMessage, displays: Partial<FoulDisplays>) =>
    Object.assign(verdict, { fouled: true, foulMessage, ...displays });

  const cueBall = balls[0]!;
  const first = cueBall.contactArray.find(({ type }) => type === 'ball')?.target;
  if (!first) foul('missed the balls', { foulDisplay1: 'MISS', foulDisplay2: target });
  else if (!mayHitFirst(first, target))
    foul('struck the wrong ball first', { foulDisplay1: nameOf(first), foulDisplay2: target });
  if (scratched) foul('potted the cue ball', { foulDisplay3: 'POTTEDCUEBALL' });
  judgePots(balls, target, verdict);
  if (!verdict.ballsPotted && !verdict.fouled) {
    const touched = balls.filter((ball) => ball.active && reachedCushion(ball)).length;
    if (isBreak && touched - (reachedCushion(cueBall) ? 1 : 0) < 2)
      foul(' failed to make 2 balls hit the cushions on the break', { foulDisplay4: 'CUSHIONONBREAK' });
    else if (!isBreak && !touched)
      foul(' failed to make a ball hit a cushion after the first contact with the cue ball', {
        foulDisplay3: 'CUSHION',
      });
  }
  if (verdict.fouled) verdict.rating = FOUL;
  return verdict;
}

const mayHitFirst = (ball: BallRecord, target: TargetType) =>
  target === 'ANY' ? ball.id !== 8 : nameOf(ball) === target;

/** Whether a ball has touched a cushion. For the cue ball, this counts only after it has hit another ball. */
function reachedCushion({ id, contactArray }: BallRecord): boolean {
  const from = id === 0 ? contactArray.findIndex(({ type }) => type === 'ball') : 0;
  return from >= 0 && contactArray.slice(from).some(touchesCushion);
}

function judgePots(balls: readonly BallRecord[], target: TargetType, verdict: Verdict): void {
  let firstType: Group | null = null;
  for (const ball of balls.slice(1)) {
    if (!ball.contactArray.some(({ type }) => type === 'pocket')) continue;
    verdict.ballsPotted++;
    if (ball.id === 8) {
      const won = target === '8 BALL' && !verdict.fouled;
      verdict.ends = won ? 'won' : 'lost';
      verdict.rating = won ? WIN : LOSS;
      if (!won) verdict.foulDisplay3 = 'POTTED8BALL';
    } else if (!verdict.fouled) {
      const type = groupOf(ball);
      if (verdict.ballsPotted === 1) {
        firstType = type;
        verdict.typesPotted = type;
      } else if (type !== firstType) {
        verdict.ballsPottedSameType = false;
        verdict.typesPotted = '';
      }
      if (target === 'ANY' || target === type) {
        verdict.turnExtended = true;
        verdict.rating += OWN_POT;
      }
    }
  }
  if (!verdict.ballsPotted) verdict.ballsPottedSameType = false;
}
