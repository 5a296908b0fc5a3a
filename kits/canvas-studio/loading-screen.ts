import type { ScreenName } from '../../shell/sdk-names.ts';
import type { AssetEntry, AssetLoader } from './assets.ts';

/** The loading screen of a game. */
export interface Loading {
  /** Value of `gameState` while the game is loading. */
  state: string;
  /** Name under which the loading screen is reported to the host. */
  report?: ScreenName;
  /** Pictures of the loading screen. They are loaded first. */
  pictures: readonly AssetEntry[];
  /** Draws one frame. `loaded` is the loaded part of the game, from 0 to 1. */
  draw(ctx: CanvasRenderingContext2D, pictures: AssetLoader, loaded: number, delta: number): void;
}

const BAR_WIDTH = 300;

/** A loading screen with a framed bar on black, the percentage and a spinner. */
export function framedLoading(
  state: string,
  look: {
    /** Middle of the spinner, from the middle of the canvas. */
    spinner: readonly [x: number, y: number];
    /** Baseline of the percentage, from the middle of the canvas. */
    textY: number;
  },
): Loading {
  let spinnerRot = 0;
  return {
    state,
    pictures: [
      { id: 'loader', file: 'images/loader.png' },
      { id: 'loadSpinner', file: 'images/loadSpinner.png' },
    ],
    draw(ctx, pictures, loaded, delta) {
      const { width, height } = ctx.canvas;
      ctx.fillStyle = '#000000';
      ctx.fillRect(0, 0, width, height);
      ctx.fillStyle = '#ffffff';
      ctx.fillRect(width / 2 - BAR_WIDTH / 2, height / 2 + 20, BAR_WIDTH * loaded, 30);
      const frame = pictures.getImg('loader');
      ctx.drawImage(frame, (width - frame.width) / 2, (height - frame.height) / 2);

      const sign = pictures.getImg('loadSpinner');
      spinnerRot += 3 * delta;
      ctx.save();
      ctx.translate(width / 2 + look.spinner[0], height / 2 + look.spinner[1]);
      ctx.rotate(spinnerRot);
      ctx.drawImage(sign, -sign.width / 2, -sign.height / 2);
      ctx.restore();

      ctx.font = 'bold 40px arial';
      ctx.textAlign = 'left';
      ctx.fillText(`${Math.round(loaded * 100)}%`, width / 2, height / 2 + look.textY);
    },
  };
}

/**
 * A loading screen with a picture of the game and a bar that is half as wide as the canvas. The picture contains a
 * frame for the bar. `top` is the upper edge of this frame.
 */
export const picturedLoading = (state: string, bar: { top: number; colour: string }): Loading => ({
  state,
  pictures: [{ id: 'preloadImage', file: 'images/preloadImage.jpg' }],
  draw(ctx, pictures, loaded) {
    const { width } = ctx.canvas;
    ctx.drawImage(pictures.getImg('preloadImage'), 0, 0);
    ctx.fillStyle = bar.colour;
    ctx.fillRect(width / 4 + 2, bar.top + 2, (width / 2 - 4) * loaded, 16);
  },
});
