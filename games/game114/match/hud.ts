import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { KICKS } from '../rules/series.ts';
import { MATCHES } from '../rules/tournament.ts';
import { write } from '../screens/lettering.ts';
import { CALLS, type Call } from '../word-sheets.ts';
import type { World } from '../world.ts';

const BOARD = { w: 190, h: 84, edge: 10, top: 8 };
/** Frames of the lamp that shows a penalty. */
const LAMP = { open: 0, next: 1, goal: 2, missed: 3 };

/** The scoreboards of both teams, the points, and the words across the pitch. */
export class Hud {
  private readonly layer: Layer;
  private readonly boards: (() => void)[];
  /** The y below the last word, where the points appear. */
  private below = 0;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
  ) {
    this.layer = screen.layer('hud');
    this.boards = [this.board(true), this.board(false)];
    const at = (thing: Thing) => thing.does(new Anchor(screen, thing, ['left', 'bottom']));
    at(this.layer.picture('trophy', 36, 442, 50, 56));
    const { globals } = world;
    at(write(this.layer, 64, 446, () => `${globals.match + 1}/${MATCHES}`, { scale: 0.37, align: 'left' }));
  }

  pauseButton(): Thing {
    return this.layer.picture('pausebutton', 816, 441, 58, 62);
  }

  /** Updates both scoreboards. */
  show(): void {
    for (const board of this.boards) board();
  }

  /** Shows a word across the pitch for a moment. */
  call(call: Call, seconds = 1.2, size = 1): void {
    const { layer, screen } = this;
    this.below = 292 + 70 * size;
    const word = layer.picture('goalMissed', 427, 292, 400 * size, 110 * size, { frame: CALLS[call] });
    spring(screen, word, 0.4, 0.35);
    screen.time.to(word, { opacity: 0 }, 0.25, { delay: seconds, done: () => word.remove() });
  }

  points(points: number): void {
    const { layer, screen, below } = this;
    const text = write(layer, 427, below, () => `+${points}`, { scale: 0.4 });
    screen.time.to(text, { y: text.y - 22, opacity: 0 }, 0.6, { delay: 0.7, done: () => text.remove() });
  }

  private board(isOurs: boolean): () => void {
    const { layer, screen, world } = this;
    const { globals } = world;
    // Keep this match's series, because `world.run` replaces it when the match is over.
    const { series } = world.run;
    const left = isOurs ? BOARD.edge : screen.width - BOARD.edge - BOARD.w;
    const edge = isOurs ? 'left' : 'right';
    const x = (inside: number) => left + (isOurs ? inside : BOARD.w - inside);
    const at = <T extends Thing>(thing: T): T => {
      thing.does(new Anchor(screen, thing, [edge, 'top']));
      return thing;
    };
    const back = at(layer.picture('hudboard', left + BOARD.w / 2, BOARD.top + BOARD.h / 2, BOARD.w, BOARD.h));
    const flag = at(layer.picture('flags', x(34), BOARD.top + 39, 72, 72));
    const team = () => (isOurs ? globals.selectedTeam : globals.opponent);
    const kicks = () => (isOurs ? series.ours : series.theirs);
    at(write(layer, x(103), BOARD.top + 29, () => world.teams.codeOf(team()), { scale: 0.27 }));
    const goals = () => String(kicks().filter(Boolean).length);
    const count = at(write(layer, x(157), BOARD.top + 39, goals, { scale: 0.42, most: 34 }));
    count.tint = 0xffe27a;
    const lamps = Array.from({ length: KICKS }, (_, i) =>
      at(layer.picture('hudxo', x(74 + 15.4 * i), BOARD.top + 51.5, 18, 18)),
    );
    return () => {
      const isTurn = (globals.penalty % 2 === 0) === isOurs;
      back.frame = (isOurs ? 0 : 2) + (isTurn ? 1 : 0);
      flag.frame = team();
      // In sudden death the boards show only the last penalties.
      const first = Math.max(0, Math.floor(globals.penalty / 2) + 1 - KICKS);
      lamps.forEach((lamp, i) => {
        const kick = kicks()[first + i];
        const isNext = isTurn && first + i === Math.floor(globals.penalty / 2);
        const frame = kick === undefined ? (isNext ? LAMP.next : LAMP.open) : kick ? LAMP.goal : LAMP.missed;
        if (frame >= LAMP.goal && lamp.frame < LAMP.goal) spring(screen, lamp, 2.2, 0.4);
        lamp.frame = frame;
      });
    };
  }
}
