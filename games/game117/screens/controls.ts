import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import { isHandheld } from '../../../platform/device.ts';
import { NOT_CHOSEN } from '../rules/record.ts';
import { BUTTONS, DRAG, TILT } from '../rules/steering.ts';
import type { Motorbike } from '../world.ts';

/** Height of the strip with the pause and mute buttons. Fingers on it don't steer. */
const TOP = 60;
const STEERS = ['steerLeft', 'steerRight', 'steerTouch'] as const;
const CHOICE = { width: 130, above: 35, below: 50 };

const HELD = { multiTouch: true } as const;

/**
 * Whether the player can steer with fingers. Some tablets report that they are desktops, and may also have a keyboard.
 */
export const isTouched = ({ studio }: Motorbike): boolean => studio.device.isMobile || isHandheld();

/** Handles a new position of the device, in degrees. */
export function devOrientHandler({ tilt, steering, studio }: Motorbike, event: Partial<DeviceOrientationEvent>): void {
  const { canvas } = studio;
  Object.assign(tilt.oTiltData, { gamma: event.gamma ?? 0, beta: event.beta ?? 0, alpha: event.alpha ?? 0 });
  steering.tilt(tilt.oTiltData, canvas.width > canvas.height);
}

/** Starts to listen to the selected way to steer. */
export function setControl(game: Motorbike): void {
  const { studio, steering } = game;
  const { canvas, device } = studio;
  if (steering.controlMethod === TILT) {
    window.addEventListener('deviceorientation', game.heldOtherwise);
  } else if (steering.controlMethod === DRAG) {
    const whole = { aRect: () => [0, TOP, canvas.width, canvas.height] as const };
    studio.addRect('steerTouch', whole, { ...HELD, isDraggable: true });
  } else {
    if (isTouched(game)) {
      studio.addRect('steerLeft', { aRect: () => [0, TOP, canvas.width / 2, canvas.height] }, { ...HELD });
      studio.addRect('steerRight', { aRect: () => [canvas.width / 2, TOP, canvas.width, canvas.height] }, { ...HELD });
    }
    if (!device.isMobile) {
      studio.addKey('steerRight', 39);
      studio.addKey('steerLeft', 37);
    }
  }
}

export function clearControl(game: Motorbike): void {
  const { userInput } = game.studio;
  window.removeEventListener('deviceorientation', game.heldOtherwise);
  for (const id of STEERS) {
    userInput.removeHitArea(id);
    userInput.removeKey(id);
  }
}

/** Handles a press on an area or key that steers. Returns false if `id` isn't one of them. */
export function steer({ steering }: Motorbike, id: string, oData: HitData): boolean {
  if (id === 'steerLeft') steering.leftSteer = oData.isDown ? 1 : 0;
  else if (id === 'steerRight') steering.rightSteer = oData.isDown ? -1 : 0;
  else if (id === 'steerTouch') steering.drag(oData);
  else return false;
  steering.known.add(id);
  return true;
}

/** Finds out whether the device reports its tilt, and selects the player's last way to steer. */
export async function probeTilt(game: Motorbike): Promise<void> {
  if (!isTouched(game) || !('DeviceOrientationEvent' in window)) return;
  await game.tilt.probe();
  chooseByRecord(game);
}

export function chooseByRecord({ saveDataHandler, steering, tilt }: Motorbike): void {
  const stored = saveDataHandler.getControlState();
  const wanted = stored === NOT_CHOSEN ? TILT : stored;
  steering.controlMethod = wanted === TILT && !tilt.hasTilt ? BUTTONS : wanted;
}

/** Runs if the player allows the game to read the device's tilt only after `probeTilt` has ended. */
export function tiltFound(game: Motorbike): void {
  const { gameState } = game.studio;
  // The way to steer must not change during a race.
  if (gameState !== 'game' && gameState !== 'pause') chooseByRecord(game);
  if (gameState !== 'tut' && gameState !== 'pause') return;
  removeChoice(game);
  addChoice(game);
}

/** The ways to steer that this device offers, and the distance of each button from the middle. */
export function choices(game: Motorbike): readonly (readonly [method: number, x: number])[] {
  if (!isTouched(game)) return [];
  if (!game.tilt.hasTilt)
    return [
      [BUTTONS, -75],
      [DRAG, 75],
    ];
  return [
    [TILT, -150],
    [BUTTONS, 0],
    [DRAG, 150],
  ];
}

export function addChoice(game: Motorbike): void {
  const { studio } = game;
  const { canvas } = studio;
  for (const [method, dx] of choices(game)) {
    const aRect = () => {
      const x = canvas.width / 2 + dx;
      const y = canvas.height / 2;
      return [x - CHOICE.width / 2, y - CHOICE.above, x + CHOICE.width / 2, y + CHOICE.below] as const;
    };
    studio.addRect(`controlBut${method}`, { aRect }, {});
  }
}

const removeChoice = ({ studio }: Motorbike) => {
  for (const method of [TILT, BUTTONS, DRAG]) studio.userInput.removeHitArea(`controlBut${method}`);
};

export function choose(game: Motorbike, method: number): void {
  const { saveDataHandler: record, steering } = game;
  steering.controlMethod = method;
  record.setControlState(method);
  record.saveData();
}
