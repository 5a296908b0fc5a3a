import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { oImageIds } from '../assets.ts';
import type { TableTennis } from '../world.ts';

/** The two buttons that choose how a finger steers the bat. Devices without a touch screen don't have them. */
export function controlButtons(game: TableTennis, from: 'Credits' | 'Pause'): [string, ButtonDescriptor][] {
  if (!game.studio.device.isMobile) return [];
  const isFirst = game.controlState === 0;
  return [
    [`control0From${from}`, game.pictures.button(isFirst ? 'control0OnBut' : 'control0OffBut', [0.5, 1], [-50, -52])],
    [`control1From${from}`, game.pictures.button(isFirst ? 'control1OffBut' : 'control1OnBut', [0.5, 1], [50, -52])],
  ];
}

export function chooseControl(game: TableTennis, mode: 0 | 1): void {
  const { saveDataHandler: record, studio } = game;
  game.controlState = mode;
  record.setControlState(mode);
  record.saveData();
  const { control0OnBut, control0OffBut, control1OnBut, control1OffBut } = oImageIds;
  if (mode === 0) {
    studio.panel?.switchBut(control0OffBut, control0OnBut);
    studio.panel?.switchBut(control1OnBut, control1OffBut);
  } else {
    studio.panel?.switchBut(control0OnBut, control0OffBut);
    studio.panel?.switchBut(control1OffBut, control1OnBut);
  }
}
