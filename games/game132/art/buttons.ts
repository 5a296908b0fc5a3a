import { atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import { type ButtonLook, bat, button, drawn, ICONS, moulded, pausedPlate, TONES } from '../../../art/ui/index.ts';
import { hand } from './parts/hand.ts';
import { flag } from './parts/signs.ts';

type Frame = { w: number; h: number; draw: Draw };

/** A button that fills its frame. */
const full = (w: number, h: number, look: ButtonLook): Frame => moulded({ w, h }, look);

/** A button for the edge of the screen. It is smaller than its frame, because frames at the edge overlap each other. */
const corner = (w: number, h: number, look: ButtonLook, width = 52, height = width): Frame =>
  drawn(w, h, (paper) => button(paper, w / 2, h / 2 - 1, { w: width, h: height }, look));

/** A button that chooses how a finger steers the bat: the bat lies under the finger (0), or keeps its distance (1). */
const control = (mode: 0 | 1, on: boolean): Frame =>
  drawn(97, 98, (paper) => {
    button(paper, 48.5, 46, { w: 86, h: 84 }, { tone: on ? TONES.green : TONES.grey, corner: 0.28, dish: 0.5 });
    if (mode === 0) {
      bat(paper, [48, 44, 0.55, 0.5]);
      hand(paper, [50, 38, 0.4]);
      return;
    }
    bat(paper, [34, 36, 0.44, 0.5]);
    hand(paper, [57, 47, 0.35]);
    const context = paper.at();
    context.strokeStyle = '#FFFFFF';
    context.lineWidth = 3;
    context.lineCap = 'round';
    context.setLineDash([0.1, 5.5]);
    context.beginPath();
    context.moveTo(38, 32);
    context.lineTo(55, 45);
    context.stroke();
  });

export default [
  atlas({
    file: 'images/uiButs.webp',
    quality: 90,
    trim: false,
    frames: {
      playBut: full(197, 101, { icon: ICONS.play, label: 'PLAY' }),
      infoBut: corner(57, 64, { icon: ICONS.info, tone: TONES.blue }),
      muteBut1: corner(65, 66, { icon: ICONS.mute, tone: TONES.grey }),
      muteBut0: corner(64, 65, { icon: ICONS.sound, tone: TONES.blue }),
      backBut: corner(69, 67, { icon: ICONS.back, tone: TONES.blue }),
      cupsBut: full(97, 98, { icon: ICONS.trophy, tone: TONES.amber }),
      restartBut: full(197, 102, { icon: ICONS.restart, label: 'RESTART', tone: TONES.amber }),
      moreGamesBut: full(115, 98, { icon: ICONS.more, tone: TONES.blue, corner: 0.3 }),
      pauseBut: corner(69, 72, { icon: ICONS.pause, tone: TONES.amber }),
      resetBut: corner(68, 72, { icon: ICONS.bin, tone: TONES.red }),
      changeCountryBut: full(75, 54, { icon: flag(), tone: TONES.blue }),
      control0OnBut: control(0, true),
      control1OnBut: control(1, true),
      quitBut: full(197, 98, { icon: ICONS.home, label: 'QUIT', tone: TONES.blue }),
      control0OffBut: control(0, false),
      control1OffBut: control(1, false),
      tickBut: full(98, 98, { icon: ICONS.check }),
      moreBut: corner(66, 57, { icon: ICONS.forward, tone: TONES.green }, 50, 50),
      pausedPlate: drawn(290, 84, (paper) => pausedPlate(paper, 145, 40)),
    },
  }),
] satisfies Recipe[];
