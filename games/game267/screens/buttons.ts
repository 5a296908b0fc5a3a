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

/** The main button is the first of these that is visible. */
const MAIN: readonly ButtonAction[] = ['close_tutorial', 'play', 'forward', 'restart_level'];

class Button extends Thing {
  /** Number of this button among those with the same action, from 0. */
  index = 0;
  tapped: () => void = () => undefined;

  constructor(
    readonly buttonAction: ButtonAction,
    /** Name of the panel that the button is on. */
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
    // The Enter and Space keys press the main button.
    for (const key of ['Enter', 'Space'])
      screen.keys.onPress(key, () =>
        MAIN.map((action) => this.find(action))
          .find(Boolean)
          ?.tapped(),
      );
  }

  /** The button at a point of the window. */
  at(place: Point): Button | undefined {
    return this.shown.find((button) => this.screen.touches.isOn(place, button));
  }

  private find(action: ButtonAction): Button | undefined {
    return this.shown.find(({ buttonAction }) => buttonAction === action);
  }

  /** The visible buttons. Buttons on a panel that is still sliding in don't count. */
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

  /** Adds a button that opens the page with more games in this device's store. */
  addMoreGames([layer, x, y, size]: [layer: Layer, x: number, y: number, size: number]): Button {
    const { globals, exit } = this.world;
    const button = this.add('more_games', [layer, 'more', x, y, size], () => {
      const pages: Record<string, string> = { android: globals.GOOGLE_PLAY_PORTFOLIO, apple: globals.MYPLACE_APPLE };
      const page = pages[globals.appType];
      // If there is no such page, the player returns to where they came from.
      if (page === '') exit();
      else if (page) openPage(page);
    });
    // The picture leaves room around the button.
    button.outline = { radius: 0.33 };
    return button;
  }

  /** Adds the switch for all sound. Scripts of the page can also change this setting. */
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
