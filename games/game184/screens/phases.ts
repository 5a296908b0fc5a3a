import type { ScrollTo } from '../../../kits/event-sheet/behaviours/window.ts';
import { rectangle } from '../../../kits/event-sheet/geometry/outline.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import type { Match } from '../rules/match.ts';
import { isSolo, type Mode } from '../rules/modes.ts';
import type { World } from '../world.ts';
import type { BallPicture } from './ball.ts';
import { pixelButton } from './buttons.ts';
import { hints } from './corner-buttons.ts';
import { BOARD } from './main-menu.ts';
import type { Man } from './man.ts';
import { piece, Words } from './pieces.ts';

interface Parts {
  world: World;
  screen: GameScreen;
  game: Match;
  mode: Mode;
  people: readonly number[];
  isDown(player: number): boolean;
  /** The buttons of the match. A tap on one of them doesn't lead to the menu. */
  buttons: readonly Thing[];
  ball: BallPicture;
  camera: ScrollTo;
  /** Covers the pitch after the match. */
  veil: Layer;
  men: readonly Man[];
  home(): void;
  hasMarkers: boolean;
}

/** Seconds for which the result is shown at least: an earlier tap doesn't close it. */
const READ = 0.7;
/** A tap just beside AGAIN also presses it, because a tap anywhere else leads to the menu. */
const BROAD = rectangle(-0.7, -1.1, 0.7, 1.1);
const MARKERS = 0.3;
const BLINKS = 0.5;

/** Shows and plays what belongs to each phase: markers and whistle, the shout after a goal, the winner. */
export class Phases {
  private phase: Match['phase'] | undefined;
  private readonly layer: Layer;
  private markers: Thing[] = [];
  private readonly hints: ReturnType<typeof hints>;
  private rival: Words;
  private call: Thing | undefined;
  private again: Thing | undefined;
  private hero: Thing | undefined;
  /** The match has begun without a kick-off. Then there is no whistle, and the markers stay. */
  private isAtOnce = false;
  /** Whether the match counts for the ladder of rivals. It doesn't if it began as an online match. */
  private readonly climbs: boolean;

  constructor(private readonly parts: Parts) {
    const { screen, mode, world, people } = parts;
    const { online, ladder } = world;
    this.layer = screen.layer('calls', { parallax: 0 });
    this.climbs = isSolo(mode) && online.status === '';
    this.rival = new Words(this.layer, 175.5, 154, this.climbs ? `RIVAL ${ladder.rival + 1}` : online.status);
    if (!mode.players.includes('remote')) online.status = '';
    this.hints = hints(this.layer, people);
    if (parts.game.phase !== 'play') return;
    this.phase = 'play';
    this.isAtOnce = true;
  }

  /** Call it after each step of the match. */
  follow(): void {
    const { game, ball, hasMarkers, people, isDown } = this.parts;
    if (game.phase !== this.phase) {
      this.phase = game.phase;
      this.isAtOnce = false;
      this[game.phase]();
    }
    if (game.phase === 'play' && !this.isAtOnce) this.hints.watch(people.some(isDown));
    const isMarked = this.isAtOnce || game.phase === 'ready';
    if (isMarked && hasMarkers && game.time > MARKERS && this.markers.length === 0) this.mark();
    if (game.phase !== 'ready') return;
    ball.opacity = game.time > BLINKS && Math.floor(game.time * 10) % 2 ? 0 : 100;
  }

  private ready(): void {
    this.clear();
  }

  private play(): void {
    const { world, ball } = this.parts;
    ball.opacity = 100;
    this.clear();
    this.rival.text = '';
    world.sound.play('whistle');
  }

  private goal(): void {
    const { world, camera } = this.parts;
    this.clear();
    world.sound.play('goal');
    world.sound.play('explosion-1', { volume: -6 });
    camera.shake(5, 0.5);
    this.shout(0);
  }

  private over(): void {
    const { game, world, people, buttons, mode, screen, home } = this.parts;
    const blueWins = game.score[0] > game.score[1];
    this.clear();
    this.hints.remove();
    this.cheer(blueWins ? 0 : 1);
    this.shout(blueWins ? 1 : 2, 60);
    const isOurs = people.length === 0 || people.some((player) => (player % 2 === 1) === blueWins);
    world.sound.play(isOurs ? 'won' : 'lost');
    if (isOurs && this.climbs) {
      world.ladder.won();
      world.leaderboards.submit(BOARD, world.ladder.wins);
    } else if (this.climbs) world.ladder.lost();
    const again = piece(this.layer, 'again', 175, 160, { visible: !mode.players.includes('remote') });
    again.outline = BROAD;
    this.again = pixelButton(screen, world, again, () => {
      Object.assign(world.globals, { blue_score: 0, red_score: 0, Goal: -1 });
      world.restart();
    });
    const leadOn = () => this.phase === 'over' && home();
    screenOpened();
    screen.wait(READ, () => {
      // Quick taps that began earlier don't count, because the player hasn't seen the result yet.
      screenOpened();
      screen.touches.onTap(undefined, ({ from }) => {
        if (![again, ...buttons].some((button) => screen.touches.isOn(from, button))) leadOn();
      });
      for (const key of ['Enter', 'Space']) screen.keys.onPress(key, leadOn);
    });
  }

  /** Shows the winner in front of the darkened pitch. */
  private cheer(winner: 0 | 1): void {
    const { veil, men } = this.parts;
    veil.visible = true;
    const { picture, originY } = men[winner]!.body;
    const hero = piece(this.layer, picture, 175, 142, { animation: 'cheer', originY });
    this.hero = hero;
    hero.scaleTo(3);
    let time = 0;
    hero.does({
      step(seconds) {
        time += seconds;
        hero.frame = Math.floor(time * 10) % 6;
      },
    });
  }

  private mark(): void {
    const { game, mode } = this.parts;
    const above = this.parts.screen.layers.find(({ name }) => name === 'Score')!;
    const own = mode.players.indexOf('person');
    // In a match between two devices, each device marks only its own player.
    const isDuel = mode.players.length === 2 && this.parts.world.globals.game_state >= 12;
    this.markers = game.players.flatMap(({ x, y, player_no }, i) => {
      if (isDuel && i !== own) return [];
      const frame = mode.players[i] === 'computer' ? 4 + ((player_no - 1) % 2) : player_no - 1;
      return [piece(above, 'player_marker', x, y - 18, { frame, originY: 1.4 })];
    });
  }

  private clear(): void {
    for (const marker of this.markers) marker.remove();
    this.markers = [];
    this.call?.remove();
    this.again?.remove();
    this.hero?.remove();
    this.parts.veil.visible = false;
  }

  /** Large letters drop into the middle. */
  private shout(frame: number, y = 74): void {
    const call = piece(this.layer, 'call', 175, 40, { frame });
    this.layer.time.to(call, { y }, 0.2);
    this.call = call;
  }
}
