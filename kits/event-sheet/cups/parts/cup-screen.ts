import { back } from '../../../../platform/ease.ts';
import { screenOpened } from '../../../../platform/pointers.ts';
import { asButton } from '../../controls/button.ts';
import { curtain } from '../../controls/curtain.ts';
import type { Panel } from '../../controls/panel.ts';
import type { Layer } from '../../scene/layer.ts';
import { GameScreen } from '../../scene/screen.ts';
import type { Thing } from '../../scene/thing.ts';
import { type Cup, type Fonts, playMusic, say } from '../cup.ts';
import { type Lettering, Written } from './lettering.ts';
import { type ButtonPlace, type Edge, LOOKS, type Look, MenuButton } from './menu-button.ts';
import { putShirt, type ShirtPlace } from './shirt.ts';
import { isUpright, seenOn } from './upright.ts';

export const WIDTH = 800;
export const HEIGHT = 450;
/** Size of the area that the picture of the ground covers, around the middle of the screen. */
const GROUND = { width: 1240, height: 640 };
export const DARK = 0x12154a;

export interface ButtonOptions {
  caption?: string | (() => string);
  /** Shows this picture, `size` units wide and high, instead of a button from `LOOKS` with a caption. */
  picture?: string;
  size?: number;
  look?: Look;
  edges?: readonly Edge[];
  /** The position from which the button slides in. */
  from?: { x?: number; y?: number };
  /** Whether Enter and the space bar press the button. */
  isMain?: boolean;
}

/** A screen of a cup: a lawn as background, with buttons, texts and shirts. */
export class CupScreen extends GameScreen {
  readonly ground: Layer;
  readonly buttons: MenuButton[] = [];
  /** Buttons of the teams, on the screen where the player chooses one. */
  readonly teams: MenuButton[] = [];
  /** Panels that can open over the screen. */
  readonly windows: Panel[] = [];
  private main: MenuButton | undefined;
  private close: ((next: () => void) => boolean) | undefined;
  private readonly narrow = new Map<Layer, number>();

  constructor(
    readonly cup: Cup,
    name: string,
    /** `isBare`: without the ground and the menu music. `isSudden`: visible at once, without fading in. */
    private readonly options: { isBare?: boolean; isSudden?: boolean } = {},
  ) {
    super(name, WIDTH, HEIGHT);
    this.ground = this.layer('Background', { fill: 0x1c4a35, parallax: 0 });
    if (!options.isBare) {
      const picture = this.ground.picture('ground', WIDTH / 2, HEIGHT / 2, GROUND.width, GROUND.height);
      picture.follows(() => {
        const { w, h } = this.seen;
        const growth = Math.max(1, w / GROUND.width, h / GROUND.height);
        picture.width = GROUND.width * growth;
        picture.height = GROUND.height * growth;
      });
    }
    this.does({
      follow: () => {
        for (const [layer, width] of this.narrow) layer.zoom = isUpright(this) ? Math.max(1, this.seen.w / width) : 1;
      },
    });
    // A script of the page can also switch the sound.
    this.rule(() => cup.functions.checkSound());
    if (!options.isBare) playMusic(cup);
    for (const key of ['Enter', 'Space'])
      this.keys.onPress(key, () => this.main && this.open.includes(this.main) && this.press(this.main));
  }

  /**
   * Call this when the screen is complete: it fades the screen in, and lets `leave()` fade it out. The device's back
   * button first closes an open panel.
   */
  begin(): this {
    this.close ??= curtain(this, { colour: DARK, opens: this.options.isSudden ? 0 : 0.22, closes: 0.16 });
    const goBack = this.back;
    this.back = () => {
      // This includes a panel that is already closing: the player may have pressed the button twice.
      const open = this.windows.find(({ layer }) => layer.visible);
      if (open) open.close();
      else goBack();
    };
    return this;
  }

  /** In an upright window, enlarges these layers until `width` units fill the window. */
  enlarge(width: number, ...layers: Layer[]): void {
    for (const layer of layers) this.narrow.set(layer, width);
  }

  /** Opens another screen. If this screen is already closing, nothing happens. */
  goTo(name: string): void {
    this.leave(() => this.cup.go(name));
  }

  leave(next: () => void): void {
    if (!this.close) next();
    // Cancel all waiting actions of this screen, because they could open yet another one.
    else if (this.close(next)) this.time.clear();
  }

  /** Writes a text, in the player's language if the game has a translation. */
  write(
    layer: Layer,
    font: keyof Fonts,
    x: number,
    y: number,
    text: string | (() => string),
    options?: Lettering,
  ): Written {
    const { cup } = this;
    const says = typeof text === 'string' ? () => say(cup, text) : text;
    return layer.add(new Written(font, cup.fonts[font], x, y, says, options));
  }

  title(text: string | (() => string), y = 34, layer = this.layer('Title', { parallax: 0 })): Written {
    const title = this.write(layer, 'titletext', WIDTH / 2, y, text, { scale: 0.84, most: 560 });
    this.enlarge(600, layer);
    // A tall window shows more above the screen, so the title moves halfway up to the window's edge.
    title.follows(() => {
      title.y = y + 0.5 * seenOn(this, layer).y;
    });
    return title;
  }

  button(buttonId: number, [layer, x, y]: ButtonPlace, options: ButtonOptions, tapped: () => void): MenuButton {
    const { size = 56, look = 'back', edges = [], from, isMain = false } = options;
    const sign = typeof options.caption === 'string' ? this.cup.choices.signs?.[options.caption] : undefined;
    const [picture, wide, high] = sign ?? [options.picture, size, size];
    const caption = sign ? undefined : options.caption;
    const { frame, width, height } = picture ? { frame: 0, width: wide, height: high } : LOOKS[look];
    const button = layer.add(
      new MenuButton(this, buttonId, x, y, edges, { width, height, frame, picture: picture ?? 'menubutton' }),
    );
    if (caption !== undefined)
      button.caption = this.write(layer, 'bigtext', x, y, caption, {
        scale: look === 'start' ? 1.15 : 0.9,
        most: width * 0.8,
      });
    if (from) {
      Object.assign(button.at, from);
      this.time.to(button.at, { x, y }, 0.6, { ease: back.out });
    }
    button.tapped = tapped;
    button.follow();
    this.buttons.push(button);
    if (isMain) this.main = button;
    return asButton(this, button, tapped, { click: () => this.cup.sound.play('click') });
  }

  /** Adds buttons a second late, so that players who still tap as in the match see the result first. */
  afterPlay(add: () => void): void {
    this.wait(1, () => {
      screenOpened();
      add();
    });
  }

  /** Buttons that can be pressed now: visible, and not covered. */
  get open(): MenuButton[] {
    const { x, y, w, h } = this.seen;
    const isSeen = (button: MenuButton) => {
      const at = button.seenAt;
      return at.x > x && at.x < x + w && at.y > y && at.y < y + h && this.touches.isOn(at, button);
    };
    return this.buttons.filter((button) => button.shows && isSeen(button));
  }

  /** Presses a button from the keyboard, just as a tap does. */
  press(button: MenuButton): void {
    this.cup.sound.play('click');
    button.tapped();
  }

  /** Adds a team's shirt. It changes when `team` returns another team. */
  shirt(layer: Layer, team: () => number, x: number, y: number, size: number, place?: ShirtPlace): Thing {
    return putShirt(this.cup, layer, team, [x, y, size], place);
  }
}
