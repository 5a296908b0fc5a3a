/** The picture of the loading screen. It holds the game's name, the empty bar and its filling, one below the other. */
export const SIGN = { w: 429, h: 274 };
export const LOGO = { x: 0, y: 0, w: 429, h: 192 };
export const SLOT = { x: 14, y: 196, w: 401, h: 42 };
export const FILLING = { x: 20, y: 244, w: 389, h: 26 };
