/** A flight: start, end, kind (`SKEET_…`) and duration in ticks (`speed`). */
interface Shot {
  startX: number;
  startY: number;
  endX: number;
  endY: number;
  type: number;
  speed: number;
}

const [AWAY, LINEAR, PARABOLIC] = [0, 1, 2];

// In canvas pixels. Most flights begin and end outside the canvas.
// biome-ignore format: a table
const FLIGHTS = [
  [-50, 400, 1400, 200, LINEAR, 150],
  [-500, 200, 1500, 500, LINEAR, 150],
  [-50, 300, 1500, 350, LINEAR, 150],
  [1350, 500, -150, 200, LINEAR, 150],
  [1350, 400, -50, 300, PARABOLIC, 150],
  [-50, 400, 1400, 200, LINEAR, 150],
  [-50, 200, 1300, 500, PARABOLIC, 150],
  [1350, 300, -100, 200, LINEAR, 150],
  [1350, 500, -150, 200, PARABOLIC, 150],
  [-50, 400, 1300, 300, PARABOLIC, 120],
  [1350, 550, -50, 550, PARABOLIC, 150],
  [700, -50, 1000, 600, AWAY, 200],
  [-50, 550, 1400, 500, LINEAR, 120],
  [1350, 550, -100, 500, LINEAR, 120],
  [1350, 500, -100, 550, LINEAR, 120],
  [1000, -30, 600, 600, AWAY, 150],
  [400, -30, 1100, 600, AWAY, 150],
  [1350, 550, -50, 200, PARABOLIC, 120],
  [1350, 200, -50, 550, PARABOLIC, 120],
  [-50, 300, 1300, 300, PARABOLIC, 120],
  [1000, -30, 600, 600, AWAY, 120],
  [1350, 200, -50, 300, PARABOLIC, 120],
  [-150, -30, 1300, 550, PARABOLIC, 120],
  [1350, 120, -50, 300, PARABOLIC, 120],
  [-150, 550, 1300, 500, PARABOLIC, 100],
] as const;

/** The course: all flights in order, and for each stage whether it has one target (0) or two (1). */
export const course = {
  SHOT: FLIGHTS.map(([startX, startY, endX, endY, type, speed]): Shot => {
    return { startX, startY, endX, endY, type: type!, speed };
  }),
  SHOT_MODE: [0, 0, 0, 1, 0, 1, 1, 1, 0, 0, 0, 1, 1, 0, 1, 1, 0],
};
