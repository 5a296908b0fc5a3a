/** The colour of all outlines. It is never black. */
export const INK = '#1A1D42';
/** The colour of all shadows on the ground. */
export const SHADOW = '#0B0E33';
export const GOLD = ['#FFF2A6', '#FFD23C', '#FFA820'];
export const SIGN = ['#FFFFFF', '#FFF0CF'];
/** The two kinds of boards in windows. */
export const BOARDS = { ivory: ['#FFF8E6', '#FBE8C4'], dark: ['#343A78', '#23285A'] };
