import { Stream } from '../../../platform/rooms/room.ts';
import { turned } from '../rules/control.ts';
import type { Match } from '../rules/match.ts';
import type { Online } from './online.ts';
import { Echo, type Step, snapshot } from './snapshot.ts';

/** A remote player's angle is corrected when a press arrives, if it differs by fewer than this many degrees. */
const LATE = 60;
/** Times per second that a device reports whether its player presses, even if nothing has changed. */
const SIGNS = 10;
/** Number of this device's last steps that are remembered. Data from other devices is never older than that. */
const MEMORY = 40;

/**
 * Connects the match on this device with the same match on the others. One device runs the match, and the others
 * follow.
 */
export class Link {
  private readonly stream: Stream;
  private readonly signs: Stream;
  private wasDown = false;
  private readonly echo: Echo;
  private steps = 0;
  private past: Step[] = [];

  constructor(
    private readonly match: Match,
    private readonly online: Online,
    private readonly own: number,
  ) {
    this.echo = new Echo(match, own);
    this.stream = new Stream({ stream: (_, data) => online.tell('match', data) }, 'match');
    this.signs = new Stream({ stream: (_, data) => online.tell('input', data) }, 'input', SIGNS);
    this.choose();
  }

  /**
   * Returns for each player whether the button is down. Call it before a step. The computer presses for players who
   * have left.
   */
  take(isDown: boolean, computer: (player: number) => boolean): boolean[] {
    const { match, online, own, past } = this;
    this.choose();
    const me = match.players[own - 1]!;
    const at = ++this.steps;
    if (isDown !== this.wasDown) online.tell('input', { isDown, angle: me.angle, at });
    this.wasDown = isDown;
    if (match.isEcho && online.match !== undefined) {
      const { heard, whole } = (online.match ?? {}) as { heard?: readonly number[]; whole?: unknown };
      const late = at - 1 - (heard?.[own - 1] ?? at);
      this.echo.take(whole, late > 0 ? past.slice(-late) : []);
      online.match = undefined;
    }
    this.echo.step();
    past.push({ isDown, angle: me.angle });
    if (past.length > MEMORY) past.shift();
    return match.players.map((player) => {
      if (player === me) return isDown;
      if (match.isEcho) return player.isPressed;
      if (player.is_cpu) return computer(player.player_no);
      const press = online.presses.get(player.player_no);
      if (press) press.at++;
      const begins = press?.isDown && !player.isPressed;
      if (begins && Math.abs(turned(press.angle - player.angle + 180) - 180) < LATE) player.angle = press.angle;
      return press?.isDown ?? false;
    });
  }

  /** Sends the match, or this player's button. Call it after a step, and also while the match waits for a player. */
  tell(seconds: number): void {
    const { match, online } = this;
    const heard = () => match.players.map(({ player_no }) => online.presses.get(player_no)?.at ?? 0);
    if (!match.isEcho && online.isPlaying)
      this.stream.offer(seconds, () => ({ heard: heard(), whole: snapshot(match) }));
    if (match.isEcho)
      this.signs.offer(seconds, () => ({
        isDown: this.wasDown,
        angle: match.players[this.own - 1]!.angle,
        at: this.steps,
      }));
  }

  /** Updates which device runs the match, and which players the computer replaces. */
  private choose(): void {
    const { match, online, own } = this;
    match.isEcho = online.isPlaying && online.host !== own;
    for (const player of match.players) player.is_cpu = player.cpu_rival = online.gone.has(player.player_no);
  }
}
