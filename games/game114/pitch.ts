// Places of the match on the screen, in its units.

export const SCREEN = { w: 854, h: 480 } as const;

/** What windows of all shapes may show of the place: corner and size. */
export const AREA = { x: -113, y: -90, w: 1080, h: 660 } as const;

/** So much plain grass lies at its lower edge. */
export const GRASS_STRIP = 60;

/** Between the posts. */
export const MOUTH = { left: 211, right: 643, top: 21, ground: 187 } as const;

/** Where the ball lies, where the run-up starts and ends, where the keeper stands. */
export const SPOT = { x: 427, y: 336 } as const;
export const RUN = { from: [246, 386], to: [410, 335] } as const;
export const LINE = { x: 427, y: 190 } as const;
