import { publish } from '../../../platform/page-names.ts';
import type { BallTouches } from './BallTouches.ts';
import type { BoxWorld } from './BoxWorld.ts';
import type { Computer } from './Computer.ts';
import type { Figure } from './Figure.ts';
import type { PowerUps } from './PowerUps.ts';
import type { TileWorld } from './TileWorld.ts';

interface Parts {
  box: BoxWorld;
  touches: BallTouches;
  computer: Computer;
  powerUps: PowerUps;
  figures: readonly Figure[];
}

interface PauseHooks {
  qorvela_onPauseRequested?(): void;
  qorvela_onResumeRequested?(): void;
}
const ask = (hook: keyof PauseHooks) => () => (window as PauseHooks)[hook]?.();

/** Lets scripts of the page use the members of all parts of a match as if they were the match's own. */
export function publishMatch(match: TileWorld, { box, touches, computer, powerUps, figures }: Parts): void {
  publish(box, ['World', 'jList'], match);
  publish(touches, ['lastPlayerContact', 'BALL_LANDED', 'POWER_BALL', 'powerAngle'], match);
  publish(touches, ['headerMax', 'headerTimer', 'ballSmokeTimer'], match);
  publish(computer, ['aiKickTimer', 'pointTimer'], match);
  publish(powerUps, ['myPUs', 'PUTimer'], match);
  Object.assign(match, {
    cList: figures.map(({ head }) => head),
    lList: figures.map(({ leg }) => [leg]),
    ballHitSomething: (kind: string, index: string) => touches.ballHitSomething(kind, index),
    spawnPU: () => powerUps.spawnPU(),
    pauseGame: ask('qorvela_onPauseRequested'),
    resumeGame: ask('qorvela_onResumeRequested'),
  });
}
