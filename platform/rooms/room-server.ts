import './wide-numbers.ts';
import { Client } from 'colyseus.js';
import type { Room, RoomListener, RoomPlan, Rooms } from './room.ts';
import { ServerRoom } from './server-room.ts';

/** Rooms of the room server at an address such as `ws://host:2567`. */
export class ServerRooms implements Rooms {
  /** `alone`: seconds after which a player who is still alone searches again. Somebody may wait in another room. */
  constructor(
    private readonly address: string,
    private readonly alone = 20,
  ) {}

  async join(plan: RoomPlan, listener: RoomListener): Promise<Room> {
    if (!this.address) throw new Error('no room server is set');
    const room = new ServerRoom(new Client(this.address), plan, listener, this.alone);
    await room.enter(plan.how);
    return room;
  }
}
