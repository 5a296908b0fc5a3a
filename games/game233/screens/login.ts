import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { type Field, keyboard } from './keyboard.ts';
import { dim, gardenScreen, write } from './stage.ts';

const PAUSE = 0.2;
const BAND = { w: 384, h: 416, top: 132 };
/** The text of each field before a player writes into it. */
const FIRST = ['PLAYER', 'RANDOM'];

/** The login screen: name, room, and the two ways to play. */
export function login(world: World): GameScreen {
  const { globals, sound } = world;
  // The player may come from a match on two devices.
  world.leaveRoom();
  Object.assign(globals, { GlobalPlayer: 0, GlobalTurno: 0, GameState: 'waiting', notif: '' });

  const screen = gardenScreen('Login');
  const layer = screen.layer('fields');
  // Strings of paper flags between the trees.
  for (let i = -3; i <= 3; i++) layer.picture('band', 640 + i * BAND.w, BAND.top, BAND.w, BAND.h, { originY: 0 });
  layer.picture('title', 640, 89, 1000, 122);
  const fields = (
    [
      ['nameField', 223, 679, globals.MyUsername],
      ['roomField', 307, 680.5, globals.ROOM_NAME],
    ] as const
  ).map(([name, y, x, text]): Field => {
    const frame = layer.picture(name, 640, y, 307, 70);
    return { frame, text: write(layer, name, x, y, { points: 18, tint: 0xffffff, text }) };
  }) as [Field, Field];
  const status = screen.layer('status');
  if (!world.rooms()) {
    status.picture('keyboard', 210, 409, 330, 112);
    const options = { points: 23, bold: true, tint: 0xff7a70, width: 296, text: 'Multiplayer not supported' };
    write(status, 'loginStatusText', 210, 406, options);
  }
  const online = layer.picture('online', 640, 405, 300, 93);
  // Without a room server the button for online matches is pale, but it still reacts.
  if (!world.rooms()) online.opacity = 55;
  const local = layer.picture('local', 640, 510, 300, 93);

  // This listener comes before the keyboard's, because the same key press closes the keyboard.
  screen.keys.onPress('Enter', () => {
    if (!keys.isOpen) leaveTo('GameOFF')();
  });
  const keys = keyboard(screen, world, fields);
  // If the page changes the name or the room, the fields show it at once, and the match uses it.
  const set = [globals.MyUsername, globals.ROOM_NAME];
  screen.rule(() => {
    status.visible = !keys.isOpen;
    [globals.MyUsername, globals.ROOM_NAME].forEach((text, i) => {
      if (text !== set[i]) fields[i]!.text.text = set[i] = text;
    });
  });
  for (const [i, field] of fields.entries())
    asButton(screen, field.frame, () => {
      if (FIRST.includes(field.text.text.toUpperCase())) field.text.text = '';
      globals.activeTextTeclado = i + 1;
      keys.open();
    });
  const leaveTo = (name: 'Game' | 'GameOFF') => () => {
    if (keys.isOpen || !screen.once.now('leaves')) return;
    sound.play('click');
    const [own, room] = fields.map(({ text }) => text);
    own!.text ||= 'PLAYER';
    room!.text ||= 'RANDOM';
    globals.MyUsername = own!.text;
    globals.ROOM_NAME = room!.text;
    dim(name === 'Game' ? online : local);
    screen.touches.active = false;
    screen.wait(PAUSE, () => world.go(name));
  };
  asButton(screen, online, leaveTo('Game'), { atOnce: true });
  asButton(screen, local, leaveTo('GameOFF'), { atOnce: true });
  world.calls = { writeKey: keys.writeKey };
  screen.back = () => (keys.isOpen ? keys.close() : world.exit());
  return screen;
}
