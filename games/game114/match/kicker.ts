import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import { RUN } from '../pitch.ts';
import type { Play } from './play.ts';

/** Seconds for which the flash at the kick is visible. During this time a tap on the marker is a perfect save. */
const KICK = 0.15;
/** Seconds of the run-up: `least`, and a random part of `more`, so that players can't just count. */
const RUNS = { least: 0.6, more: 0.25 };

/** The striker's run-up and kick. */
export function kicker(play: Play): () => void {
  const { world, screen, striker, strikerMove, players } = play;
  const { globals, sound } = world;

  const burst = () => {
    const { x, y } = play.ballImage;
    const flash = players.picture('kickBurst', x, y, 70, 70, { picture: 'pat' });
    play.kickBurst = flash;
    players.below(flash, striker);
    screen.wait(KICK, () => {
      flash.remove();
      if (play.kickBurst === flash) play.kickBurst = undefined;
      for (const marker of play.targetMarkers) marker.remove();
      play.targetMarkers = [];
    });
  };
  striker.heard = (event) => {
    if (event !== 'kicktheball') return;
    globals.state = 1;
    if (play.kickBurst) return;
    sound.play('ball', { tag: 'sound' });
    burst();
  };
  strikerMove.arrived = () => {
    striker.player.speed = 3;
    striker.player.play('kick');
  };

  return () => {
    if (!screen.once.now('run-up', globals.touch === 3)) return;
    const { penalty } = globals;
    screen.wait(0.5, () => {
      if (globals.penalty !== penalty) return;
      sound.play('ref', { tag: 'sound' });
      const [x, y] = RUN.to;
      const seconds = RUNS.least + RUNS.more * world.random();
      strikerMove.go(x, y, distance(striker, { x, y }) / seconds);
      striker.player.play('run');
      striker.player.speed = 1.5;
    });
  };
}
