import type { Picture } from '../../../kits/canvas-studio/frames.ts';
import type { CountryFlags } from '../rules/countries.ts';

const RADIUS = 8;
/** Flags are stored at this many times their usual size, because some screens enlarge them. */
const SHARPNESS = 2;

/** Flags with round corners. Each flag is clipped only once, because clipping is too slow to repeat in every frame. */
export class FlagPictures {
  private readonly cut = new Map<number, HTMLCanvasElement>();
  private cutFrom: Picture | undefined;

  constructor(
    private readonly countries: CountryFlags,
    private readonly sheet: () => Picture,
  ) {}

  /** Draws a flag with its middle at a point. */
  draw(ctx: CanvasRenderingContext2D, id: number, x: number, y: number, scale: number): void {
    const { bWidth, bHeight } = this.countries.getBData(id);
    const [width, height] = [bWidth * scale, bHeight * scale];
    ctx.drawImage(this.get(id), x - width / 2, y - height / 2, width, height);
  }

  private get(id: number): HTMLCanvasElement {
    const sheet = this.sheet();
    // The real sheet can replace a blank one while the game runs.
    if (sheet !== this.cutFrom) this.cut.clear();
    this.cutFrom = sheet;
    const flag = this.cut.get(id) ?? this.cutOut(sheet, id);
    this.cut.set(id, flag);
    return flag;
  }

  private cutOut(sheet: Picture, id: number): HTMLCanvasElement {
    const { bX, bY, bWidth: width, bHeight: height } = this.countries.getBData(id);
    const flag = document.createElement('canvas');
    flag.width = Math.round(width * SHARPNESS);
    flag.height = Math.round(height * SHARPNESS);
    const context = flag.getContext('2d')!;
    context.scale(flag.width / width, flag.height / height);
    context.beginPath();
    context.moveTo(RADIUS, 0);
    context.arcTo(width, 0, width, height, RADIUS);
    context.arcTo(width, height, 0, height, RADIUS);
    context.arcTo(0, height, 0, 0, RADIUS);
    context.arcTo(0, 0, width, 0, RADIUS);
    context.clip();
    context.drawImage(sheet, bX, bY, width, height, 0, 0, width, height);
    return flag;
  }
}
