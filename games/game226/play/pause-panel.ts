import type { Container, NineSliceSprite } from 'pixi.js';
import { type Button, sheetButton } from '../engine/button.ts';
import type { Game } from '../engine/game.ts';
import type { PictureName } from '../picture-list.ts';
import { board, group } from '../screens/window.ts';

const LONG = 760;
const WIDE = 290;
const PLACES = [-240, -80, 80, 240];
/** Of the buttons: they need air between them. */
const SIZE = 0.9;

interface PauseActions {
  replay(): void;
  quit(): void;
  resume(): void;
}

/** Over the table while the player pauses: again, home, sound, on. */
export class PausePanel {
  readonly view: Container;
  private readonly back: NineSliceSprite;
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
    this.back = board(game.pictures, 'panel', LONG, WIDE);
    this.mute = button('muteButton', () => this.toggleSound());
    this.buttons = [
      button('replayButton', actions.replay),
      button('quitButton', actions.quit),
      this.mute,
      button('playButtonSmall', actions.resume),
    ];
    this.view = group(this.back, ...this.buttons);
    this.view.visible = false;
    this.showSound();
  }

  resize(): void {
    const { width: w, height: h, upright } = this.game;
    this.view.position.set(upright ? w / 2 + 25 : w / 2, upright ? h / 2 : h / 2 - 75);
    this.back.width = upright ? WIDE : LONG;
    this.back.height = upright ? LONG : WIDE;
    this.buttons.forEach((button, i) => {
      const along = PLACES[i]!;
      button.position.set(upright ? 0 : along, upright ? along - 6 : -6);
    });
  }

  /** Each step: a press beside the panel goes on with the game. */
  update(): void {
    const { view, back } = this;
    const { pointer } = this.game;
    if (!view.visible || !pointer.isDown) return;
    const inside = Math.abs(pointer.x - view.x) < back.width / 2 && Math.abs(pointer.y - view.y) < back.height / 2;
    if (inside) return;
    pointer.spend();
    this.actions.resume();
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
