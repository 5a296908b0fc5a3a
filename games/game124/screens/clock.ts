/** Layout of all times, during a race and after it. */
export const CLOCK = {
  sheet: 'numbers1',
  advance: 18,
  scale: 0.75,
  small: 0.5,
  seconds: 23,
  hundredths: [58, 2],
} as const;
