import { addButton } from './buttons.ts';
import { state } from './rules/state.ts';
import { layout } from './screens/hud.ts';
import { drawFinePicture, overlayHeight, overlayWidth } from './view/overlay.ts';
import type { World } from './world.ts';

const SIZE = 27;

function place(): { x: number; y: number; size: number } {
  const { zoom, isFlat } = layout();
  const size = SIZE * (isFlat ? 2 : zoom);
  // In a round the thumb is busy below: there it stands under the plates.
  return {
    x: overlayWidth() - size - 6,
    y: !isFlat && state.spielAktiv ? 46 * zoom : overlayHeight() - size - 8,
    size,
  };
}

/** Turns the sound off and on, on every screen. */
export function soundButton(world: World): void {
  const { x, y, size } = place();
  addButton({ w: size, h: size }, [x, y, 1], () => {
    world.silence.muted = !world.silence.muted;
    if (!world.silence.muted) world.sounds.play('click');
  });
}

export function drawSoundButton(context: CanvasRenderingContext2D, muted: boolean): void {
  const { x, y, size } = place();
  drawFinePicture(context, muted ? 'sound_off' : 'sound', x + size / 2, y + size / 2, size, size);
}
