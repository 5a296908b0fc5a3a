import { type AssetData, drawFrame } from './frames.ts';

/** A button: how it is drawn, and where it can be pressed. */
export interface ButtonDescriptor {
  oImgData: AssetData;
  /** Frame in the sheet; "none" for the whole image. */
  id: string;
  /** Anchor in fractions of the canvas: [1, 0] is the top-right corner. */
  align: readonly [number, number];
  /** Middle of the button, in canvas pixels from the anchor. */
  aPos: readonly [number, number];
  scale?: number;
  /** The button keeps its shape. Other buttons swell and shrink all the time. */
  noMove?: boolean;
  /** Width of the border around the button where a press still counts, in canvas pixels. */
  reach?: number;
  /** The button leads out of the game. It ignores a mouse until its screen has been visible for half a second. */
  leadsOut?: boolean;
}

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Position and size of a button on a canvas of this size, without animations. */
export function buttonBox(button: ButtonDescriptor, canvas: { width: number; height: number }): Box {
  const frame = button.oImgData.oData.oAtlasData[button.id]!;
  const scale = button.scale ?? 1;
  const width = frame.width * scale;
  const height = frame.height * scale;
  return {
    left: canvas.width * button.align[0] + button.aPos[0] - width / 2,
    top: canvas.height * button.align[1] + button.aPos[1] - height / 2,
    width,
    height,
  };
}

/** A button that shows a whole picture. */
export const pictureButton = (
  oImgData: AssetData,
  align: ButtonDescriptor['align'],
  aPos: ButtonDescriptor['aPos'],
  scale = 1,
): ButtonDescriptor => ({ oImgData, id: 'none', align, aPos, scale, noMove: true });

/**
 * Animation of a button. `across` and `down`: distance from its place. `swell`: canvas pixels that are added to its
 * width and taken from its height. `sunk`: share of its size by which it shrinks while it is pressed.
 */
interface Motion {
  across?: number;
  down?: number;
  swell?: number;
  sunk?: number;
}

export function drawButton(
  ctx: CanvasRenderingContext2D,
  button: ButtonDescriptor,
  { across = 0, down = 0, swell = 0, sunk = 0 }: Motion = {},
): void {
  const { left, top, width, height } = buttonBox(button, ctx.canvas);
  const { img, oData } = button.oImgData;
  drawFrame(
    ctx,
    img,
    oData.oAtlasData[button.id]!,
    left + across - swell / 2 + (width * sunk) / 2,
    top + down + swell / 2 + height * sunk,
    width * (1 - sunk) + swell,
    height * (1 - sunk) - swell,
  );
}
