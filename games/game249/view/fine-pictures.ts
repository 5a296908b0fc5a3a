// How the fine pictures are made: phones show more than one pixel for each of the sheet's.

/** Pixels a unit, of all pictures, and of heads that are shown large. */
export const FINE = 2;
export const FINEST = 4;

/** What the game shows enlarged has more, what is soft or shown small has less. */
const DENSITIES: Record<string, number> = {
  guiNumsBig: 3,
  bitmapFont: 4,
  blackLoz: 3,
  obst_circ: 3,
  obst_circ2: 3,
  playBut: 3,
  smokeSheet: 1,
  flashParticle: 1,
  joyStickFrontYellow: 1,
  colCircSheet: 1,
  podiumGlow: 1,
};
export const densityOf = (picture: string): number => DENSITIES[picture] ?? FINE;

/** Heads lie in files of their own, this many in a row: all happy, all sad, and the same for players at the left. */
export const HEAD_COLUMNS = 10;

export interface Margins {
  left: number;
  top: number;
  right: number;
  bottom: number;
}
const NONE: Margins = { left: 0, top: 0, right: 0, bottom: 0 };

// A boot reaches as far as the leg that kicks; what hangs from the upper edge is whole, for tall windows; signs are as
// large as their place allows.
const MARGINS: Record<string, Margins> = {
  teamLegSheet: { left: 5, top: 0, right: 5, bottom: 8 },
  timeGfk: { ...NONE, top: 34 },
  wallEdges: { ...NONE, top: 34 },
  matchGoalGfk: { ...NONE, bottom: 74 },
  matchOverGfk: { ...NONE, top: 18, bottom: 8 },
  guideButUp1: { left: 62, top: 0, right: 62, bottom: 12 },
  levSelTable: { left: 14, top: 18, right: 14, bottom: 18 },
  bitmapFont: { left: 2, top: 0, right: 0, bottom: 0 },
};

/** How far a fine picture reaches beyond each of its frames, in units. */
export const marginsOf = (picture: string): Margins => MARGINS[picture] ?? NONE;

/** What lies behind a screen, and what of it goes on beyond the stage. */
const PLACES = ['title', 'menu', 'day', 'night'] as const;
export type PlaceName = (typeof PLACES)[number];
/** Units beyond the stage that its sharp picture shows at both sides, and its pixels a unit. */
export const PLACE = { beyondX: 180, k: 1.75 };
/** Units beyond the stage that its blurred surroundings show. */
export const AROUND = { beyondX: 420, beyondY: 720 };
