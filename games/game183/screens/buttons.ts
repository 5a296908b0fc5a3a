import { Animation } from '../../../kits/event-sheet/behaviours/animation.ts';
import { asButton, asSwitch } from '../../../kits/event-sheet/controls/button.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { setFullScreen } from '../../../platform/full-screen.ts';
import type { Channel } from '../rules/record.ts';
import type { Edges, Stage } from './stage.ts';

export const BUTTON = { w: 160, h: 140 };
/** Shows frame 0, the pressed button, for an eighth of a second. Then frame 1 returns. */
const PRESSED = { frames: 2, speed: 8, from: 0 };

type Place = (edges: Edges) => readonly [x: number, y: number];

interface Options {
  w?: number;
  h?: number;
  /** Name of the sound for a press. An empty name is silent. */
  sound?: string;
  /** Acts when the finger is lifted. Only then do browsers allow full screen or open a page. */
  onRelease?: boolean;
  answers?: () => boolean;
}

/** Creates the buttons of a screen. */
export class Buttons {
  constructor(
    private readonly stage: Stage,
    private readonly layer: Layer,
  ) {}

  add(name: string, place: Place, pressed: () => void, options: Options = {}): Thing {
    const { stage, layer } = this;
    const { w = BUTTON.w, h = BUTTON.h, sound = 'button', onRelease = false, answers } = options;
    const thing = stage.keep(layer.picture(name, 0, 0, w, h, { frame: 1 }), place);
    const animation = thing.does(new Animation(thing));
    return asButton(stage.screen, thing, pressed, {
      atOnce: !onRelease,
      answers: () => thing.frame === 1 && answers?.() !== false,
      click: () => {
        if (sound) stage.world.sound.play(sound, { tag: 'Sound' });
        animation.play('', PRESSED);
      },
    });
  }

  /** A switch for sound or music. Its click is played at the volume from before the press. */
  channel(channel: Channel, place: Place): Thing {
    const { stage, layer } = this;
    const { globals, record } = stage.world;
    const name = channel === 'Sound' ? 'button_sound' : 'button_music';
    const thing = stage.keep(layer.picture(name, 0, 0, BUTTON.w, BUTTON.h), place);
    return asSwitch(
      stage.screen,
      thing,
      () => globals[`${channel}_Status`] !== 0,
      () => record.turn(channel),
      { atOnce: true, click: () => this.click() },
    );
  }

  fullscreen(place: Place): Thing {
    const { stage, layer } = this;
    const { globals } = stage.world;
    const thing = stage.keep(layer.picture('button_fullscreen', 0, 0, BUTTON.w, BUTTON.h), place);
    const turn = (on: boolean) => {
      globals.Fullscreen = on ? 1 : 0;
      setFullScreen(on);
    };
    return asSwitch(stage.screen, thing, () => globals.Fullscreen !== 0, turn, { click: () => this.click() });
  }

  private click(): void {
    this.stage.world.sound.play('button', { tag: 'Sound' });
  }
}
