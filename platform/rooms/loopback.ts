/*
 * Matches players to rooms in memory and puts what each one does into a queue of callbacks shared
 * by all rooms. Joining, sending and leaving change the member list at once, but the others hear
 * of it only when `deliver` runs the queue, so a test decides when news arrives.
 */
import { NoSuchRoom, type Player, type Room, type RoomListener, type RoomPlan, type Rooms } from './room.ts';

interface Member extends Player {
  listener: RoomListener;
}

interface Open {
  plan: RoomPlan;
  members: Member[];
  next: number;
}

/** Rooms within one page or test. What is sent arrives when `deliver` is called, in order. */
export class LoopbackRooms implements Rooms {
  private readonly open: Open[] = [];
  private post: (() => void)[] = [];

  async join(plan: RoomPlan, listener: RoomListener): Promise<Room> {
    const { game, size, name = '', how = 'any', alias = '' } = plan;
    // A plan without a name meets only rooms that were also opened without one.
    const isMeant = (room: Open) =>
      room.plan.game === game &&
      room.plan.size === size &&
      (room.plan.name ?? '') === name &&
      room.members.length < size;
    let room = how === 'open' ? undefined : this.open.find(isMeant);
    if (!room) {
      if (how === 'find') throw new NoSuchRoom();
      // `next` only grows, so the number of a player who has left isn't given out again.
      room = { plan, members: [], next: 1 };
      this.open.push(room);
    }
    const here = room;
    const me: Member = { number: here.next++, alias, listener };
    const others = () => here.members.filter((member) => member !== me);
    here.members.push(me);
    for (const other of others()) this.post.push(() => other.listener.arrived?.(playerOf(me)));
    const send: Room['send'] = (tag, data, to) => {
      // The data is fixed as text when it is sent, so later changes by the sender don't show, and
      // each receiver parses its own object. `undefined` becomes null because it has no JSON form.
      const copy = JSON.stringify(data ?? null);
      for (const other of others())
        if (to === undefined || other.number === to)
          this.post.push(() => other.listener.told?.(me.number, tag, JSON.parse(copy)));
    };
    return {
      name: name || `room ${this.open.indexOf(here) + 1}`,
      me: me.number,
      get players() {
        return here.members.map(playerOf);
      },
      send,
      stream: send,
      leave: () => {
        here.members = others();
        for (const other of here.members) this.post.push(() => other.listener.left?.(playerOf(me)));
      },
    };
  }

  /** Marks the players with this number as away, as if their connection was lost, or as back again. */
  cut(number: number, isAway = true): void {
    for (const { members } of this.open)
      for (const member of members) if (member.number === number) member.isAway = isAway;
  }

  deliver(): void {
    // The queue is swapped first, so whatever a listener sends in reply waits for the next
    // `deliver`.
    const post = this.post;
    this.post = [];
    for (const letter of post) letter();
  }
}

const playerOf = ({ number, alias, isAway = false }: Player): Player => ({ number, alias, isAway });
