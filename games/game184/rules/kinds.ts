/** The balls in the order of their pictures: size in pixels, and speed relative to the first ball. */
export const KINDS: readonly { size: number; pace: number }[] = [
  [11, 1],
  [13, 1.4],
  [16, 0.8],
  [7, 1.6],
  [13, 1.2],
  [13, 1],
  [13, 1],
  [12, 1],
  [13, 1.4],
  [12, 1.4],
  [7, 2],
  [16, 4],
  [13, 1],
  [8, 1],
  [12, 1],
  [13, 1],
  [16, 1],
  [16, 1],
  [17, 1],
  [17, 1],
  [13, 1],
].map(([size = 11, pace = 1]) => ({ size, pace }));

/** Number of a small and fast ball. */
export const TINY = 10;
/** Numbers of the balls that suit beginners, and of all balls. */
export const COMMON = KINDS.flatMap(({ size, pace }, i) => (size > 8 && pace < 1.3 ? [i] : []));
export const ALL = KINDS.map((_, i) => i);

export function bodyOf(kind: number): { radius: number; pace: number } {
  const { size, pace } = KINDS[kind] ?? KINDS[0]!;
  return { radius: size / 2, pace };
}
