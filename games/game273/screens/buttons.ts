import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing, ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';
import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import type { Touch } from '../../../platform/pointers.ts';

type Place = [layer: Layer, name: string, x: number, y: number, width: number, height: number, options?: ThingOptions];

/** The buttons of a screen. They act as soon as a finger comes down on them. */
export class Buttons {
  /** Returns whether a moving object covers the touched place. Then the touch is meant for that object. */
  covered: (touch: Touch) => boolean = () => false;
  /** The buttons on this layer are leaving the screen, and don't react any more. */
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

  /** A button without a click: `touched` plays another sound. */
  silent([layer, ...rest]: Place, touched: () => void): Thing {
    const answers = (touch: Touch) => layer !== this.leaving && !this.covered(touch);
    return asButton(this.screen, layer.picture(...rest), touched, { atOnce: true, answers });
  }
}
