// How the fine pictures are made. They have more pixels than those of the sheet, because phones can show more.

/** Pixels per unit: for most pictures, and for heads that are shown large. */
export const FINE = 2;
export const FINEST = 4;

/** Other pixels per unit: more for pictures that the game enlarges, fewer for those that are blurred or shown small. */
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

/** Columns in the files with heads. They contain all happy heads, all sad ones, and both again for the left player. */
export const HEAD_COLUMNS = 10;

export interface Margins {
  left: number;
  top: number;
  right: number;
  bottom: number;
}
const NONE: Margins = { left: 0, top: 0, right: 0, bottom: 0 };

// The boot needs room for the whole leg that kicks. Pictures at the upper edge continue above it, for tall windows.
// Signs use all the space that they have.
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

/** Places behind the screens. They continue beyond the stage. */
const PLACES = ['title', 'menu', 'day', 'night'] as const;
export type PlaceName = (typeof PLACES)[number];
/** The sharp picture of a place: units that it shows beyond each side of the stage, and its pixels per unit. */
export const PLACE = { beyondX: 180, k: 1.75 };
/** Units beyond the stage that the blurred surroundings of a place show. */
export const AROUND = { beyondX: 420, beyondY: 720 };
