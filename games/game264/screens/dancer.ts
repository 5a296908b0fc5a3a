import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Puppet, standing } from './puppet.ts';

/** Shows a creature. The returned function lets it hop for joy or hang its head. `face` 1 looks to the right. */
export function dancer(
  layer: Layer,
  team: number,
  x: number,
  foot: number,
  { size = 1.08, face = 1 }: { size?: number; face?: 1 | -1 } = {},
): (isHappy: boolean) => void {
  layer.picture('monstershadow', x, foot + 2, 107 * size, 18.5 * size);
  const puppet = new Puppet(layer, team, false, size);
  const pose = standing();
  let time = 0;
  puppet.show(x, foot, face, pose, true);
  return (isHappy) => {
    pose.mood = isHappy ? 'happy' : 'sad';
    if (!isHappy) Object.assign(pose, { head: 14, lean: 4, nearArm: 4, farArm: 6 });
    layer.time.every(1 / 60, () => {
      time += 1 / 60;
      const beat = Math.sin(time * 10);
      if (isHappy) Object.assign(pose, { lean: 5 * beat, nearArm: 160 + 18 * beat, farArm: 160 - 18 * beat });
      puppet.show(x, foot - (isHappy ? 16 * Math.abs(Math.sin(time * 5)) : 0), face, pose);
    });
  };
}
