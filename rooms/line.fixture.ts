import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

/** A connection to a room server as phones have it: slow, and sometimes interrupted. */
export interface SlowLine {
  /** The address to which the game connects. */
  address: string;
  /** Interrupts all connections for this many seconds. 'silent': they aren't closed, but no data gets through. */
  cut(seconds: number, how?: 'silent'): void;
  close(): void;
}

/** `delay`: milliseconds in each direction. */
export async function openLine(far: string, delay = 0): Promise<SlowLine> {
  const { hostname, port } = new URL(far);
  const sockets = new Set<Socket>();
  // Connections that have lost data and stay dead.
  const dead = new WeakSet<Socket>();
  let cutUntil = 0;
  const pass = (from: Socket, to: Socket) => {
    from.on('data', (data) => {
      setTimeout(() => {
        if (Date.now() < cutUntil) dead.add(from).add(to);
        if (!dead.has(from) && to.writable) to.write(data);
      }, delay);
    });
    from.on('close', () => setTimeout(() => to.destroy(), delay));
    from.on('error', () => undefined);
  };
  const server = createServer((near) => {
    const beyond = connect(Number(port), hostname);
    for (const socket of [near, beyond]) {
      socket.setNoDelay(true);
      sockets.add(socket);
      socket.on('close', () => sockets.delete(socket));
    }
    pass(near, beyond);
    pass(beyond, near);
  });
  await new Promise<void>((open) => server.listen(0, 'localhost', open));
  return {
    address: `ws://localhost:${(server.address() as AddressInfo).port}`,
    cut(seconds, how) {
      cutUntil = Date.now() + seconds * 1000;
      if (how !== 'silent') for (const socket of sockets) socket.destroy();
    },
    close() {
      server.close();
      for (const socket of sockets) socket.destroy();
    },
  };
}
