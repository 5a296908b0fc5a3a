import { type DataRecipe, type Draw, data } from '../recipe.ts';
import { barSlot, circle, cut, drawing, polygon, roundRect, shaded, solid } from '../ui/index.ts';

// Pictures of the loading screen. They are part of the program, so that this screen appears at once.

/** The logo of the maker: the sun sets behind fields. */
const sponsorLogo = drawing(57, 44, (paper) => {
  const below = roundRect(-40, 0, 80, 40, 0);
  solid(paper, cut(circle(0, 0, 15), below), {
    at: [28, 24],
    fill: ['#fff2a6', '#ffd23c', '#ffa820'],
    wall: '#c4570f',
    inkWidth: 2.4,
    depth: 1.5,
    edge: 4,
    shadow: 0,
  });
  const field = (y: number, half: number, fill: string[]) =>
    solid(
      paper,
      polygon([
        [-half, 6],
        [-half + 7, 0],
        [half - 7, 0],
        [half, 6],
      ]),
      { at: [28, y], fill, inkWidth: 2.4, depth: 1.5, edge: 2, shadow: 0 },
    );
  field(24, 20, ['#9fe8ff', '#3aa8f4']);
  field(32, 24, ['#7c83f0', '#5358cf']);
});

const BAR = { w: 222, h: 17 };
const loadBarContur = drawing(BAR.w, BAR.h, (paper) => barSlot(paper, [3, 3, BAR.w - 6, BAR.h - 6]));
const loadBarFill = drawing(218, 13, (paper) => {
  const g = paper.at();
  g.fillStyle = shaded(g, 0, 13, ['#ffe27a', '#ffb422', '#f58a18']);
  g.fill(roundRect(2, 2, 214, 9, 4.5));
});

interface GamePictures {
  gameLogo: Draw;
  /** A picture that stands on the end of the progress bar and swings. */
  loadMeter: Draw;
}

export const loadingScreen = (pictures: GamePictures): DataRecipe =>
  data('tables/loading.json', async () => {
    const all: Record<string, Draw> = { sponsorLogo, ...pictures, loadBarContur, loadBarFill };
    const asText = async ([name, draw]: [string, Draw]) => [name, (await draw()).toDataURL('image/webp', 90)] as const;
    const texts = await Promise.all(Object.entries(all).map(asText));
    return `${JSON.stringify(Object.fromEntries(texts), null, 2)}\n`;
  });
