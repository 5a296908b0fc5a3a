/** The letters of the small hand, in the order of their frames. */
export const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789!-';
