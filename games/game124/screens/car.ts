import type { Looks } from '../../../kits/canvas-studio/race/garage.ts';
import { type Machine, tune } from '../../../kits/canvas-studio/race/machine.ts';
import { RaceVehicle } from '../../../kits/canvas-studio/race/race-vehicle.ts';
import type { Racer } from '../../../kits/canvas-studio/race/racer.ts';
import { back } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import aPartsPosData from '../assets/tables/carLayouts.json';
import type { CarPart } from '../assets.ts';
import type { DragRacing } from '../world.ts';

type Shown = Machine & Looks;

/** A car from the side, drawn from its parts. */
export class CarElement extends RaceVehicle {
  readonly aPartsPosData = aPartsPosData;

  constructor(
    private readonly game: DragRacing,
    isUser: boolean,
    override readonly oCarTypeData: Shown,
    /** The car's state in a race. In the garage it is null. */
    readonly racer: Racer | null = null,
    tweens: Tweens = game.studio.tweens,
  ) {
    super(isUser, oCarTypeData, isUser ? 283 : 230, isUser ? 0.75 : 0.63, tweens, back.out);
    tune(oCarTypeData);
  }

  /** The end of the exhaust, or a point that is `behind` pixels of the car's picture behind that end. */
  exhaust(behind: number): { x: number; y: number } {
    const { xExhaust, yExhaust, yGround } = this.layout;
    return { x: this.x + (xExhaust - behind) * this.scale, y: this.y + (yExhaust + yGround) * this.scale };
  }

  render(): void {
    const { layout, bodyRot, wheelRot, scale, x, y, oCarTypeData: car } = this;
    const { pictures, studio } = this.game;
    const { yGround, wheelScale } = layout;
    this.part(`shadow${car.shadow}` as CarPart, layout.xShadow, layout.yShadow);
    this.part('brakes', layout.xBrakes, layout.yBrakes);
    for (const wheel of [layout.xLeftWheel, layout.xRightWheel]) {
      const height = y + (layout.yWheels + yGround) * scale;
      pictures.turned(`rim${car.rims}` as 'rim0', x + wheel * scale, height, wheelRot, scale * wheelScale);
    }
    // Only the body rocks. The other parts stay level.
    const { ctx } = studio;
    ctx.save();
    ctx.translate(x, y);
    ctx.rotate(bodyRot);
    this.sheet.centred(`colour${car.colour}` as CarPart, 0, yGround * scale, scale);
    ctx.restore();
    if (this.racer && this.racer.nitroBoost > 0) this.renderJet(this.racer.nitroBoost);
  }

  private get layout() {
    return aPartsPosData[this.oCarTypeData.body]!;
  }

  private get sheet() {
    return this.game.cars[this.oCarTypeData.body]!;
  }

  private part(name: CarPart, x: number, y: number): void {
    const { scale } = this;
    this.sheet.centred(name, this.x + x * scale, this.y + (y + this.layout.yGround) * scale, scale);
  }

  /** Draws the nitro jet. The stronger the boost, the longer the jet. Its height flickers. */
  private renderJet(boost: number): void {
    const { pictures, studio } = this.game;
    const { width, height } = pictures.frame('nitroJet');
    const { x, y } = this.exhaust(0);
    const long = width * boost * this.scale;
    const high = height * 2 * studio.world.random() * this.scale;
    pictures.at('nitroJet', x - long, y - high / 2, long, high);
  }
}
