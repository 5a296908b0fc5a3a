// All round ones are as large as a thumb needs on a phone; those of the corners share one size, so that they line up.
export const SMALL = { w: 96, h: 103 };
export const LARGE = { w: 132, h: 142 };
