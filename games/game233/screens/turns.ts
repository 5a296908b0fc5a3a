import { angleTo } from '../../../kits/event-sheet/geometry/angles.ts';
import type { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { inputsOf, type Marker } from '../online/marker.ts';
import type { Table } from '../online/table.ts';
import type { Globals } from '../rules/globals.ts';
import { ONLINE } from '../rules/pitch.ts';
import type { Aim } from './aim.ts';
import type { ClockBar } from './clock-bar.ts';
import type { Goals } from './goals.ts';
import type { Disc, Pitch } from './pitch.ts';

interface Parts {
  screen: GameScreen;
  pitch: Pitch;
  globals: Globals;
  markers: readonly Marker[];
  clock: ClockBar;
  status: PlainText;
  table: Table;
  sound: Sound;
  goals: Goals;
}

/** Seconds of a turn, and seconds from a flick to the next turn. */
const TURN = 28;
const ROLLS = 5;
/** Seconds after which the first device ends red's turn, if red's device hasn't done so. */
const LONGEST = 40;
/** Number of the first red disc. */
const RED = 3;

/**
 * Turns of a match on two devices. Each device runs the clock of its own turns, and tells the other one when a turn is
 * over.
 */
export class Turns {
  private second = 0;
  /** Seconds of red's current turn on the first device, and whether red has flicked in it. */
  private reds = 0;
  private redHasFlicked = false;

  constructor(private readonly parts: Parts) {}

  get isOurs(): boolean {
    const { globals, goals, table } = this.parts;
    return !table.away && goals.isLive && globals.GlobalPlayer !== 0 && globals.GlobalPlayer === globals.GlobalTurno;
  }

  step(seconds: number): void {
    const { globals, clock, status, screen, pitch, sound, goals, table } = this.parts;
    if (table.away) return;
    const { GlobalPlayer: own } = globals;
    if (own === 1 && goals.isLive && globals.GlobalTurno === 2) {
      this.reds += seconds;
      if (this.reds > LONGEST) this.give(1);
    }
    if (!this.isOurs) {
      this.second = 0;
      clock.hide();
      return;
    }
    // The clock drops by one second at the start of a turn.
    this.second -= seconds;
    if (this.second <= 0 && globals.Tempo <= TURN) {
      this.second += 1;
      globals.Tempo--;
      if (globals.Tempo > 0 && globals.Tempo <= 5) sound.play('beep', { volume: -8 });
    }
    clock.show(globals.Tempo, own);
    if (screen.once.now('our turn', clock.isShown)) {
      status.text = `Turn ${own === 1 ? 'blue' : 'red'}! Its moving now!!!`;
      pitch.flash(own, 1);
      sound.play('turn', { volume: -4 });
    }
    if (globals.Tempo <= 0) this.handOver();
  }

  /** Call it when this device's player has flicked a disc. */
  flick(disc: Disc, way: number, aim: Aim): void {
    const { globals, table, markers, sound, clock } = this.parts;
    sound.play('flick');
    globals.GlobalTurno = 0;
    clock.hide();
    if (globals.GlobalPlayer === 1) disc.body.applyImpulse(ONLINE.flick, way);
    else {
      const own = markers[1]!;
      this.record(own, aim);
      own.inputBits = 2 << (this.parts.pitch.discs.indexOf(disc) - RED);
      // The input is sent at once, because the first device pushes the disc when the bit arrives.
      table.send('input', inputsOf(own));
      own.inputBits = 0;
    }
    this.waitForPieces();
  }

  /**
   * Ends the turn when the pieces have rolled. If the connection was interrupted, the other device sees them roll
   * later, so this device waits again.
   */
  private waitForPieces(): void {
    const { globals, screen, table, goals } = this.parts;
    screen.wait(ROLLS, () => {
      if (table.away) this.waitForPieces();
      else if (goals.isLive && globals.GlobalTurno === 0) this.handOver();
    });
  }

  /** The first device accepts a flick by red only in red's turn, and only once. */
  flickRed(red: Marker, before: number): void {
    const { globals, pitch, goals, sound } = this.parts;
    const rises = red.inputBits & ~before;
    if (!rises || globals.GlobalPlayer !== 1 || globals.GlobalTurno !== 2 || this.redHasFlicked || !goals.isLive)
      return;
    const disc = pitch.discs[RED + Math.log2(rises & -rises) - 1];
    if (!disc) return;
    this.redHasFlicked = true;
    const way = angleTo({ x: red.anchorX, y: red.anchorY }, { x: red.aimX, y: red.aimY }) + 180;
    disc.body.applyImpulse(ONLINE.flick, way);
    sound.play('flick');
  }

  /** Stores the aim and the touch of this device's player. */
  record(own: Marker, { point, arrow }: Aim): void {
    const finger = this.parts.screen.touches.down[0];
    Object.assign(own, { aimX: point.x, aimY: point.y, anchorX: arrow.x, anchorY: arrow.y });
    if (finger) Object.assign(own, { touchX: finger.x, touchY: finger.y });
  }

  /** Gives the turn to a side, on both devices. */
  give(side: 1 | 2): void {
    this.parts.table.send('EndTurn', String(side));
    this.EndTurn(String(side));
  }

  /** Call it when the other device reports whose turn begins. */
  told(side: unknown): void {
    const { globals, goals } = this.parts;
    // Red can only end its own turn.
    const isMeant = globals.GlobalPlayer === 2 || (side === '1' && globals.GlobalTurno === 2 && goals.isLive);
    if (isMeant) this.EndTurn(String(side));
  }

  private handOver(): void {
    this.give(this.parts.globals.GlobalPlayer === 1 ? 2 : 1);
  }

  /** Ends the current turn on this device, and begins the turn of `side`. */
  EndTurn(side: string): void {
    const { globals, markers, goals, status } = this.parts;
    const next = Number(side);
    if (!markers.some(({ team }) => team === next)) return;
    goals.resume();
    this.reds = 0;
    this.redHasFlicked = false;
    globals.GlobalTurno = next;
    if (next === globals.GlobalPlayer) globals.Tempo = TURN;
    else status.text = `Turn ${next === 1 ? 'blue' : 'red'}! Wait for your opponent ...`;
  }
}
