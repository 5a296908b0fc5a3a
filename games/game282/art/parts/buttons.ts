// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
export const SMALL = { w: 104, h: 111 };
export const LARGE = { w: 150, h: 160 };
