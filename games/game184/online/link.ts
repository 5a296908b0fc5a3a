import { Stream } from '../../../platform/rooms/room.ts';
import { turned } from '../rules/control.ts';
import type { Match } from '../rules/match.ts';
import type { Online } from './online.ts';
import { Echo, type Step, snapshot } from './snapshot.ts';

/** Degrees by which a player may have turned on his own device while his press was on its way. */
const LATE = 60;
/** Without news of the others for so many seconds, the match is lost. */
const PATIENCE = 8;
/** How often in a second a device tells whether its player presses, though nothing has changed. */
const SIGNS = 5;
/** Steps of one's own that are remembered: what the others tell is never as old. */
const MEMORY = 40;

/** Joins the match on this device to those on the others: player 1's device plays it, they follow. */
export class Link {
  private readonly stream: Stream;
  private readonly signs: Stream;
  private wasDown = false;
  private silence = 0;
  private readonly echo: Echo;
  private steps = 0;
  private past: Step[] = [];

  constructor(
    private readonly match: Match,
    private readonly online: Online,
    private readonly own: number,
  ) {
    match.isEcho = own !== 1 && online.isPlaying;
    this.echo = new Echo(match, own);
    this.stream = new Stream({ send: (_, data) => online.send('match', data) }, 'match');
    this.signs = new Stream({ send: (_, data) => online.send('input', data) }, 'input', SIGNS);
  }

  /** Before a step: whose buttons are down. */
  take(isDown: boolean): boolean[] {
    const { match, online, own, past } = this;
    const me = match.players[own - 1]!;
    const at = ++this.steps;
    if (isDown !== this.wasDown) online.send('input', { isDown, angle: me.angle, at });
    this.wasDown = isDown;
    if (match.isEcho && online.match !== undefined) {
      const { heard, whole } = (online.match ?? {}) as { heard?: readonly number[]; whole?: unknown };
      const late = at - 1 - (heard?.[own - 1] ?? at);
      if (this.echo.take(whole, late > 0 ? past.slice(-late) : [])) this.silence = 0;
      online.match = undefined;
    }
    this.echo.step();
    past.push({ isDown, angle: me.angle });
    if (past.length > MEMORY) past.shift();
    return match.players.map((player) => {
      if (player === me) return isDown;
      if (match.isEcho) return player.isPressed;
      const press = online.presses.get(player.player_no);
      if (press) press.at++;
      const begins = press?.isDown && !player.isPressed;
      if (begins && Math.abs(turned(press.angle - player.angle + 180) - 180) < LATE) player.angle = press.angle;
      return press?.isDown ?? false;
    });
  }

  /** After it. True while the others are there. */
  tell(seconds: number): boolean {
    const { match, online } = this;
    this.silence = match.isEcho ? this.silence + seconds : 0;
    const heard = () => match.players.map(({ player_no }) => online.presses.get(player_no)?.at ?? 0);
    if (!match.isEcho && online.isPlaying)
      this.stream.offer(seconds, () => ({ heard: heard(), whole: snapshot(match) }));
    if (match.isEcho)
      this.signs.offer(seconds, () => ({
        isDown: this.wasDown,
        angle: match.players[this.own - 1]!.angle,
        at: this.steps,
      }));
    return !online.isBroken && this.silence < PATIENCE;
  }
}
