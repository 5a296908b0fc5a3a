import { type Container, Graphics, type Sprite } from 'pixi.js';
import { VEIL } from '../../../platform/veil.ts';
import { type Button, sheetButton } from '../engine/button.ts';
import type { Game } from '../engine/game.ts';
import type { PictureName } from '../picture-list.ts';
import { sprite } from '../screens/sprite.ts';
import { Board, group } from '../screens/window.ts';

const LONG = 760;
const WIDE = 310;
const PLACES = [-240, -80, 80, 240];
/** Sizes of the buttons. They need space between them, and the button to continue is the largest. */
const SIZE = 0.8;
const LARGEST = 1;
/** The dark layer reaches this many pixels in each direction, which is more than any window needs. */
const FAR = 4000;

interface PauseActions {
  replay(): void;
  quit(): void;
  resume(): void;
}

/** The panel over the table while the game is paused. Its buttons: new match, menu, sound, continue. */
export class PausePanel {
  readonly view: Container;
  private readonly back: Board;
  private readonly heading: Sprite;
  private readonly buttons: readonly Button[];
  private readonly mute: Button;

  constructor(
    private readonly game: Game,
    private readonly actions: PauseActions,
  ) {
    const button = (name: PictureName, act: () => void) => {
      const made = sheetButton(game.pictures, name, act);
      made.scale.set(SIZE);
      return made;
    };
    const veil = new Graphics().rect(-FAR, -FAR, 2 * FAR, 2 * FAR).fill(VEIL.colour);
    veil.alpha = VEIL.alpha;
    this.back = new Board(game.pictures, 'panel', LONG, WIDE);
    this.heading = sprite(game.pictures, 'paused');
    this.mute = button('muteButton', () => this.toggleSound());
    this.buttons = [
      button('replayButton', actions.replay),
      button('quitButton', actions.quit),
      this.mute,
      button('playButtonSmall', actions.resume),
    ];
    this.buttons[this.buttons.length - 1]!.scale.set(LARGEST);
    this.view = group(veil, this.back, this.heading, ...this.buttons);
    this.view.visible = false;
    this.showSound();
  }

  resize(): void {
    const { width: w, height: h, upright } = this.game;
    this.view.position.set(upright ? w / 2 + 25 : w / 2, upright ? h / 2 : h / 2 - 75);
    const [wide, high] = upright ? [WIDE, LONG + 60] : [LONG, WIDE];
    this.back.resize(wide, high);
    this.heading.y = 24 - high / 2;
    this.heading.scale.set(upright ? 0.78 : 1);
    this.buttons.forEach((button, i) => {
      const along = PLACES[i]!;
      button.position.set(upright ? 0 : along, upright ? along + 14 : 4);
    });
  }

  /** Runs in each step. A press beside the panel continues the game. */
  update(): void {
    const { view, back } = this;
    const { pointer } = this.game;
    if (!view.visible || !pointer.isDown) return;
    const { w, h } = back.size;
    const inside = Math.abs(pointer.x - view.x) < w / 2 && Math.abs(pointer.y - view.y) < h / 2;
    if (!inside && pointer.closes) this.actions.resume();
  }

  private toggleSound(): void {
    const { sound, sdk } = this.game;
    sound.on = !sound.on;
    this.showSound();
    void sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: 0, sfxVolume: sound.on ? 1 : 0 });
    this.actions.resume();
  }

  private showSound(): void {
    const frames = this.game.pictures.frames('muteButton');
    const first = this.game.sound.on ? 0 : 2;
    this.mute.frames = { out: frames[first]!, over: frames[first + 1]! };
  }
}
