import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  button,
  drawing,
  drawn,
  ICONS,
  moulded,
  onButton,
  pausedPlate,
  spark,
  TONES,
} from '../../../art/ui/index.ts';
import { control } from './parts/controls.ts';
import { bikeSign } from './parts/signs.ts';

const full = (w: number, h: number, look: ButtonLook): AtlasFrame => moulded({ w, h }, look);
const small = (look: ButtonLook) => full(48, 48, look);
const way = (method: 0 | 1 | 2, isOn: boolean): AtlasFrame => ({
  w: 135,
  h: isOn ? (method === 2 ? 116 : 115) : 87,
  draw: control(method, isOn),
});

const bikes = { icon: bikeSign(), tone: TONES.blue };
/** Opens the bike shop. This button appears when the player has enough coins for a new bike. */
const newBike: AtlasFrame = {
  w: 87,
  h: 105,
  draw: onButton(
    87,
    105,
    drawing(87, 105, (paper) => button(paper, 43.5, 60, { w: 76, h: 76 }, { ...bikes, tone: TONES.green })),
    (paper) => {
      spark(paper, [70, 24, 0.42]);
      spark(paper, [17, 30, 0.28]);
    },
  ),
};

export default [
  atlas({
    file: 'images/uiButs.webp',
    quality: 90,
    trim: false,
    frames: {
      infoBut: small({ icon: ICONS.info, tone: TONES.blue }),
      muteBut0: small({ icon: ICONS.sound, tone: TONES.blue }),
      muteBut1: small({ icon: ICONS.mute, tone: TONES.grey }),
      playBut: full(165, 124, { icon: ICONS.play }),
      moreGamesBut: full(142, 76, { icon: ICONS.more, tone: TONES.blue }),
      backBut: full(87, 75, { icon: ICONS.back, tone: TONES.blue }),
      shopBut: full(87, 76, { icon: ICONS.settings, tone: TONES.amber }),
      bikeBut: full(87, 76, bikes),
      leftBut: full(90, 70, { icon: ICONS.back, tone: TONES.blue }),
      rightBut: full(90, 70, { icon: ICONS.forward, tone: TONES.blue }),
      pauseBut: small({ icon: ICONS.pause, tone: TONES.amber }),
      retryBut: full(164, 124, { icon: ICONS.restart, tone: TONES.amber }),
      resetBut: small({ icon: ICONS.bin, tone: TONES.red }),
      controlButOn0: way(0, true),
      controlButOn1: way(1, true),
      controlButOn2: way(2, true),
      smallPlayBut: full(87, 52, { icon: ICONS.play }),
      quitBut: full(87, 52, { icon: ICONS.home, tone: TONES.blue }),
      controlButOff0: way(0, false),
      controlButOff1: way(1, false),
      controlButOff2: way(2, false),
      newBikeBut: newBike,
      pausedPlate: drawn(290, 84, (paper) => pausedPlate(paper, 145, 40)),
    },
  }),
] satisfies Recipe[];
