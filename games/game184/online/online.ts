import { NoSuchRoom, type Player, type Room, type RoomPlan, type Rooms } from '../../../platform/rooms/room.ts';
import type { Globals } from '../rules/globals.ts';
import { ONLINE_MENU, ROLES, STAND_INS } from '../rules/modes.ts';
import { TUNE } from '../rules/tune.ts';
import { lookIn, lookText } from './look.ts';

/** The button of a player on another device, and the direction in which the player looked there. */
interface Press {
  isDown: boolean;
  angle: number;
  /** Number of the last step on that device. Between messages, this device counts it up with its own steps. */
  at: number;
}

/** Finds other players, and exchanges the data of a match with their devices. */
export class Online {
  /** Text that the menu shows. */
  status = '';
  /** The newest state of the match from the device that runs it. */
  match: unknown;
  /** The last press and the look of each player, by player number. */
  readonly presses = new Map<number, Press>();
  readonly looks = new Map<number, number>();
  /** Players who have left the match. Computers replace them. */
  readonly gone = new Set<number>();
  /** Whether the match can't continue: the other players have left, or the connection is lost. */
  isBroken = false;
  private room: Room | undefined;
  /** The numbers that players 1 to 4 have in the room. Empty until all players are there. */
  private seats: number[] = [];
  private own = 0;
  private attempt = 0;

  constructor(
    private readonly globals: Globals,
    private readonly rooms: () => Rooms,
    private readonly ask: (question: string, answer: string) => string | null,
  ) {}

  /** True until the search succeeds, fails or is cancelled. */
  isSearching = false;

  get isPlaying(): boolean {
    return this.seats.length > 0;
  }

  /** The player whose device runs the match for all: the first one who is still there. */
  get host(): number {
    return this.seats.findIndex((_, i) => !this.gone.has(i + 1)) + 1;
  }

  /** Players whose connection is interrupted. The match waits for them, because they may return within seconds. */
  get away(): readonly number[] {
    const players = this.room?.players ?? [];
    return players.flatMap(({ number, isAway }) => (isAway ? [this.seats.indexOf(number) + 1] : []));
  }

  /** Searches for other players. When all are there, `game_state` becomes the role of this player. */
  async search(size: 2 | 4): Promise<void> {
    this.leave();
    const attempt = ++this.attempt;
    this.isSearching = true;
    const how = (['any', 'open', 'find'] as const)[this.globals.friends] ?? 'any';
    const name = how === 'any' ? '' : (this.ask('Name of the room', how === 'open' ? newName() : '') ?? '').trim();
    if (how !== 'any' && !name) return this.end('');
    this.status = 'CONNECTING';
    const region = this.globals.ID_my_service_region;
    const plan: RoomPlan = { game: 'pixel-football', size, how, name: `${region} ${name.toUpperCase()}`.trim() };
    try {
      const room = await this.rooms().join(plan, {
        arrived: () => this.count(attempt, size),
        moved: () => this.count(attempt, size),
        left: (player) => this.someoneLeft(attempt, player, size),
        told: (from, tag, data) => attempt === this.attempt && this.hear(from, tag, data),
        closed: () => attempt === this.attempt && this.end('CONNECTION LOST'),
      });
      if (attempt !== this.attempt) return room.leave();
      this.room = room;
      this.count(attempt, size);
    } catch (error) {
      if (attempt === this.attempt) this.end(error instanceof NoSuchRoom ? 'NO SUCH ROOM' : 'NO CONNECTION');
    }
  }

  /** Prepares for a new match. */
  begin(player: number, look: number): void {
    this.match = undefined;
    this.presses.clear();
    this.looks.set(player, look);
    // The last player asks the others for their looks again. Their first messages may have arrived too early.
    if (player === this.seats.length) this.room?.send('55', 0);
    this.tellLook();
  }

  /** Sends data that is soon replaced by newer data. */
  tell(tag: 'input' | 'match', data: unknown): void {
    this.room?.stream(tag, data);
  }

  leave(status = ''): void {
    this.attempt++;
    this.room?.leave();
    this.room = undefined;
    this.seats = [];
    this.own = 0;
    this.isBroken = this.isSearching = false;
    this.looks.clear();
    this.gone.clear();
    this.status = status;
  }

  /**
   * Ends the search and returns to the menu, which shows `status`. A match that runs ends itself, because of
   * `isBroken`.
   */
  private end(status: string): void {
    const isPlaying = this.isPlaying;
    this.leave(status);
    if (isPlaying) this.isBroken = true;
    else this.globals.game_state = ONLINE_MENU;
  }

  private count(attempt: number, size: 2 | 4): void {
    const { room } = this;
    if (!room || attempt !== this.attempt || this.isPlaying) return;
    const { length } = room.players;
    const name = room.name.split(' ').slice(1).join(' ');
    const where = this.globals.friends === 1 && name ? `TELL A FRIEND - ROOM ${name}` : 'WAITING FOR OTHERS';
    this.status = `${where} - ${length} OF ${size}`;
    if (length < size) return;
    this.isSearching = false;
    this.status = '';
    this.seats = room.players.map(({ number }) => number).sort((a, b) => a - b);
    Object.assign(this.globals, { blue_score: 0, red_score: 0, Goal: -1 });
    this.own = this.seats.indexOf(room.me) + 1;
    this.globals.game_state = ROLES[size][this.own - 1]!;
  }

  private someoneLeft(attempt: number, { number }: Player, size: 2 | 4): void {
    if (attempt !== this.attempt) return;
    if (!this.isPlaying) {
      this.count(attempt, size);
      return;
    }
    this.gone.add(this.seats.indexOf(number) + 1);
    const isAlone = this.gone.size === size - 1;
    const { blue_score, red_score } = this.globals;
    if (isAlone && Math.max(blue_score, red_score) >= TUNE.goals) this.end('THE OTHER PLAYER LEFT');
    else if (size === 2) {
      this.status = 'THE OTHER PLAYER LEFT - A COMPUTER GOES ON';
      this.globals.game_state = STAND_INS[this.own - 1]!;
    }
  }

  private tellLook(): void {
    const look = this.looks.get(this.own);
    if (look !== undefined) this.room?.send('44', lookText(look, this.own));
  }

  private hear(from: number, tag: string, data: unknown): void {
    const player = this.seats.indexOf(from) + 1;
    if (player === 0) return;
    // '55' asks for this player's look, and '44' brings the sender's look.
    if (tag === '55') this.tellLook();
    else if (tag === '44') {
      const look = lookIn(data, player);
      if (look !== undefined) this.looks.set(player, look);
    } else if (tag === 'match' && player === this.host) this.match = data;
    else if (tag === 'input') {
      const { isDown, angle, at } = (data ?? {}) as Partial<Press>;
      if (typeof isDown === 'boolean' && Number.isFinite(angle) && Number.isFinite(at))
        this.presses.set(player, { isDown, angle: angle!, at: at! });
    }
  }
}

const newName = () => `KICK ${10 + Math.floor(Math.random() * 90)}`;
