import { type Feat, pointsFor } from '../rules/score.ts';
import { isDecided, isDecisive, isSuddenDeath, isWon, KICKS, type Series } from '../rules/series.ts';
import { confetti } from '../screens/confetti.ts';
import type { Call } from '../word-sheets.ts';
import { deflect, type Outcome } from './flight.ts';
import type { Hud } from './hud.ts';
import type { Play } from './play.ts';
import type { Stands } from './stands.ts';

/** Seconds from the end of a shot to the next penalty, or to the message with the result of the match. */
const AFTER = 1.7;
/** Speed of time during a shot that can decide the match. */
const SLOW = 0.5;

const CALLS: Record<Outcome, readonly [ours: Call, theirs: Call]> = {
  goal: ['goal', 'conceded'],
  saved: ['denied', 'saved'],
  perfect: ['denied', 'perfect'],
  wide: ['missed', 'missed'],
  over: ['missed', 'missed'],
  frame: ['missed', 'missed'],
};

/** Follows the series of penalties: counts shots and points, lets the spectators react, and starts the next penalty. */
export class Turns {
  isOver = false;
  private readonly series: Series;

  constructor(
    private readonly play: Play,
    private readonly hud: Hud,
    private readonly stands: Stands,
    private readonly ended: () => void,
  ) {
    this.series = play.world.run.series;
  }

  /** If the player left the match after its deciding shot, the match ends at once. */
  begin(): void {
    if (isDecided(this.series)) this.end(isWon(this.series));
  }

  /** Makes the crowd quieter before a shot, and lets cameras flash at the kick. */
  step(): void {
    const { play, stands } = this;
    const { world, screen } = play;
    const { globals, sound } = world;
    if (screen.once.now('kicked', globals.state === 1)) {
      stands.flashes(12, 0.5);
      if (play.isOurs && isDecisive(this.series)) screen.timeScale = SLOW;
    }
    if (screen.once.now('breath', globals.touch === 3 && !play.hasLanded)) sound.setVolume('crowd', -9);
  }

  /** A player who leaves during a shot loses it. Otherwise a bad aim could be taken back. */
  forfeit(): void {
    const { hasLanded, isOurs, world } = this.play;
    if (this.isOver || hasLanded || world.globals.touch !== 3) return;
    (isOurs ? this.series.ours : this.series.theirs).push(!isOurs);
    world.run.keep();
  }

  landed(outcome: Outcome): void {
    const { play, hud, stands } = this;
    const { world, screen, isOurs } = play;
    const { globals, run, sound } = world;
    screen.timeScale = 1;
    const isGoal = outcome === 'goal';
    (isOurs ? this.series.ours : this.series.theirs).push(isGoal);
    hud.show();
    hud.call(CALLS[outcome][isOurs ? 0 : 1]);
    if (isGoal) {
      globals.goal = 1;
      // The ball is in the net, behind the keeper.
      play.players.below(play.ballImage, play.keeper);
      sound.play('net');
    } else {
      const isSaved = outcome === 'saved' || outcome === 'perfect';
      if (isSaved) this.ring();
      if (isSaved || outcome === 'frame') sound.play(isSaved ? 'catch' : 'post');
      deflect(play, outcome);
    }
    const isGood = isGoal === isOurs;
    sound.setVolume('crowd', isGood ? 3 : 0);
    sound.play(isGood ? 'goal' : 'ohh');
    stands.cheer(isGood);
    if (isGood) stands.flashes(16, 0.9);
    if (isGood) this.reward(isOurs ? 'goal' : outcome === 'perfect' ? 'perfect' : 'saved');
    if (outcome === 'perfect') this.celebrate(3);
    run.keep();
    screen.wait(AFTER, () => this.next());
  }

  /** Fires confetti on both sides of the goal. */
  private celebrate(pieces: number): void {
    const { collisionlayer, world } = this.play;
    for (const side of [-1, 1]) confetti(collisionlayer, world.random, 427 + side * 330, 300, pieces, -24 * side);
  }

  /** Shows a ring where the gloves meet the ball. */
  private ring(): void {
    const { saveMark, collisionlayer, ball, screen } = this.play;
    const ring = saveMark ?? collisionlayer.picture('whitecircle', ball.x, ball.y, 60, 60);
    Object.assign(ring, { opacity: 90, zoom: 0.4 });
    screen.time.to(ring, { zoom: 1.7, opacity: 0 }, 0.35);
  }

  private reward(feat: Feat): void {
    const { globals } = this.play.world;
    const points = pointsFor(feat, globals.match);
    globals.totalScore += points;
    this.hud.points(points);
  }

  private next(): void {
    const { play, hud, stands } = this;
    const { globals, sound } = play.world;
    stands.cheer(false);
    sound.setVolume('crowd', 0);
    if (isDecided(this.series)) {
      this.end(isWon(this.series));
      return;
    }
    play.reset();
    globals.penalty += 1;
    play.strikerView(play.isOurs ? globals.selectedTeam : globals.opponent);
    hud.show();
    if (play.isOurs && isSuddenDeath(this.series) && this.series.ours.length === KICKS)
      hud.call('suddenDeath', 1.4, 0.9);
  }

  private end(won: boolean): void {
    const { play, hud, stands } = this;
    const { sound, globals } = play.world;
    this.isOver = true;
    sound.play('end');
    sound.play(won ? 'win' : 'lose');
    hud.call(won ? 'won' : 'lost', 3, 1.2);
    stands.cheer(won);
    if (won) {
      this.reward('won');
      this.celebrate(6);
      stands.flashes(40, 2.5);
      sound.play('clapping');
    }
    globals.touch = 0;
    this.ended();
  }
}
