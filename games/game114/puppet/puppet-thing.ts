import { cosine, type Point, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Puppet } from './data.ts';
import { PuppetPlayer } from './player.ts';

/** A jointed character on the screen. `view/puppet.ts` draws it from its parts. */
export class PuppetThing extends Thing {
  readonly player: PuppetPlayer;
  /** Called with the name of each event in the animations. */
  heard: (event: string) => void = () => undefined;
  /** How far the character is drawn above its position. */
  lift = 0;
  /** Name of a part that is hidden, whatever the outfits show. */
  without = '';

  constructor(name: string, puppet: Puppet, animation: string, x: number, y: number) {
    super(name, x, y);
    this.player = new PuppetPlayer(puppet, animation);
    this.does({
      step: (seconds) => {
        for (const event of this.player.step(seconds)) this.heard(event);
      },
    });
  }

  /** Screen position of the middle of a part that is w × h units large. */
  middleOf(name: string, w: number, h: number): Point {
    const { x, y } = this;
    const part = this.player.parts().find((one) => one.part === name);
    if (!part) return { x, y };
    const [c, s] = [cosine(part.angle), sine(part.angle)];
    const [right, down] = [(w / 2) * part.scaleX, (h / 2) * part.scaleY];
    return { x: x + part.x + right * c - down * s, y: y - this.lift + part.y + right * s + down * c };
  }

  dress(outfits: readonly string[]): void {
    this.player.undress();
    for (const outfit of outfits) this.player.wear(outfit);
  }
}
