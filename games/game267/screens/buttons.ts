import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing, type ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';
import { openPage } from '../../../kits/event-sheet/services/open-page.ts';
import { soundCheck, type World } from '../world.ts';

type ButtonAction =
  | 'level'
  | 'credits'
  | 'pause'
  | 'back_to_menu'
  | 'play'
  | 'close_tutorial'
  | 'sound'
  | 'restart_level'
  | 'forward'
  | 'more_games';

/** Of several that show, the first of these is the main one. */
const MAIN: readonly ButtonAction[] = ['close_tutorial', 'play', 'forward', 'restart_level'];

class Button extends Thing {
  /** Which one it is of several that do the same. */
  index = 0;
  tapped: () => void = () => undefined;

  constructor(
    readonly buttonAction: ButtonAction,
    /** The panel it lies on. */
    readonly buttonPanel: string,
    picture: string,
    x: number,
    y: number,
    options: ThingOptions,
  ) {
    super('button', x, y, { picture, ...options });
  }
}

type Place = [layer: Layer, picture: string, x: number, y: number, width: number, height?: number];

/** The buttons of a screen. */
export class Buttons {
  private readonly all: Button[] = [];

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
  ) {
    world.buttons = this;
    // A panel's main button also answers the keys.
    for (const key of ['Enter', 'Space'])
      screen.keys.onPress(key, () =>
        MAIN.map((action) => this.find(action))
          .find(Boolean)
          ?.tapped(),
      );
  }

  /** The button at a place of the window. */
  at(place: Point): Button | undefined {
    return this.shown.find((button) => this.screen.touches.isOn(place, button));
  }

  private find(action: ButtonAction): Button | undefined {
    return this.shown.find(({ buttonAction }) => buttonAction === action);
  }

  /** Those that show now, each where it is: not yet those of a panel that slides in. */
  get shown(): Button[] {
    return this.all.filter(({ visible, layer }) => visible && layer?.visible && layer.answers && !layer.x && !layer.y);
  }

  add(buttonAction: ButtonAction, place: Place, tapped: () => void): Button {
    const [layer, picture, x, y, width, height = width] = place;
    const button = new Button(buttonAction, layer.name, picture, x, y, { width, height });
    button.tapped = tapped;
    this.all.push(button);
    layer.add(button);
    return asButton(this.screen, button, tapped, { click: () => this.world.sound.play('click') });
  }

  /** Leads to the store of this device. */
  addMoreGames([layer, x, y, size]: [layer: Layer, x: number, y: number, size: number]): Button {
    const { globals, exit } = this.world;
    const button = this.add('more_games', [layer, 'more', x, y, size], () => {
      const pages: Record<string, string> = { android: globals.GOOGLE_PLAY_PORTFOLIO, apple: globals.MYPLACE_APPLE };
      const page = pages[globals.appType];
      // Without a page of their own, the other games are where the player came from.
      if (page === '') exit();
      else if (page) openPage(page);
    });
    // Its picture leaves room around the button.
    button.outline = { radius: 0.33 };
    return button;
  }

  /** The player's switch for all sound; the page may turn it as well. */
  addSound([layer, x, y, size]: [layer: Layer, x: number, y: number, size: number]): Button {
    const { globals } = this.world;
    const button = this.add('sound', [layer, 'sound', x, y, size], () => {
      globals.soundStatus = 1 - globals.soundStatus;
    });
    const show = () => {
      button.frame = Number(globals.soundStatus) === 0 ? 0 : 1;
    };
    show();
    button.follows(() => {
      const before = button.frame;
      show();
      if (button.frame !== before) soundCheck(this.world);
    });
    return button;
  }
}
