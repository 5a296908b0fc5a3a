import { type AssetData, drawFrame, gridFrame } from './frames.ts';
import { stage } from './stage.ts';

/** Draws one frame of a sheet. It can be turned and scaled around its middle. */
export class BasicSprite {
  x = 0;
  y = 0;
  rotation = 0;
  scaleX = 1;
  scaleY = 1;
  offsetX = 0;
  offsetY = 0;
  /** The sprite will be removed from the game's list of effects. */
  removeMe = false;

  constructor(
    readonly oImgData: AssetData,
    readonly radius: number,
    public frameNum = 0,
  ) {}

  setFrame(frameNum: number): void {
    this.frameNum = frameNum;
  }

  render(ctx = stage.ctx): void {
    const { spriteWidth, spriteHeight } = this.oImgData.oData;
    ctx.save();
    ctx.translate(this.x, this.y);
    ctx.rotate(this.rotation);
    ctx.scale(this.scaleX, this.scaleY);
    drawFrame(
      ctx,
      this.oImgData.img,
      gridFrame(this.oImgData, this.frameNum),
      -spriteWidth / 2 + this.offsetX,
      -spriteHeight / 2 + this.offsetY,
    );
    ctx.restore();
  }
}

/** A sprite with an animation, which plays once or repeats. */
export class AnimSprite extends BasicSprite {
  /** Position in the animation's list of frames. */
  frameInc = 0;
  animEndedFunc: ((this: AnimSprite) => void) | null = null;
  private once = false;
  private frames: readonly number[] = [];

  constructor(
    oImgData: AssetData,
    private readonly fps: number,
    radius: number,
    animId: string,
  ) {
    super(oImgData, radius);
    this.setAnimType('loop', animId);
  }

  get centreX(): number {
    return this.oImgData.oData.spriteWidth / 2;
  }

  get centreY(): number {
    return this.oImgData.oData.spriteHeight / 2;
  }

  setAnimType(mode: 'once' | 'loop', animId: string): void {
    this.once = mode === 'once';
    this.frames = this.oImgData.oData.oAnims?.[animId] ?? [0];
    this.frameInc = 0;
    this.frameNum = this.frames[0]!;
  }

  updateAnimation(delta = stage.delta): void {
    const { length } = this.frames;
    const wasOver = this.frameInc >= length;
    this.frameInc += this.fps * delta;
    if (!this.once) this.frameInc %= length;
    this.frameNum = this.frames[Math.min(Math.floor(this.frameInc), length - 1)]!;
    // The sum of the frame times can miss the end by a rounding error.
    if (this.once && !wasOver && this.frameInc >= length - 1e-6) {
      this.frameInc = length;
      this.animEndedFunc?.();
    }
  }

  renderSimple(ctx?: CanvasRenderingContext2D): void {
    this.render(ctx);
  }
}

/**
 * Whether two sprites collide: the distance between their centres is smaller than the geometric mean of their radii.
 */
export const checkSpriteCollision = (
  a: { x: number; y: number; radius: number },
  b: { x: number; y: number; radius: number },
) => (a.x - b.x) ** 2 + (a.y - b.y) ** 2 < a.radius * b.radius;
