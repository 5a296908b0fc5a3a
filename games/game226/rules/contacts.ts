import type { BallRecord, ContactRecord } from './ball.ts';
import { Vector2D } from './maths.ts';
import type { ContactEvent } from './physics.ts';

/** Records a contact on its ball, for the rulings. A captured ball leaves the table. */
export function noteContact(event: ContactEvent): void {
  const { ball, target, collisionType: type, ballVelocity: velocity } = event;
  if (type === 'pocket') {
    ball.active = false;
    ball.velocity = new Vector2D();
  }
  const record: ContactRecord = {
    type,
    collisionType: type,
    position: ball.position.times(1),
    velocity,
    screw: ball.screw,
  };
  if ('position' in target) record.targetPosition = target.position.times(1);
  if (type === 'ball') {
    record.target = target as BallRecord;
    if (event.targetVelocity) record.targetVelocity = event.targetVelocity;
    if (event.deltaScrew) record.deltaScrew = event.deltaScrew;
  }
  ball.contactArray.push(record);
}
