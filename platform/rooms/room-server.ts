import { Client } from 'colyseus.js';
import { NoSuchRoom, type Player, type Room, type RoomListener, type RoomPlan, type Rooms } from './room.ts';

/** Longer than this nobody waits for an answer. */
const PATIENCE = 8000;

/** The server's code for a search that has found no room. */
const NONE_FOUND = 4211;

/** What the server says when somebody comes in. */
interface Welcome {
  me: number;
  name: string;
  players: Player[];
}

/** Rooms of the room server at an address such as `ws://host:2567`. */
export class ServerRooms implements Rooms {
  constructor(private readonly address: string) {}

  async join({ how = 'any', name = '', alias = '', ...plan }: RoomPlan, listener: RoomListener): Promise<Room> {
    if (!this.address) throw new Error('no room server is set');
    const client = new Client(this.address);
    const options = { ...plan, alias, called: name };
    const ways = { any: 'joinOrCreate', open: 'create', find: 'join' } as const;
    let isLate = false;
    const joining = client[ways[how]]('match', options);
    // Somebody who has given up waiting must not sit in a room.
    joining.then((room) => (isLate ? room.leave() : 0)).catch(() => undefined);
    const late = new Promise<never>((_, fail) =>
      setTimeout(() => {
        isLate = true;
        fail(new Error('the room server does not answer'));
      }, PATIENCE),
    );
    const room = await Promise.race([joining, late]).catch((error: { code?: number }) => {
      throw error.code === NONE_FOUND ? new NoSuchRoom() : error;
    });
    let players: Player[] = [];
    let isOut = false;
    room.onMessage('arrived', (player: Player) => {
      players = [...players, player];
      listener.arrived?.(player);
    });
    room.onMessage('left', (player: Player) => {
      players = players.filter(({ number }) => number !== player.number);
      listener.left?.(player);
    });
    room.onMessage('told', ([from, tag, data]: [number, string, unknown]) => listener.told?.(from, tag, data));
    room.onLeave(() => {
      if (isOut) return;
      isOut = true;
      listener.closed?.();
    });
    const welcome = await new Promise<Welcome>((come, fail) => {
      room.onMessage('welcome', come);
      room.onError((_, text) => fail(new Error(text ?? 'the room server refuses')));
    });
    players = welcome.players;
    return {
      name: welcome.name,
      me: welcome.me,
      get players() {
        return players;
      },
      send: (tag, data, to) => isOut || room.send('tell', [tag, data ?? null, to ?? null]),
      leave: () => {
        if (isOut) return;
        isOut = true;
        void room.leave();
      },
    };
  }
}
