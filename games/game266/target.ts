import { say } from '../../kits/event-sheet/cups/cup.ts';
import type { Setting } from '../../kits/event-sheet/cups/parts/corner.ts';
import type { TextStore } from '../../platform/storage.ts';
import type { World } from './world.ts';

const KEY = 'targetStatus';
const HELPS = 'HELPS YOU BY SHOWING WHERE THE BALL GOES.';
const HARDER = 'HARDER MODE, BUT YOU EARN DOUBLE POINTS';

/** Whether the target shows where a ball goes. Without this help, points count double. The setting is stored. */
export class Target {
  isOn: boolean;

  constructor(private readonly store: TextStore) {
    this.isOn = store.read(KEY) !== '0';
  }

  turn(): void {
    this.isOn = !this.isOn;
    this.store.write(KEY, this.isOn ? '1' : '0');
  }
}

/** The switch for the target on the settings panel. */
export const targetSetting = (cup: World): Setting => ({
  text() {
    const { isOn } = cup.target;
    return `TARGET: ${isOn ? 'ON' : 'OFF'}\n${say(cup, isOn ? HELPS : HARDER).replace(/^(.{14,22}?) /, '$1\n')}`;
  },
  isOn: () => cup.target.isOn,
  turn: () => cup.target.turn(),
});
