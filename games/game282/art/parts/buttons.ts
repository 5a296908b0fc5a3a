// Sizes of the round buttons. `SMALL` is large enough for a thumb on a phone. All buttons in the corners have this
// size, so that they line up.
export const SMALL = { w: 104, h: 111 };
export const LARGE = { w: 150, h: 160 };
