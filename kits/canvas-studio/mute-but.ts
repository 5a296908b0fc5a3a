import type { AssetLoader } from './assets.ts';
import type { StudioAudio } from './audio.ts';
import { type ButtonDescriptor, drawButton } from './buttons.ts';

/** Where the mute button is, and how it looks. */
export interface MuteLook {
  /** Sheet and its frames for sound on and off. */
  sheet: string;
  on: string;
  off: string;
  /** Anchor in fractions of the canvas, the top-right corner by default, and the way from there to the middle. */
  align?: readonly [number, number];
  aPos: readonly [number, number];
  /** How far around it a press still counts. */
  reach?: number;
  /** It stands still on top of everything, while panels slide in beneath it. */
  stays?: boolean;
}

interface Stage {
  /** It can't be seen for now; its area stays. */
  readonly hidesMute: boolean;
  readonly audio: StudioAudio;
  readonly assetLib: AssetLoader;
  addButton(area: string, button: ButtonDescriptor): ButtonDescriptor;
}

export class MuteBut {
  /** Whether the current screen has one. */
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

  /** Shows whether there is sound now. */
  show(): void {
    if (this.button) this.button.id = this.frame;
  }

  /** Draws it where no panel does. */
  render(ctx: CanvasRenderingContext2D): void {
    const { hidesMute, audio } = this.stage;
    const shows = this.isThere && this.look.stays && !hidesMute && audio.audioType === 1;
    if (this.button && shows) drawButton(ctx, this.button);
  }

  private get frame(): string {
    return this.stage.audio.muted ? this.look.off : this.look.on;
  }
}
