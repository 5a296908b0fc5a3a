import type { DragPanel } from './panel.ts';

/** Draws the light of a low sun behind the car. It turns, lies flat on the road, and doesn't slide with the panel. */
export function start(panel: DragPanel): void {
  const { ctx, assetLib, delta } = panel.game.studio;
  const flare = assetLib.getImg('topFlare');
  panel.flareRot += delta / 3;
  for (const [across, down, opacity] of [
    [2, 0.2, 0.8],
    [0.2, 0.2, 0.6],
  ] as const) {
    ctx.save();
    ctx.globalAlpha = opacity;
    ctx.translate(375, 260);
    ctx.scale(across, down);
    ctx.rotate(panel.flareRot);
    ctx.drawImage(flare, -flare.width / 2, -flare.height / 2);
    ctx.restore();
  }
  panel.backdrop('panels0', 0);
}

export const credits = (panel: DragPanel): void => panel.backdrop('panels1', 0);
