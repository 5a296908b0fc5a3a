/**
 * Place of a frame in its image, and its size. If transparent borders were cut off, the image contains only the part
 * `cut` of the frame.
 */
export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
  cut?: { left: number; top: number; width: number; height: number };
}

export type Picture = CanvasImageSource & { width: number; height: number };

/** An image with its frames, as the asset loader returns it. */
export interface AssetData {
  img: Picture;
  oData: {
    spriteWidth: number;
    spriteHeight: number;
    /** Frames by name. An image without a table has one frame, "none". */
    oAtlasData: Record<string, Frame>;
    /** Animations as lists of frame numbers. */
    oAnims?: Record<string, readonly number[]>;
  };
}

/** Frame number `n` of a sheet whose frames lie row by row from the top left. */
export function gridFrame({ img, oData }: AssetData, n: number): Frame {
  const { spriteWidth: width, spriteHeight: height } = oData;
  const columns = Math.max(1, Math.floor(img.width / width));
  return { x: (n % columns) * width, y: Math.floor(n / columns) * height, width, height };
}

/** Draws a part of a frame: the rectangle (sx, sy, sw, sh), in pixels from the frame's top-left corner. */
export function drawPart(
  ctx: CanvasRenderingContext2D,
  img: Picture,
  frame: Frame,
  [sx, sy, sw, sh]: readonly [number, number, number, number],
  x: number,
  y: number,
  width: number,
  height: number,
): void {
  const { left, top, width: cutWidth, height: cutHeight } = frame.cut ?? { left: 0, top: 0, ...frame };
  const fromX = Math.max(sx, left);
  const fromY = Math.max(sy, top);
  const w = Math.min(sx + sw, left + cutWidth) - fromX;
  const h = Math.min(sy + sh, top + cutHeight) - fromY;
  if (w <= 0 || h <= 0) return;
  const across = width / sw;
  const down = height / sh;
  ctx.drawImage(
    img,
    frame.x + fromX - left,
    frame.y + fromY - top,
    w,
    h,
    x + (fromX - sx) * across,
    y + (fromY - sy) * down,
    w * across,
    h * down,
  );
}

/** Draws a whole frame with its top-left corner at (x, y), in its own size unless another is given. */
export function drawFrame(
  ctx: CanvasRenderingContext2D,
  img: Picture,
  frame: Frame,
  x: number,
  y: number,
  width = frame.width,
  height = frame.height,
): void {
  drawPart(ctx, img, frame, [0, 0, frame.width, frame.height], x, y, width, height);
}

/** Draws a frame with its middle at (x, y). */
export function drawCentred(
  ctx: CanvasRenderingContext2D,
  img: Picture,
  frame: Frame,
  x: number,
  y: number,
  scale = 1,
): void {
  const width = frame.width * scale;
  const height = frame.height * scale;
  drawFrame(ctx, img, frame, x - width / 2, y - height / 2, width, height);
}

/**
 * Draws a frame with its middle at (x, y). The frame is turned first and scaled afterwards, so it can look like a flat
 * object that turns on the ground. A negative scale mirrors it.
 */
export function drawTurned(
  ctx: CanvasRenderingContext2D,
  img: Picture,
  frame: Frame,
  x: number,
  y: number,
  turn: number,
  across = 1,
  down = across,
): void {
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(across, down);
  ctx.rotate(turn);
  drawCentred(ctx, img, frame, 0, 0);
  ctx.restore();
}
