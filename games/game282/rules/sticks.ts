import type { StickPlan } from './Stick.ts';

type SidePlan = Omit<StickPlan, 'colour' | 'role'>;

// The rods by role, from the goalkeeper to the strikers. Fronts of blue figures face right and run from bottom to top.
// Fronts of red figures face left and run from top to bottom.

export const BLUE_STICKS: readonly SidePlan[] = [
  { x: 347, y: 1280, top: 1150, bottom: 1410, figures: [[514, 475]] },
  {
    x: 520,
    y: 1240,
    top: 1140,
    bottom: 1350,
    figures: [
      [360, 320],
      [673, 633],
    ],
  },
  {
    x: 866,
    y: 1180,
    top: 1145,
    bottom: 1210,
    figures: [
      [292, 253],
      [450, 407],
      [600, 560],
      [752, 714],
    ],
  },
  {
    x: 1212,
    y: 1240,
    top: 1155,
    bottom: 1320,
    figures: [
      [340, 305],
      [517, 483],
      [706, 668],
    ],
  },
];

export const RED_STICKS: readonly SidePlan[] = [
  { x: 1571, y: -270, top: -400, bottom: -130, figures: [[475, 514]] },
  {
    x: 1397,
    y: -240,
    top: -335,
    bottom: -130,
    figures: [
      [317, 357],
      [630, 670],
    ],
  },
  {
    x: 1040,
    y: -165,
    top: -190,
    bottom: -130,
    figures: [
      [248, 287],
      [402, 440],
      [555, 592],
      [709, 748],
    ],
  },
  {
    x: 695,
    y: -237,
    top: -320,
    bottom: -155,
    figures: [
      [300, 338],
      [485, 523],
      [665, 703],
    ],
  },
];
