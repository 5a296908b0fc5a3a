import { fitted, ICONS, moved, solid, starShape } from '../index.ts';

/** A badge beside the result of a race that brought the player to the next level. */
export const levelBadge = fitted(64, 64, (paper) => {
  solid(paper, starShape(50, 36, 5), {
    fill: ['#B9F58A', '#4FC03A', '#2FA03A'],
    wall: '#1C7A3C',
    depth: 5,
    inkWidth: 5,
    edge: 8,
  });
  solid(paper, moved(ICONS.up(), 0, 3), {
    at: [0, 0, 0.62],
    fill: ['#FFFFFF', '#F1FFE6'],
    inkWidth: 0,
    edge: 7,
    shadow: 0,
  });
});
