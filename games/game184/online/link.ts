import { Stream } from '../../../platform/rooms/room.ts';
import { turned } from '../rules/control.ts';
import type { Match } from '../rules/match.ts';
import type { Online } from './online.ts';
import { follow, snapshot } from './snapshot.ts';

/** Degrees by which a player may have turned on his own device while his press was on its way. */
const LATE = 60;
/** Without news of the match for so many seconds, it is lost. */
const PATIENCE = 8;

/** Joins the match on this device to those on the others: player 1's device plays it, they follow. */
export class Link {
  private readonly stream: Stream;
  private wasDown = false;
  private silence = 0;

  constructor(
    private readonly match: Match,
    private readonly online: Online,
    private readonly own: number,
  ) {
    match.isEcho = own !== 1 && online.isPlaying;
    this.stream = new Stream({ send: (_, data) => online.send('match', data) }, 'match');
  }

  /** Before a step: whose buttons are down. */
  take(isDown: boolean): boolean[] {
    const { match, online, own } = this;
    const me = match.players[own - 1]!;
    if (isDown !== this.wasDown) online.send('input', { isDown, angle: me.angle });
    this.wasDown = isDown;
    if (match.isEcho && online.match !== undefined) {
      if (follow(match, online.match, own)) this.silence = 0;
      online.match = undefined;
    }
    return match.players.map((player) => {
      if (player === me) return isDown;
      if (match.isEcho) return player.isPressed;
      const press = online.presses.get(player.player_no);
      const begins = press?.isDown && !player.isPressed;
      if (begins && Math.abs(turned(press.angle - player.angle + 180) - 180) < LATE) player.angle = press.angle;
      return press?.isDown ?? false;
    });
  }

  /** After it. True while the others are there. */
  tell(seconds: number): boolean {
    const { match, online } = this;
    this.silence = match.isEcho ? this.silence + seconds : 0;
    if (!match.isEcho && online.isPlaying) this.stream.offer(seconds, () => snapshot(match));
    return !online.isBroken && this.silence < PATIENCE;
  }
}
