import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { VEIL } from '../../../platform/veil.ts';
import { Link } from '../online/link.ts';
import { Thumb } from '../rules/computer.ts';
import { ALL, COMMON, TINY } from '../rules/kinds.ts';
import { advance, type Happening, newMatch } from '../rules/match.ts';
import { isSolo, type Mode, ONLINE_MENU } from '../rules/modes.ts';
import { SharedScore } from '../rules/shared-score.ts';
import { PITCH, TUNE } from '../rules/tune.ts';
import type { World } from '../world.ts';
import { AwaySigns } from './away-signs.ts';
import { BallPicture } from './ball.ts';
import { besideScore, keepAt, pixelButton, soundButton } from './buttons.ts';
import { cornerButtons } from './corner-buttons.ts';
import { dust } from './dust.ts';
import { DARK } from './main-menu.ts';
import { LOOKS, Man } from './man.ts';
import { Phases } from './phases.ts';
import { piece } from './pieces.ts';
import { scoreBoard } from './score-board.ts';
import { hear } from './sounds.ts';
import { stage } from './stage.ts';
import { thumbs } from './thumbs.ts';

/** Values of `game_state` for special matches: one without markers, and one without a kick-off. */
const BARE = 4;
const AT_ONCE = 4.5;
/** Seconds for which a decided match is still shown after the other players have left. */
const FAREWELL = 4;
/** Seconds before the match continues, so that a player who has reconnected can see the situation. */
const READY = 1;

export function match(world: World, mode: Mode): GameScreen {
  const { globals, random, online, sound, adverts } = world;
  const state = globals.game_state;
  const isOnline = mode.players.includes('remote');
  const people = mode.players.flatMap((who, i) => (who === 'person' ? [i + 1] : []));
  const balls = isSolo(mode) && world.ladder.rival < 2 ? COMMON : ALL;
  const kind = mode.tiny ? TINY : balls[Math.floor(random() * balls.length)]!;
  const game = newMatch(random, globals, mode.players.length, kind);
  for (const [i, player] of game.players.entries()) {
    player.is_cpu = mode.players[i] === 'computer';
    player.cpu_rival = player.is_cpu && state > ONLINE_MENU;
  }
  if (state === AT_ONCE) {
    game.phase = 'play';
    game.ball.pace = Math.min(2, game.ball.pace);
  }
  world.player_ = game.players;
  world.ball = game.ball;
  const score = new SharedScore(game, globals);

  const { screen, back, camera } = stage(world, 'ground');
  const ground = screen.layer('shadows');
  const net = screen.layer('net');
  const goals = [PITCH.left - 7, PITCH.right + 7].map((x) => piece(screen.layer('goals'), 'goal', x, PITCH.y));
  goals[1]!.mirrored = true;
  const pitch = screen.layer('pitch');
  const above = screen.layer('Score');
  const men = game.players.map((player, i) => new Man(player, mode.players[i] === 'computer', ground, pitch, above));
  const ball = new BallPicture(ground, net, pitch);

  const veil = screen.layer('veil', { fill: VEIL.colour, opacity: VEIL.alpha * 100, visible: false });
  const gui = screen.layer('GUI', { parallax: 0 });
  scoreBoard(gui, globals);
  const home = () =>
    leave(() => {
      if (isOnline) online.leave();
      const goBack = () => {
        globals.game_state = state > ONLINE_MENU ? ONLINE_MENU : 0;
        world.restart();
      };
      if (game.phase === 'over' && !isOnline) adverts.showInterstitial(goBack);
      else goBack();
    });
  const buttons = [
    pixelButton(screen, world, keepAt(screen, piece(gui, 'back', 0, 0), besideScore(-1)), home, 'back'),
    soundButton(screen, gui, world, besideScore(1)),
  ];
  const isDown = thumbs(screen, people, buttons);
  cornerButtons(screen, gui, people, isDown);
  screen.back = home;

  const phases = new Phases({
    world,
    screen,
    game,
    mode,
    people,
    isDown,
    buttons,
    ball,
    camera,
    veil,
    men,
    home,
    hasMarkers: state !== BARE,
  });
  const skill = world.ladder.skill(!isSolo(mode));
  const computers = game.players.map(({ player_no }) => new Thumb(game, player_no, skill));
  const computer = (player: number) => computers[player - 1]!.press();
  const press = () => game.players.map(({ is_cpu, player_no: player }) => (is_cpu ? computer(player) : isDown(player)));
  const link = isOnline ? new Link(game, online, people[0]!) : undefined;
  if (isOnline) online.begin(people[0]!, LOOKS[people[0]! - 1]!);
  if (isOnline) sound.play('found');
  const signs = new AwaySigns(above, game, people[0]!);

  let [beat, farewell, wait] = [0, 0, 0];
  screen.rule((seconds) => {
    const away = game.phase === 'over' ? [] : online.away;
    signs.show(away);
    wait = away.length > 0 ? READY : wait - seconds;
    if (link && wait > 0) {
      link.tell(seconds);
      return;
    }
    if (!game.isEcho) score.take();
    const happened: Happening[] = advance(game, link ? link.take(isDown(people[0]!), computer) : press());
    score.tell();
    hear(sound, happened);
    show(happened);
    phases.follow();
    beat += seconds * (game.phase === 'goal' || game.phase === 'over' ? 8 : 2.5);
    back.frame = Math.floor(beat) % 4;
    link?.tell(seconds);
    if (!online.isBroken) return;
    farewell += seconds;
    if (Math.max(...game.score) < TUNE.goals || farewell > FAREWELL) {
      const { status } = online;
      online.leave(status || 'CONNECTION LOST');
      globals.game_state = ONLINE_MENU;
    }
  });

  function show(happened: readonly Happening[]): void {
    for (const [i, man] of men.entries()) {
      const player = game.players[i]!;
      const look = online.looks.get(player.player_no);
      if (isOnline && look !== undefined) man.wear(look);
      if (happened.includes('shot') && game.last === player) man.kick();
      if (player.speed > 60 && random() < 0.12) dust(ground, player.x, player.y + 1);
      man.show(game);
    }
    for (const goal of goals) goal.frame = game.mouth > PITCH.mouth ? 2 : 0;
    ball.show(game);
    pitch.sort(({ y }) => y);
    if (happened.includes('shot')) dust(ground, game.ball.x, game.ball.y);
    if (happened.includes('post')) camera.shake(2, 0.2);
  }

  const leave = curtain(screen, { ...DARK, closes: 0.3 });
  if (!isOnline) adverts.loadInterstitial();
  show([]);
  return screen;
}
