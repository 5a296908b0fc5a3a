import { state } from '../rules/state.ts';

/** Draws a progress bar on a plain background, because no picture has loaded yet. */
export function renderLoading(context: CanvasRenderingContext2D, part: number): void {
  const [w, h] = [state.WEITE, state.HOEHE];
  const ground = context.createLinearGradient(0, 0, 0, h);
  ground.addColorStop(0, '#2b7fe0');
  ground.addColorStop(0.5, '#9fd3fa');
  ground.addColorStop(0.5, '#55ae36');
  ground.addColorStop(1, '#2f8a2c');
  context.fillStyle = ground;
  context.fillRect(0, 0, w, h);
  const bar = (wide: number, thick: number, colour: string, from = -wide / 2, to = wide / 2) => {
    context.strokeStyle = colour;
    context.lineWidth = thick;
    context.lineCap = 'round';
    context.beginPath();
    context.moveTo(w / 2 + from, h * 0.5);
    context.lineTo(w / 2 + to, h * 0.5);
    context.stroke();
  };
  const wide = Math.min(w * 0.6, 360);
  bar(wide, 34, '#1a1d42');
  bar(wide, 22, '#3a4088');
  bar(wide, 18, '#ffd23c', -wide / 2, -wide / 2 + wide * Math.max(0.02, part));
}
