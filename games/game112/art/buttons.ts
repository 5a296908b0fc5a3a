import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { type ButtonLook, button, buttonPicture, drawing, ICONS, pausedPlate, TONES } from '../../../art/ui/index.ts';
import { RACERS } from '../../../art/world/vehicles/racers/kinds/index.ts';
import { drawn, seen } from './parts/frames.ts';
import { heroCar, VALUES } from './parts/garage.ts';
import { carSign, flagSign, leftSign, rightSign } from './parts/signs.ts';

/** A button that fills its frame. */
const full = (w: number, h: number, look: ButtonLook): AtlasFrame => drawn(w, h, buttonPicture(w, h, look));
/** A button for a corner of the screen. It is smaller than its frame, because frames overlap there. */
const corner = (look: ButtonLook): AtlasFrame =>
  drawn(
    55,
    55,
    drawing(55, 55, (paper) => button(paper, 27.5, 26, { w: 48, h: 48 }, look)),
  );
const upgrade = (stat: number): AtlasFrame =>
  full(103, 66, { label: VALUES[stat]!, tone: TONES.amber, labelSize: 0.4 });
const upgradeDim = (stat: number): AtlasFrame => full(103, 66, { label: VALUES[stat]!, state: 'off', labelSize: 0.4 });
/** Button with a picture of the car that the player has just won. */
const newCar = (car: number): AtlasFrame =>
  seen(
    105,
    105,
    drawing(105, 105, (paper) => {
      button(paper, 52.5, 49, { w: 94, h: 90 }, { tone: TONES.blue, corner: 0.26, dish: 0.4 });
      const density = (paper.k * 90) / 300;
      paper.putCanvas(heroCar(RACERS[car]!, density), 52.5, 47);
    }),
  );

export default [
  atlas({
    file: 'images/uiButs.webp',
    quality: 90,
    trim: false,
    frames: {
      playBut: full(140, 95, { icon: ICONS.play }),
      resetBut: corner({ icon: ICONS.bin, tone: TONES.red }),
      backBut: corner({ icon: ICONS.back, tone: TONES.blue }),
      muteBut0: corner({ icon: ICONS.sound, tone: TONES.blue }),
      muteBut1: corner({ icon: ICONS.mute, tone: TONES.grey }),
      pauseBut: corner({ icon: ICONS.pause, tone: TONES.amber }),
      infoBut: corner({ icon: ICONS.info, tone: TONES.blue }),
      restartBut: full(141, 96, { icon: ICONS.restart, tone: TONES.amber }),
      quitBut: full(141, 96, { icon: ICONS.home, tone: TONES.blue }),
      moreGamesBut: full(133, 69, { icon: ICONS.more, tone: TONES.blue }),
      upgradeBut: full(103, 66, { icon: ICONS.up, tone: TONES.amber }),
      leftBut: full(66, 103, { icon: leftSign(), tone: TONES.blue }),
      rightBut: full(66, 103, { icon: rightSign(), tone: TONES.blue }),
      upgradeBut0: upgrade(0),
      upgradeBut2: upgrade(2),
      upgradeBut1: upgrade(1),
      upgradeBut3: upgrade(3),
      carSelectBut: full(103, 65, { icon: carSign(), tone: TONES.blue }),
      levelSelectBut: full(103, 65, { icon: flagSign(), tone: TONES.blue }),
      lockedBut: full(141, 95, { icon: ICONS.lock, state: 'off' }),
      newCarBut0: newCar(1),
      upgradeButDim0: upgradeDim(0),
      upgradeButDim2: upgradeDim(2),
      upgradeButDim1: upgradeDim(1),
      upgradeButDim3: upgradeDim(3),
      newCarBut1: newCar(2),
      newCarBut2: newCar(3),
      newCarBut3: newCar(4),
      newCarBut4: newCar(5),
      tickBut: full(140, 96, { icon: ICONS.check }),
      smallRestartBut: full(103, 66, { icon: ICONS.restart, tone: TONES.amber }),
      pausedPlate: drawn(
        290,
        84,
        drawing(290, 84, (paper) => pausedPlate(paper, 145, 40)),
      ),
    },
  }),
] satisfies Recipe[];
