import { addButton } from './buttons.ts';
import { spiel } from './rules/state.ts';
import { layout } from './screens/hud.ts';
import { drawFinePicture, overlayHeight, overlayWidth } from './view/overlay.ts';
import type { World } from './world.ts';

const GROESSE = 27;

function place(): { x: number; y: number; size: number } {
  const { groesse, flach } = layout();
  const size = GROESSE * (flach ? 2 : groesse);
  // In a round the thumb is busy below: there it stands under the plates.
  return {
    x: overlayWidth() - size - 6,
    y: !flach && spiel.spielAktiv ? 46 * groesse : overlayHeight() - size - 8,
    size,
  };
}

/** Turns the sound off and on, on every screen. */
export function soundButton(world: World): void {
  const { x, y, size } = place();
  addButton({ w: size, h: size }, [x, y, 1], () => {
    world.ton.muted = !world.ton.muted;
    if (!world.ton.muted) world.klang.play('click');
  });
}

export function drawSoundButton(context: CanvasRenderingContext2D, muted: boolean): void {
  const { x, y, size } = place();
  drawFinePicture(context, muted ? 'ton_aus' : 'ton', x + size / 2, y + size / 2, size, size);
}
