/** Styles of small letters on dark panels: for captions of numbers, and golden ones for the most important words. */
export const CAPTION = {
  inkWidth: 0,
  depth: [0, 1] as const,
  face: ['#F0F1FF', '#D2D6FF'],
  body: ['#14163C', '#14163C'] as const,
};
export const GOLDEN = { ...CAPTION, face: ['#FFF2A6', '#FFC93A'] };
