import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Stream } from '../../../platform/rooms/room.ts';
import { inputsOf, type Marker, newMarker, takeInputs } from '../online/marker.ts';
import { Copy, picture } from '../online/sync.ts';
import { Table } from '../online/table.ts';
import { ONLINE } from '../rules/pitch.ts';
import type { World } from '../world.ts';
import { Aim } from './aim.ts';
import { awaySign } from './away-sign.ts';
import { ClockBar } from './clock-bar.ts';
import { frameRate } from './frame-rate.ts';
import { Goals } from './goals.ts';
import { honours } from './honours.ts';
import { Pitch } from './pitch.ts';
import { scoreBar } from './score-bar.ts';
import { backButton, HEIGHT, WIDTH, write, writeMessage } from './stage.ts';
import { Turns } from './turns.ts';

const LOST = 'Opponent left the game / Back menu in 5 seconds';
/** Shown if no opponent has come yet. */
const ALONE = 'No connection / Back menu in 5 seconds';
const KICKED = 'Kicked (either could not connect to host or host quit)';
/** Seconds between two states at the start of a match. */
const STATE = 3;
/** Updates of the table per second. */
const RATE = 30;

/** A match on two devices. The first device in the room is blue, runs the match and decides. The second one is red. */
export function onlineMatch(world: World): GameScreen {
  const { globals, sound } = world;
  Object.assign(globals, { GlobalPlayer: 0, GlobalTurno: 0, Tempo: 26, GameState: 'waiting', notif: '' });
  const screen = new GameScreen('Game', WIDTH, HEIGHT);
  screen.backdrop = 'yard';
  const pitch = new Pitch(screen, ONLINE, [1, 2], sound);
  for (const { thing, team } of pitch.discs) thing.visible = team === 1;
  world.bola = pitch.ball;
  world.discs = pitch.discs.map(({ thing }) => thing);
  const markers: Marker[] = [];
  world.player = markers;

  const winner = honours(screen, 274);
  const layer = screen.layer('Game');
  const info = screen.layer('Info');
  const [left, right] = scoreBar(layer, 23);
  const clock = new ClockBar(layer);
  const message = writeMessage(info, 173, 'Whaiting...');
  const status = write(info, 'statusText', 640, 695, { points: 20, tint: 0xffffff });
  const back = backButton(info);
  frameRate(screen, info);

  let copy: Copy | undefined;
  let isOver = false;
  const isHost = () => globals.GlobalPlayer === 1;
  const say = (text: string, seconds = 0) => {
    message.text = text;
    if (seconds > 0)
      screen.wait(seconds, () => {
        if (message.text === text) message.text = '';
      });
  };
  const close = (after: number) => {
    isOver = true;
    back.remove();
    clock.hide();
    screen.wait(after, () => world.go('Login'));
  };
  const setGameState = (state: string) => {
    globals.GameState = state;
    table.send('gamestate-changed', state);
  };
  const table: Table = new Table(world.rooms(), globals, {
    joined(isFirst) {
      const { MyUsername: alias, ROOM_NAME } = globals;
      markers.length = 0;
      globals.GlobalPlayer = isFirst ? 1 : 2;
      if (isFirst) {
        markers.push(newMarker(table.me, alias, 1));
        status.text = "You're blue! Wait for an opponent ...";
        say(
          ROOM_NAME === 'RANDOM'
            ? `${alias}, wait for an opponent...`
            : `${alias}, invite a friend to room: ${ROOM_NAME}`,
        );
        return;
      }
      const host = table.players.find(({ number }) => number !== table.me);
      markers.push(newMarker(host?.number ?? 0, host?.alias ?? '', 1), newMarker(table.me, alias, 2));
      copy = new Copy(pitch);
      globals.GameState = 'organizando';
      status.text = "You're red! Wait for your opponent ...";
    },
    arrived(other) {
      markers.push(newMarker(other.number, other.alias, 2));
      status.text = 'Get ready !!!';
      setGameState('organizando');
      screen.wait(STATE, () => setGameState('READY'));
      screen.wait(2 * STATE, () => {
        globals.GlobalTurno = 1;
        setGameState('VALENDO');
      });
    },
    told(tag, data) {
      if (isOver) return;
      if (tag === 'gamestate-changed' && !isHost()) globals.GameState = String(data);
      if (tag === 'EndTurn') turns.told(data);
      if (tag === 'sync') copy?.take(data, markers);
      if (tag === 'input' && markers[1]) {
        const before = markers[1].inputBits;
        takeInputs(markers[1], data);
        turns.flickRed(markers[1], before);
      }
    },
    lost() {
      if (isOver) return;
      say(markers.length < 2 ? ALONE : LOST);
      close(4);
    },
    kicked() {
      if (isOver) return;
      say(KICKED);
      isOver = true;
      clock.hide();
    },
  });
  world.leaveRoom = () => table.leave();

  const goals = new Goals({
    winner,
    screen,
    pitch,
    markers,
    globals,
    sound,
    say,
    isHost,
    next: (side) => turns.give(side),
  });
  const turns = new Turns({ screen, pitch, globals, markers, clock, status, table, sound, goals });
  world.calls = { SetGameState: setGameState, EndTurn: (side) => turns.EndTurn(side) };
  const aim = new Aim(world, screen, pitch, {
    width: 240,
    height: 120,
    beyond: 'arrow',
    mayAim: ({ team }) => !isOver && turns.isOurs && team === globals.GlobalPlayer,
    flick: (disc, way) => turns.flick(disc, way, aim),
  });
  asButton(screen, back, () => {
    sound.play('back');
    close(1);
  });
  screen.back = () => back.removed || close(1);
  awaySign(info, table, markers, () => isOver);

  const inputs = new Stream(table, 'input', RATE);
  const pictures = new Stream(table, 'sync', RATE);
  screen.rule((seconds) => {
    copy?.step();
    if (isOver) return;
    const { GameState } = globals;
    if (screen.once.now('organizando', GameState === 'organizando')) {
      say('GET READY');
      for (const { thing } of pitch.discs) thing.visible = true;
    }
    if (screen.once.now('READY', GameState === 'READY')) say('READY', 2);
    if (screen.once.now('VALENDO', GameState === 'VALENDO')) sound.play('whistle');
    const [blue, red] = markers;
    if (GameState === 'VALENDO' && blue && red) {
      left.text = `${blue.alias}    ${blue.goals}`;
      right.text = `${red.goals}    ${red.alias}`;
    }
    const own = markers.find(({ peerId }) => peerId === table.me);
    if (own) turns.record(own, aim);
    if (!copy) pitch.care();
    goals.step();
    turns.step(seconds);
    if (!blue || !red) return;
    if (isHost()) pictures.offer(seconds, () => picture(pitch, markers));
    else if (own) inputs.offer(seconds, () => inputsOf(own));
  });
  return screen;
}
