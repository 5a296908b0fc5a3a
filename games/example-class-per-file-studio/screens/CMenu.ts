import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { getItem, saveItem } from '../../../kits/class-per-file-studio/storage.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { cubic } from '../../../platform/ease.ts';
import { wholeNumber } from '../../../platform/storage.ts';
import { HITS_KEY, settings } from '../globals.ts';

const MIDDLE = settings.CANVAS_WIDTH / 2;
const GROUND = 520;

/** A ball that jumps when it is hit, and the number of hits. */
export class CMenu extends CornerScreen {
  private readonly ball = createCentred(getSprite('ball'), MIDDLE, GROUND);
  private readonly text = new NumberText('', MIDDLE, 200, { size: 90, outline: { colour: '#1a1d42', width: 14 } });

  constructor() {
    super('s_oMenu');
    const { layer, ball } = this;
    addBackground(layer, 'bg_menu');
    layer.addChild(ball, this.text);
    listen(ball, { press: () => this.hit(), hand: true });
    const again = new CGfxButton(0, 0, getSprite('but_restart'), layer);
    again.addEventListener(ON_MOUSE_UP, () => this.count(0));
    this.addCorners({ right: [again, 'audio'] });
    this.count(this.hits());
  }

  private hits(): number {
    return wholeNumber(getItem(HITS_KEY), 0);
  }

  private hit(): void {
    playSound('kick', 1, false);
    this.count(this.hits() + 1);
    const { tweens } = this.layer;
    tweens.to(this.ball, { y: GROUND - 160 }, 0.25, {
      ease: cubic.out,
      done: () => tweens.to(this.ball, { y: GROUND }, 0.25, { ease: cubic.in }),
    });
  }

  private count(hits: number): void {
    saveItem(HITS_KEY, hits);
    this.text.setNumber(hits);
  }
}
