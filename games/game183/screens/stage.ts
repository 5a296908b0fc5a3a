import { Cover } from '../../../kits/event-sheet/behaviours/window.ts';
import { curtain } from '../../../kits/event-sheet/controls/curtain.ts';
import { FontText, type FontTextOptions } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { HEIGHT, type ScreenName, WIDTH, type World } from '../world.ts';

/** Size of the room's picture, which is larger than the screen. */
const ROOM = { w: 2048, h: 1208 };
/** Seconds of a fade, which takes 17 steps. */
const FADE = 17 / 60;
const SMALLEST = 0.5;
/**
 * Seconds after which the host is asked to close the page, and after which another screen opens if the page is still
 * there.
 */
const CLOSES = 0.3;
const STAYS = 1.5;

/** Edges and middle of what the window shows. */
export interface Edges {
  left: number;
  right: number;
  top: number;
  bottom: number;
  cx: number;
  cy: number;
  /** Gap between neighbouring buttons. */
  gap: number;
}

/** What all screens have in common: the room, the gap between buttons, the volumes, and the way out. */
export class Stage {
  readonly screen: GameScreen;
  readonly background: Layer;
  private leaveBy: ((next: () => void) => boolean) | undefined;

  constructor(
    readonly world: World,
    name: string,
    picture = 'background',
  ) {
    const screen = new GameScreen(name, WIDTH, HEIGHT);
    this.screen = screen;
    this.background = screen.layer('Background');
    const room = this.background.picture(picture, WIDTH / 2, HEIGHT / 2, ROOM.w, ROOM.h);
    room.does(new Cover(screen, room));
    world.record.read();
    screen.rule(() => this.settle());
    this.settle();
  }

  get edges(): Edges {
    const { x, y, w, h } = this.screen.seen;
    const gap = this.world.globals.Current_Distance;
    return { left: x, right: x + w, top: y, bottom: y + h, cx: x + w / 2, cy: y + h / 2, gap };
  }

  /** Keeps an object in its place in windows of every shape. */
  keep<T extends Thing>(thing: T, place: (edges: Edges) => readonly [x: number, y: number]): T {
    const follow = () => {
      [thing.x, thing.y] = place(this.edges);
    };
    follow();
    thing.follows(follow);
    return thing;
  }

  write(layer: Layer, font: string, text: () => string, options: FontTextOptions = {}): FontText {
    const thing = layer.add(new FontText(font, 0, 0, options));
    const follow = () => {
      thing.text = text();
    };
    follow();
    thing.follows(follow);
    return thing;
  }

  /** Call it when the screen is complete. The screen fades in, and then reacts to touches. */
  open(): GameScreen {
    this.leaveBy = curtain(this.screen, { opens: FADE, closes: FADE, answersOpen: true });
    return this.screen;
  }

  /** Fades out once, then opens another screen. */
  leave(next: ScreenName): void {
    this.leaveBy?.(() => this.world.go(next));
  }

  /** Fades out and leaves the game. If neither the host nor the browser closes the page, another screen opens. */
  exit(next: ScreenName): void {
    const { screen, world } = this;
    this.leaveBy?.(() => {
      window.close();
      screen.wait(CLOSES, () => world.exit());
      screen.wait(STAYS, () => world.go(next));
    });
  }

  private settle(): void {
    const { globals, record, sound } = this.world;
    const width = typeof innerWidth === 'number' ? innerWidth : WIDTH;
    globals.Size_Difference = Math.max(SMALLEST, width / WIDTH);
    globals.Current_Distance = globals.DISTANCE_BETWEEN_OBJECTS * globals.Size_Difference;
    record.settle();
    sound.setVolume('Sound', globals.Sound);
    sound.setVolume('Music', globals.Music);
  }
}
