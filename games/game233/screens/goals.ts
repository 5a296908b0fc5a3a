import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import type { Marker } from '../online/marker.ts';
import type { Globals } from '../rules/globals.ts';
import type { honours } from './honours.ts';
import type { Pitch } from './pitch.ts';

interface Parts {
  screen: GameScreen;
  pitch: Pitch;
  markers: readonly Marker[];
  globals: Globals;
  sound: Sound;
  winner: ReturnType<typeof honours>;
  say(text: string, seconds?: number): void;
  isHost(): boolean;
  /** Gives the turn to a side, on both devices. */
  next(side: 1 | 2): void;
}

/** X coordinates beyond which the ball is in a goal. */
const LINES = [100, 1180];
/** Goals that win a match. Then seconds: after a goal, after a win, and before a new match. */
const WINS = 2;
const CHEERS = 5;
const WINNER = 4;
const RESTART = 5;

/** Goals of a match on two devices. The first device detects them, and both devices show them one after the other. */
export class Goals {
  /** False while a goal is shown. Then nobody can aim, and no clock runs. */
  isLive = true;
  /** The side that scored last. */
  private scorer: 1 | 2 = 2;
  /** Goals of both sides in the last step. */
  private readonly known = [0, 0];

  constructor(private readonly parts: Parts) {}

  step(): void {
    const { pitch, markers, isHost, screen, globals } = this.parts;
    const { x } = pitch.ball;
    if (this.isLive && isHost() && markers.length === 2) {
      if (x < LINES[0]!) markers[1]!.goals++;
      if (x > LINES[1]!) markers[0]!.goals++;
    }
    markers.forEach((marker, i) => {
      if (marker.goals > this.known[i]!) this.cheer(marker);
      this.known[i] = marker.goals;
    });
    if (screen.once.now('GameOver', globals.notif === 'GameOver')) this.restart();
  }

  /** Call it when the next turn begins. */
  resume(): void {
    this.isLive = true;
  }

  private cheer(marker: Marker): void {
    const { screen, pitch, globals, sound, say, isHost, markers, winner } = this.parts;
    const isWon = marker.goals >= WINS;
    this.isLive = false;
    this.scorer = marker.team;
    sound.play('goal');
    if (isHost()) {
      pitch.takeBall();
      screen.wait(2, () => pitch.reset(3));
      screen.wait(4, () => pitch.reset(0, 3));
    }
    if (!isWon) {
      say(`${marker.alias} GOAL !!!`, CHEERS);
      screen.wait(CHEERS, () => this.goOn());
      return;
    }
    sound.play('won');
    say(`${marker.alias} is WINNER`);
    winner.show(marker.frame, [markers[0]!.goals, markers[1]!.goals]);
    screen.wait(WINNER, () => {
      winner.hide();
      globals.notif = 'GameOver';
    });
  }

  /** Begins a new match at 0 to 0, after some seconds. */
  private restart(): void {
    const { screen, globals, markers, say, isHost, pitch } = this.parts;
    this.isLive = false;
    if (isHost()) {
      pitch.takeBall();
      for (const one of markers) one.goals = 0;
    }
    say('Restart in 5 seconds', RESTART);
    screen.wait(RESTART, () => {
      globals.notif = '';
      this.goOn();
    });
  }

  /** Begins the next turn. It belongs to the side that conceded the last goal. */
  private goOn(): void {
    const { pitch, isHost, next } = this.parts;
    if (!isHost()) {
      // A device that was paused may have received the next turn before it showed the goal.
      this.isLive = true;
      return;
    }
    pitch.reset();
    pitch.layBall();
    next(this.scorer === 1 ? 2 : 1);
  }
}
