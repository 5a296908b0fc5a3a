import type { Player, Room, Rooms } from '../../../platform/rooms/room.ts';
import type { Globals } from '../rules/globals.ts';

/** Reactions of the match to events in its room. */
interface TableListener {
  /** Called again if a device that is alone moves to another room. */
  joined(isHost: boolean): void;
  arrived(other: Player): void;
  told(tag: string, data: unknown): void;
  /** The other player has left, or there is no room. */
  lost(): void;
  /** This device has lost the connection to the device that runs the match. */
  kicked(): void;
}

/** Finds the room in which two devices meet. */
export class Table {
  private room: Room | undefined;
  private isLeft = false;

  constructor(
    rooms: Rooms | undefined,
    { GAME_NAME, ROOM_NAME, MyUsername }: Globals,
    private readonly listener: TableListener,
  ) {
    void this.join(rooms, { game: GAME_NAME, name: ROOM_NAME, alias: MyUsername });
  }

  get players(): readonly Player[] {
    return this.room?.players ?? [];
  }

  get me(): number {
    return this.room?.me ?? 0;
  }

  /** The player whose connection is interrupted. The match waits, because the player may return within seconds. */
  get away(): Player | undefined {
    return this.players.find(({ isAway }) => isAway);
  }

  send(tag: string, data: unknown): void {
    this.room?.send(tag, data);
  }

  stream(tag: string, data: unknown): void {
    this.room?.stream(tag, data);
  }

  leave(): void {
    this.isLeft = true;
    this.room?.leave();
    this.room = undefined;
  }

  private get isFirst(): boolean {
    return this.players.every(({ number }) => number >= this.me);
  }

  private async join(rooms: Rooms | undefined, plan: { game: string; name: string; alias: string }): Promise<void> {
    const { listener } = this;
    const unlessLeft =
      <T extends unknown[]>(act: (...values: T) => void) =>
      (...values: T) => {
        if (!this.isLeft) act(...values);
      };
    try {
      if (!rooms) throw new Error('no room server is set');
      const room = await rooms.join(
        { ...plan, size: 2 },
        {
          arrived: unlessLeft((player) => listener.arrived(player)),
          left: unlessLeft(() => listener.lost()),
          closed: unlessLeft(() => {
            const { isFirst } = this;
            this.room = undefined;
            if (isFirst) listener.lost();
            else listener.kicked();
          }),
          moved: unlessLeft(() => listener.joined(this.isFirst)),
          told: unlessLeft((_, tag, data) => listener.told(tag, data)),
        },
      );
      if (this.isLeft) {
        room.leave();
        return;
      }
      this.room = room;
      listener.joined(this.isFirst);
    } catch {
      unlessLeft(() => listener.lost())();
    }
  }
}
