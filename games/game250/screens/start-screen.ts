import { frame } from '../rules/atlas.ts';
import { state, surroundings } from '../rules/state.ts';
import { drawFinePicture, drawNumberCentred, drawOverlay, overlayHeight, overlayWidth } from '../view/overlay.ts';
import { layout, menuScale } from './hud.ts';

const BUTTON_PLAY = frame('button_play');
const ANZEIGE_HIGHSCORE = frame('highscore');

/** Draws the title and one button over the pitch. */
export function drawStart(context: CanvasRenderingContext2D, pressed: boolean): void {
  const time = surroundings.now() / 1000;
  const { isFlat } = layout();
  const g = menuScale();
  const middle = overlayWidth() / 2;
  const part = (x: number, y: number) => [x / overlayWidth(), y / overlayHeight()] as const;
  const shade = context.createLinearGradient(0, 0, 0, state.HOEHE);
  const strength = isFlat ? [0.66, 0.56, 0.5] : [0.62, 0.2, 0.46];
  strength.forEach((alpha, i) => {
    shade.addColorStop(i / 2, `rgba(18,26,92,${alpha})`);
  });
  context.fillStyle = shade;
  context.fillRect(0, 0, state.WEITE, state.HOEHE);
  const titleY = Math.max(74 * g, overlayHeight() * 0.5 - 118 * g);
  drawFinePicture(context, 'title', middle, titleY + 2 * Math.sin(time * 1.7), 206 * g, 135.5 * g);
  const buttonY = overlayHeight() * (isFlat ? 0.64 : 0.68);
  const pulse = pressed ? 0.93 : 1 + 0.03 * Math.sin(time * 4.5);
  drawOverlay(context, BUTTON_PLAY, ...part(middle, buttonY), 0.5 * g * pulse);
  if (state.highscore === 0) return;
  // On an upright phone, the record is below the ball.
  const y = isFlat ? buttonY + 76 * g : overlayHeight() * 0.93;
  drawFinePicture(context, 'plate_wide', middle, y, 96 * g, 36 * g);
  drawOverlay(context, ANZEIGE_HIGHSCORE, ...part(middle, y - 8.4 * g), 0.23 * g);
  drawNumberCentred(context, state.highscore, middle, y + 5 * g, Math.min(0.5, 0.3 * g), { room: 80 * g });
}
