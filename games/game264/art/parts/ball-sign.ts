import { circle, cut, newPath, type Path, stroke } from '../../../../art/ui/index.ts';

/** The icon of a ball with its seams, for a button. */
export function ballSign(): Path {
  const seam = (svg: string) => stroke(newPath(svg), 6.5);
  return cut(
    circle(0, 0, 42),
    seam('M0 -46 L0 46'),
    seam('M-46 0 L46 0'),
    seam('M-31 -34 C-12 -14 -12 14 -31 34'),
    seam('M31 -34 C12 -14 12 14 31 34'),
  );
}
