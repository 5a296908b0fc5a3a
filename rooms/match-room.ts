import { type Client, ErrorCode, Room, ServerError } from '@colyseus/core';
import { GAMES } from './games.ts';
import { Member } from './member.ts';

const LONGEST_NAME = 24;
/** Largest message, in characters of JSON. */
const LARGEST = 2048;
/** Seconds between two checks of all members. */
const TICK = 0.5;
/** Characters that a player may send between two checks: many times what any game needs. */
const MOST = 128 * 1024;
/** Added to the length of each message, because many small messages are as much work as a few long ones. */
const STAMP = 512;
/** A player who sends this many times the allowed amount is removed. */
const FLOOD = 4;
/** Seconds. In a full room, a player whose game sends nothing for `SILENT` is away, and then has `KEPT` to return. */
const SILENT = 1.5;
const KEPT = 10;
/** The code that closes a connection for good. */
const OUT = 4100;

interface Options {
  game?: unknown;
  size?: unknown;
  called?: unknown;
  alias?: unknown;
}

const shortText = (text: unknown) => (typeof text === 'string' ? text.slice(0, LONGEST_NAME) : '');

/**
 * One match. It passes on the messages that its players may send, adds the sender's number, and keeps the seat of a
 * player whose connection is lost.
 */
export class MatchRoom extends Room {
  /** By session ID, which a player keeps after reconnecting. */
  private readonly members = new Map<string, Member>();
  private next = 1;
  private name = '';
  /** Undefined until `onCreate` sets it. */
  private rules = GAMES['']!;
  /** Whether the room has been full. */
  private wasFull = false;

  override onCreate({ game, size, called }: Options): void {
    const rules = Object.hasOwn(GAMES, String(game)) ? GAMES[String(game)] : undefined;
    if (!rules?.sizes.includes(Number(size))) throw new ServerError(ErrorCode.MATCHMAKE_UNHANDLED, 'no such game');
    this.rules = rules;
    this.maxClients = Number(size);
    this.name = shortText(called) || this.roomId;
    this.onMessage('tell', (client, message) => this.pass(client, message));
    this.onMessage('resume', (client, heard) => this.resume(client, heard));
    this.clock.setInterval(() => this.look(), TICK * 1000);
  }

  override onJoin(client: Client, { alias }: Options): void {
    const member = new Member(this.next++, shortText(alias), client);
    this.members.set(client.sessionId, member);
    member.tokens.push(client.reconnectionToken);
    member.send('welcome', { me: member.number, name: this.name, players: this.players });
    this.tellWho(member);
    if (this.members.size < this.maxClients) return;
    this.wasFull = true;
    // Once a room has been full, nobody else can join it.
    void this.lock();
  }

  override onLeave(client: Client, isMeant: boolean): void {
    const member = this.members.get(client.sessionId);
    if (!member) return;
    if (isMeant) {
      this.dismiss(client.sessionId);
      return;
    }
    member.client = undefined;
    if (!member.tokens.includes(client.reconnectionToken)) member.tokens.push(client.reconnectionToken);
    this.mark(member, true);
    // The player may have closed the game. Lock a room for strangers, because somebody who joins it would wait in vain.
    // A named room stays open: there, a friend does want to wait.
    if (this.members.size === 1 && this.name === this.roomId) void this.lock();
    this.allowReconnection(client, KEPT).catch(() => this.dismiss(client.sessionId));
  }

  /** A player reconnects with one of their tokens. First close the old connection, which may be dead but still open. */
  override checkReconnectionToken(token: string): string {
    const [seat, member] = this.seatOf(token);
    const old = this.clients.find(({ sessionId }) => sessionId === seat);
    (old?.ref as unknown as { terminate(): void } | undefined)?.terminate();
    return super.checkReconnectionToken(member?.tokens.at(-1) ?? token);
  }

  override hasReservedSeat(seat: string, token?: string): boolean {
    return super.hasReservedSeat(seat, (token && this.seatOf(token)[1]?.tokens.at(-1)) || token);
  }

  private get players() {
    return [...this.members.values()].map(({ player }) => player);
  }

  private seatOf(token: string): [seat?: string, member?: Member] {
    return [...this.members].find(([, { tokens }]) => tokens.includes(token)) ?? [];
  }

  private tellWho(except?: Member): void {
    const { players } = this;
    for (const member of this.members.values()) if (member !== except) member.send('players', players);
  }

  private mark(member: Member, isAway: boolean): void {
    if (member.isAway === isAway) return;
    member.isAway = isAway;
    this.tellWho();
  }

  private look(): void {
    for (const [seat, member] of this.members) {
      member.sent = 0;
      // A player who is still waiting for the others sends nothing.
      member.silence = this.wasFull ? member.silence + TICK : 0;
      if (member.silence >= SILENT + KEPT) this.dismiss(seat);
      else this.mark(member, !member.client || member.silence >= SILENT);
      member.beat();
    }
  }

  private resume(client: Client, heard: unknown): void {
    const member = this.members.get(client.sessionId);
    if (!member) {
      client.leave(OUT);
      return;
    }
    member.resume(client, Number(heard) || 0);
    if (!this.wasFull) void this.unlock();
    this.mark(member, false);
    member.send('players', this.players);
  }

  private dismiss(seat: string): void {
    const member = this.members.get(seat);
    if (!member) return;
    this.members.delete(seat);
    member.client?.leave(OUT);
    this.tellWho();
  }

  private pass(client: Client, message: unknown): void {
    const member = this.members.get(client.sessionId);
    if (!member) return;
    member.sent += STAMP;
    if (member.sent > FLOOD * MOST) this.dismiss(client.sessionId);
    if (member.sent > MOST || !Array.isArray(message)) return;
    const [tag, data, to, number] = message as unknown[];
    const isHost = member.number === Math.min(...this.players.map((player) => player.number));
    if (typeof tag !== 'string' || !this.rules.may(tag, data, isHost)) return;
    const length = lengthOf(data);
    if (length > LARGEST) return;
    member.sent += length;
    if (member.sent > MOST || !member.post.takes(Number(number))) return;
    member.silence = 0;
    for (const other of this.members.values())
      if (other !== member && (to === null || to === other.number))
        other.tell([member.number, tag, data], number !== 0);
  }
}

/** Length as JSON. Data that JSON can't express, which no game sends, counts as too long. */
function lengthOf(data: unknown): number {
  try {
    return JSON.stringify(data ?? null).length;
  } catch {
    return Infinity;
  }
}
