/** The letters of the small font, in the order of their frames. */
export const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789!-';
