import { newCanvas } from '../../../base/canvas.ts';
import type { Light } from '../../light.ts';
import { buildCamera, type Camera, type CameraPlan } from '../../renderer/camera.ts';
import type { Model } from '../../renderer/model.ts';
import { type Rendered, type RenderOptions, render } from '../../renderer/render.ts';

/** A scene with a glossy floor: a blurred mirror image of the scene shows through the slightly transparent floor. */
export function renderGlossy(
  model: Model,
  plan: CameraPlan,
  light: Light,
  { blur = 1, ...options }: RenderOptions & { blur?: number } = {},
): Rendered & { camera: Camera } {
  const camera = buildCamera(plan);
  const above = render(model, camera, light, options);
  const below = render(model, buildCamera(plan, true), light, {
    ...options,
    fine: Math.max(2, (options.fine ?? 3) - 1),
  });
  const [canvas, g] = newCanvas(plan.w, plan.h);
  g.drawImage(above.canvas, 0, 0);
  g.globalCompositeOperation = 'destination-over';
  g.filter = `blur(${blur}px)`;
  g.drawImage(below.canvas, 0, 0);
  g.filter = 'none';
  return { canvas, far: above.far, camera };
}
