import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Random } from '../../../platform/random.ts';

const BURST = {
  count: 50,
  speed: 300,
  speedSpread: 50,
  size: 20,
  sizeSpread: 20,
  acceleration: -150,
  life: 1,
  spin: 180,
};
const EVERY = 0.5;
const COLOURS = [0xffd54a, 0xff5a5f, 0x3fa7ff, 0x58d368, 0xffffff, 0xb57bff];

/** Bits of paper fly over the table while `isOn` is true. */
export class Celebration {
  isOn = false;
  private wait = 0;

  constructor(
    private readonly layer: Layer,
    private readonly random: Random,
  ) {}

  step(seconds: number): void {
    if (!this.isOn) {
      this.wait = 0;
      return;
    }
    this.wait -= seconds;
    if (this.wait > 0) return;
    this.wait += EVERY;
    const { layer, random } = this;
    for (let i = 0; i < 4; i++) {
      const burst = new Burst('', 100 + random() * 1000, 40 + random() * 460, BURST, random);
      burst.picture = '';
      burst.tint = COLOURS[Math.floor(random() * COLOURS.length)]!;
      layer.add(burst);
    }
  }
}
