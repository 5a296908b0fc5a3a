import type { AssetLoader } from './assets.ts';
import type { StudioAudio } from './audio.ts';
import { type ButtonDescriptor, drawButton } from './buttons.ts';

/** Where the mute button is, and how it looks. */
export interface MuteLook {
  /** Sheet and its frames for sound on and off. */
  sheet: string;
  on: string;
  off: string;
  /**
   * Anchor in fractions of the canvas (by default the top-right corner), and the button's middle in pixels from there.
   */
  align?: readonly [number, number];
  aPos: readonly [number, number];
  /** Width of the border around the button where a press still counts, in canvas pixels. */
  reach?: number;
  /** The button doesn't slide in with the panel, and is drawn on top of everything. */
  stays?: boolean;
}

interface Stage {
  /** The mute button is invisible for now. It can still be pressed. */
  readonly hidesMute: boolean;
  readonly audio: StudioAudio;
  readonly assetLib: AssetLoader;
  addButton(area: string, button: ButtonDescriptor): ButtonDescriptor;
}

export class MuteBut {
  /** Whether the current screen has a mute button. */
  isThere = false;
  private button: ButtonDescriptor | null = null;

  constructor(
    private readonly look: MuteLook,
    private readonly stage: Stage,
  ) {}

  add(aButs: ButtonDescriptor[]): void {
    const { sheet, align = [1, 0], aPos, reach, stays } = this.look;
    const oImgData = this.stage.assetLib.getData(sheet);
    this.button = this.stage.addButton('mute', { oImgData, id: this.frame, align, aPos, noMove: true, reach });
    this.isThere = true;
    if (!stays) aButs.push(this.button);
  }

  /** Changes the button's picture after the sound was turned on or off. */
  show(): void {
    if (this.button) this.button.id = this.frame;
  }

  /** Draws the button if it `stays`. Otherwise the panel draws it. */
  render(ctx: CanvasRenderingContext2D): void {
    const { hidesMute, audio } = this.stage;
    const shows = this.isThere && this.look.stays && !hidesMute && audio.audioType === 1;
    if (this.button && shows) drawButton(ctx, this.button);
  }

  private get frame(): string {
    return this.stage.audio.muted ? this.look.off : this.look.on;
  }
}
