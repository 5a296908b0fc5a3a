import type { Container, Sprite } from 'pixi.js';
import { HOP, type Outcome, ResultScreen } from '../board-games/result-screen.ts';

interface Podium {
  /** The pictures of both sides' pieces. After a draw the pieces stand in this order. */
  pieces: readonly [string, string];
  /** Height of the empty space below the pieces in their pictures. */
  foot?: number;
  /** The side that has won. Null after a draw. */
  winner: 0 | 1 | null;
  /** The result that is reported to the host. */
  outcome: Outcome;
  /** Whether a human has won. Then there is confetti. */
  hasHumanWon: boolean;
  /** Duration of the game. */
  seconds: number;
}

/** Positions of the pieces on the podium. */
const HIGH = { x: 149, y: 0 };
const LOW = { x: 51, y: 37 };
const OVERLAP = 4;
const LARGEST = 1.6;
const CLOCK = { at: 1 / 1.9, above: 30, time: 65 };
const TIME = { size: 50, colour: 0xd5bb85 };
const MARGIN = 16;
/** Distance from the middle of the word to the bottom of the podium. */
const WORD = 14;

/** Hours, minutes and seconds. */
export function timeText(seconds: number): string {
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

/** The result of a game: the winner's piece on the podium, a word for the result, and the duration. */
export class PodiumScreen extends ResultScreen {
  private readonly foot = this.addCard();
  private readonly group: Container = this.getSprite();
  private readonly word: Sprite;
  private readonly clock: Sprite;
  private readonly time: Container;
  private readonly home: Sprite;
  /** The height of podium and pieces before the winner begins to hop. */
  private readonly standing: number;

  constructor(private readonly result: Podium) {
    super();
    const { pieces, foot = 0, winner, hasHumanWon, seconds } = result;
    const podium = this.getBimap('win1', undefined, this.group);
    const [first, second] = pieces.map((image) => this.getBimap(image, undefined, this.group)) as [Sprite, Sprite];
    podium.y = first.height - foot - OVERLAP;
    if (winner === null) {
      first.position.set(HIGH.x - first.width, HIGH.y);
      second.position.set(HIGH.x, HIGH.y);
    } else {
      const [high, low] = winner === 0 ? [first, second] : [second, first];
      high.position.set(HIGH.x - high.width / 2, HIGH.y);
      low.position.set(LOW.x - low.width / 2, LOW.y);
      this.celebrate(high, this.group, hasHumanWon);
    }
    this.standing = this.group.height;
    this.main.playSpriteSound(hasHumanWon ? 'won' : winner === null ? 'drawn' : 'lost');
    this.word = this.getBimap(winner === null ? 'draw' : hasHumanWon ? 'winner' : 'youLose');
    this.word.anchor.set(0.5);
    this.clock = this.getBimap('fs_clock');
    const time = this.addText(TIME.size, TIME.colour, 0, 0);
    time.text = timeText(seconds);
    this.time = time;
    this.home = this.getBimap('home_copy', () => this.mainMenuClick());
    this.home.visible = false;
    this.onResize();
  }

  /** Closes the screen at once, without sliding it out. */
  override mainMenuClick(): void {
    this.main.openHome();
    this.close();
  }

  protected override get outcome(): Outcome {
    return this.result.outcome;
  }

  protected override openWayOn(): void {
    this.home.visible = true;
    this.onResize();
  }

  override onResize(): void {
    super.onResize();
    const { group, word, clock, time, home, built, main } = this;
    const middle = built.width / 2;
    // Use the current size of the screen, and start from its middle, which doesn't move.
    const top = (built.height - main.sHeight) / 2;
    clock.position.set(middle - clock.width / 2, top + main.sHeight * CLOCK.at);
    time.position.set(middle, clock.y + CLOCK.time);
    const room = clock.y - top - CLOCK.above - MARGIN;
    const scale = Math.min(LARGEST, room / (this.standing + HOP.height));
    group.scale.set(scale);
    group.position.set(middle - group.width / 2, clock.y - CLOCK.above - this.standing * scale);
    word.position.set(middle, clock.y - CLOCK.above - WORD);
    home.position.set(middle - home.width / 2, this.aboveBottom(home.height));
    this.layoutFoot(this.foot, [home]);
    if (!home.visible) this.foot.visible = false;
  }
}
