import { CornerScreen } from '../CornerScreen.ts';
import { getSprite, main, settings } from '../globals.ts';
import type { Layer } from '../Layer.ts';
import { ON_MOUSE_DOWN, ON_MOUSE_UP } from '../settings.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';

const ASIDE = 225;

interface SelectPlayersOptions {
  /** Adds background and title to the screen, beneath the buttons. */
  decorate(layer: Layer): void;
  /** Called when this screen has been removed. */
  choose(twoPlayers: boolean): void;
}

/** Asks whether one player plays against the computer, or two players share the device. */
export class CSelectPlayers extends CornerScreen {
  constructor(private readonly options: SelectPlayersOptions) {
    super('s_oSelectPlayers');
    const { layer } = this;
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
    options.decorate(layer);
    for (const [image, x, twoPlayers] of [
      ['but_p1', -ASIDE, false],
      ['but_p2', ASIDE, true],
    ] as const) {
      const button = new CGfxButton(CANVAS_WIDTH / 2 + x, CANVAS_HEIGHT / 2, getSprite(image), layer);
      button.addEventListenerWithParams(ON_MOUSE_DOWN, this.onSelectPlayer, this, twoPlayers);
    }
    const _oButExit = new CGfxButton(0, 0, getSprite('but_exit'), layer);
    _oButExit.addEventListener(ON_MOUSE_UP, this._onExit, this);
    this.addCorners({ left: ['fullscreen'], right: [_oButExit, 'audio'] });
  }

  onSelectPlayer(twoPlayers: boolean): void {
    this.unload();
    this.options.choose(twoPlayers);
  }

  private _onExit(): void {
    this.unload();
    main().gotoMenu();
  }
}
