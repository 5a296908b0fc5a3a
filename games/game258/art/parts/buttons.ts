// Sizes of the round buttons. `SMALL` is large enough for a thumb on a phone. All buttons in the corners have this
// size, so that they line up.
export const SMALL = { w: 96, h: 103 };
export const LARGE = { w: 140, h: 150 };
