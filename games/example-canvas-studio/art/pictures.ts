import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { buttonPicture, drawing, ICONS, moulded, roundRect, TONES } from '../../../art/ui/index.ts';
import { ball, tennis } from '../../../art/world/index.ts';

const button = (w: number, h: number, look: Parameters<typeof buttonPicture>[2]) => moulded({ w, h }, look);

/** The frame around the loading bar. The bar is drawn behind it. */
const loader = drawing(400, 400, (paper) => {
  const context = paper.at();
  context.strokeStyle = TONES.blue.face[0];
  context.lineWidth = 6;
  context.stroke(roundRect(46, 216, 308, 38, 19));
});

export default [
  atlas({
    file: 'images/pictures.png',
    frames: {
      ball: { w: 200, h: 200, draw: () => ball(tennis(), 200) },
      againBut: button(197, 101, { icon: ICONS.restart, label: 'AGAIN' }),
      muteBut0: button(52, 52, { icon: ICONS.sound, tone: TONES.blue }),
      muteBut1: button(52, 52, { icon: ICONS.mute, tone: TONES.grey }),
    },
  }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, () => ball(tennis(), 54)),
  picture('images/BrandingPlaceholderButton.png', 600, 280, buttonPicture(600, 280, { label: 'MORE GAMES' })),
] satisfies Recipe[];
