import { type Client, Room } from '@colyseus/core';
import type { Player } from '../platform/rooms/room.ts';
import { GAMES } from './games.ts';

const LONGEST_NAME = 24;
/** Of a message, as text. */
const LARGEST = 8192;
/** What one player may send in a second, in letters: many times as much as any game does. */
const MOST = 256 * 1024;
/** What a message costs beside its letters: many small ones are as much work as a few long ones. */
const STAMP = 512;
/** Who sends so many times as much as he may is thrown out. */
const FLOOD = 4;

interface Options {
  game?: unknown;
  size?: unknown;
  called?: unknown;
  alias?: unknown;
}

interface Member extends Player {
  /** Letters in this second. */
  sent: number;
}

const shortText = (text: unknown) => (typeof text === 'string' ? text.slice(0, LONGEST_NAME) : '');

/** One match: passes on what its players may say, stamped with who said it. */
export class MatchRoom extends Room {
  private readonly members = new Map<string, Member>();
  private next = 1;
  private name = '';
  private rules = GAMES['']!;

  override onCreate({ game, size, called }: Options): void {
    const rules = Object.hasOwn(GAMES, String(game)) ? GAMES[String(game)] : undefined;
    if (!rules?.sizes.includes(Number(size))) throw new Error('no such game');
    this.rules = rules;
    this.maxClients = Number(size);
    this.name = shortText(called) || this.roomId;
    this.onMessage('tell', (client, message) => this.pass(client, message));
    this.clock.setInterval(() => {
      for (const member of this.members.values()) member.sent = 0;
    }, 1000);
  }

  override onJoin(client: Client, { alias }: Options): void {
    const member = { number: this.next++, alias: shortText(alias), sent: 0 };
    this.members.set(client.sessionId, member);
    client.send('welcome', { me: member.number, name: this.name, players: [...this.members.values()].map(playerOf) });
    this.broadcast('arrived', playerOf(member), { except: client });
    // Who once had a room to themselves keep it.
    if (this.members.size >= this.maxClients) void this.lock();
  }

  override onLeave(client: Client): void {
    const member = this.members.get(client.sessionId);
    this.members.delete(client.sessionId);
    if (member) this.broadcast('left', playerOf(member));
  }

  private pass(client: Client, message: unknown): void {
    const member = this.members.get(client.sessionId);
    if (!member) return;
    member.sent += STAMP;
    if (member.sent > FLOOD * MOST) client.leave();
    if (!Array.isArray(message)) return;
    const [tag, data, to] = message as unknown[];
    const isHost = member.number === Math.min(...[...this.members.values()].map(({ number }) => number));
    if (typeof tag !== 'string' || !this.rules.may(tag, data, isHost)) return;
    const length = lengthOf(data);
    if (length > LARGEST) return;
    member.sent += length;
    if (member.sent > MOST) return;
    for (const other of this.clients) {
      const number = this.members.get(other.sessionId)?.number;
      if (other !== client && (to === null || to === undefined || to === number))
        other.send('told', [member.number, tag, data]);
    }
  }
}

/** As text. What no game sends, such as numbers beyond its own, is longer than anything. */
function lengthOf(data: unknown): number {
  try {
    return JSON.stringify(data ?? null).length;
  } catch {
    return Infinity;
  }
}

const playerOf = ({ number, alias }: Player): Player => ({ number, alias });
