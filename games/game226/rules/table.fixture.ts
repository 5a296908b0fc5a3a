import { BallRecord } from './ball.ts';
import { noteContact } from './contacts.ts';
import type { Spot } from './maths.ts';
import { billiardPhysics, type ContactEvent } from './physics.ts';
import { lineArray, pocketArray, vertexArray } from './table.ts';

/** Makes a table with these balls, by their ids. All other balls are potted. */
export function tableWith(places: Record<number, readonly [x: number, y: number]>) {
  const events: ContactEvent[] = [];
  const balls = Array.from({ length: 16 }, (_, id) => {
    const [x, y] = places[id] ?? [0, 0];
    const ball = new BallRecord(id, { x, y });
    ball.active = id in places;
    return ball;
  });
  const contact = (event: ContactEvent) => {
    events.push(event);
    noteContact(event);
  };
  const physics = new billiardPhysics(contact, balls, lineArray, vertexArray, pocketArray);
  return {
    balls,
    physics,
    events,
    strike(velocity: Spot, english = 0, screw = 0) {
      Object.assign(balls[0]!, { velocity, english, screw });
    },
    /** Runs the shot until all balls have stopped, and returns the number of frames. */
    roll(): number {
      let frames = 0;
      for (; balls.some((ball) => ball.moves); frames++) physics.updatePhysics();
      return frames;
    },
  };
}
