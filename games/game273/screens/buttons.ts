import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing, ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';
import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import type { Touch } from '../../../platform/pointers.ts';

type Place = [layer: Layer, name: string, x: number, y: number, width: number, height: number, options?: ThingOptions];

/** The buttons of a screen. They act as soon as a finger comes down on them. */
export class Buttons {
  /** Whether something that moves lies over the place that is touched: the touch is meant for that. */
  covered: (touch: Touch) => boolean = () => false;
  /** Its buttons are on their way out, and answer no more. */
  leaving: Layer | undefined;

  constructor(
    private readonly screen: GameScreen,
    private readonly sound: Sound,
  ) {}

  add(place: Place, touched: () => void): Thing {
    return this.silent(place, () => {
      this.sound.play('click');
      touched();
    });
  }

  /** One whose touch has a sound of its own. */
  silent([layer, ...rest]: Place, touched: () => void): Thing {
    const answers = (touch: Touch) => layer !== this.leaving && !this.covered(touch);
    return asButton(this.screen, layer.picture(...rest), touched, { atOnce: true, answers });
  }
}
