// Positions of a match on the screen, in game units.

export const SCREEN = { w: 854, h: 480 } as const;

/** The area that windows of all shapes can show: position and size. */
export const AREA = { x: -113, y: -90, w: 1080, h: 660 } as const;

/** Height of the plain grass at the lower edge of the area. */
export const GRASS_STRIP = 60;

/** The inner edges of the goal. */
export const MOUTH = { left: 211, right: 643, top: 21, ground: 187 } as const;

/** Position of the ball before a penalty, the start and end of the striker's run-up, and the keeper's position. */
export const SPOT = { x: 427, y: 336 } as const;
export const RUN = { from: [246, 386], to: [410, 335] } as const;
export const LINE = { x: 427, y: 190 } as const;
