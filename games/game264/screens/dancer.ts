import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Puppet, standing } from './puppet.ts';

/** A creature that hops for joy, or hangs its head, once it is told how things went. */
export function dancer(layer: Layer, team: number, x: number, foot: number): (isHappy: boolean) => void {
  layer.picture('monstershadow', x, foot + 2, 116, 20);
  const puppet = new Puppet(layer, team, false, 1.08);
  const pose = standing();
  let time = 0;
  puppet.show(x, foot, 1, pose, true);
  return (isHappy) => {
    pose.mood = isHappy ? 'happy' : 'sad';
    if (!isHappy) Object.assign(pose, { head: 14, lean: 4, nearArm: 4, farArm: 6 });
    layer.time.every(1 / 60, () => {
      time += 1 / 60;
      const beat = Math.sin(time * 10);
      if (isHappy) Object.assign(pose, { lean: 5 * beat, nearArm: 160 + 18 * beat, farArm: 160 - 18 * beat });
      puppet.show(x, foot - (isHappy ? 16 * Math.abs(Math.sin(time * 5)) : 0), 1, pose);
    });
  };
}
