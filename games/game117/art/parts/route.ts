import { tables } from '../../rules/tables.ts';

/** Points along a smooth road through all levels. `level` rises by 1 from each level to the next. */
export function route(steps = 24): { x: number; y: number; level: number }[] {
  const { aLevelData: levels } = tables;
  const at = (i: number) => {
    const { x, y } = levels[Math.min(levels.length - 1, Math.max(0, i))]!;
    return [x, y] as const;
  };
  const out: { x: number; y: number; level: number }[] = [];
  for (let i = 0; i < levels.length - 1; i++) {
    const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    for (let s = 0; s < steps; s++) {
      const t = s / steps;
      const along = (k: 0 | 1) => {
        const [p, q, r, v] = [a[k], b[k], c[k], d[k]];
        return q + 0.5 * t * (r - p + t * (2 * p - 5 * q + 4 * r - v + t * (3 * (q - r) + v - p)));
      };
      out.push({ x: along(0), y: along(1), level: i + t });
    }
  }
  const [x, y] = at(levels.length - 1);
  out.push({ x, y, level: levels.length - 1 });
  return out;
}
