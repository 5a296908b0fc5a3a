/** Maps game units to the window: game (x, y) is drawn at (x * scale + left, y * scale + top). */
export interface View {
  scale: number;
  left: number;
  top: number;
  /** The visible area, in game units. */
  seen: { x: number; y: number; w: number; h: number };
}

function view(scale: number, left: number, top: number, width: number, height: number): View {
  return { scale, left, top, seen: { x: -left / scale, y: -top / scale, w: width / scale, h: height / scale } };
}

/** Shows all of w × h, centred, with empty space on two sides. */
export function fitAll(width: number, height: number, w: number, h: number): View {
  const scale = Math.min(width / w, height / h);
  return view(scale, (width - w * scale) / 2, (height - h * scale) / 2, width, height);
}

/**
 * Fills the window as far as possible, but cuts off at most `edgeX` and `edgeY` units on each side of w × h. Whatever
 * lies inside these margins is always visible.
 */
export function fitSafe(width: number, height: number, w: number, h: number, edgeX: number, edgeY: number): View {
  const fill = Math.max(width / w, height / h);
  const scale = Math.min(fill, width / (w - 2 * edgeX), height / (h - 2 * edgeY));
  return view(scale, (width - w * scale) / 2, (height - h * scale) / 2, width, height);
}

/** The window is always `h` units high; its width in units depends on its shape. */
export function fitHeight(width: number, height: number, h: number): View {
  return view(height / h, 0, 0, width, height);
}

export const toGame = (v: View, x: number, y: number) => ({ x: (x - v.left) / v.scale, y: (y - v.top) / v.scale });
