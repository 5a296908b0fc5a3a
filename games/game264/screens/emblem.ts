import type { TeamPickOptions } from '../../../kits/event-sheet/cups/screens/team-pick.ts';
import type { HoopsCup } from '../world.ts';
import { Puppet, standing } from './puppet.ts';

type Emblem = NonNullable<TeamPickOptions['emblem']>;
const SMALL = 24;
const LARGE = 50;

/** A team's logo: its creature looks out of a badge. */
export const logo: Emblem = (_, layer, team, x, y, size) => {
  // Small logos are drawn larger, so that they fill their row.
  const wide = size > LARGE ? size * 0.94 : size * 1.12;
  const badge = layer.picture(size < SMALL ? 'teamlogo_small' : 'teamlogo', x, y, wide, wide);
  badge.follows(() => {
    badge.frame = team();
  });
  badge.frame = team();
};

/** A team's whole creature. On the left half of the screen it looks to the right, on the right half to the left. */
export const creature =
  (cup: HoopsCup): Emblem =>
  (screen, layer, teamOf, x, y, size) => {
    const team = teamOf();
    cup.creatures.load(team);
    const face = x < screen.width / 2 ? 1 : -1;
    const foot = y + size / 2 + 5;
    layer.picture('monstershadow', x, foot + 2, 130, 24);
    const puppet = new Puppet(layer, team, false, 1.22);
    const pose = standing();
    let time = x;
    const step = (seconds: number) => {
      time += seconds;
      const breath = Math.sin(time * 3.2);
      Object.assign(pose, { nearArm: 30 + 7 * breath, farArm: 42 - 7 * breath, head: 3 * breath, tail: 10 * breath });
      pose.squash = 1 + 0.012 * breath;
      puppet.show(x, foot, face, pose);
    };
    step(0);
    screen.rule(step);
  };
