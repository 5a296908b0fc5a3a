import { addButton } from './buttons.ts';
import { state } from './rules/state.ts';
import { layout } from './screens/hud.ts';
import { drawFinePicture, overlayHeight, overlayWidth } from './view/overlay.ts';
import type { World } from './world.ts';

const SIZE = 27;

function place(): { x: number; y: number; size: number } {
  const { zoom, isFlat } = layout();
  const size = SIZE * (isFlat ? 2 : zoom);
  // During a round on an upright phone, the thumb needs the lower edge. So the button is below the plates at the top.
  return {
    x: overlayWidth() - size - 6,
    y: !isFlat && state.spielAktiv ? 46 * zoom : overlayHeight() - size - 8,
    size,
  };
}

/** Adds the button that turns the sound off and on. Every screen has it. */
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
