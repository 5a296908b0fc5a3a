import { type Draw, data, type Recipe } from '../../../art/recipe.ts';
import { barSlot, circle, cut, drawing, polygon, roundRect, shaded, solid } from '../../../art/ui/index.ts';
import { chain, dieShowing, move, planView, shadowGround, turnY } from '../../../art/world/index.ts';
import { wordmark } from './parts/logo.ts';

// The pictures of the loading screen. They are part of the program, so that nothing has to be loaded for it.

/** The maker's sign: the sun goes down behind fields. */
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

const PICTURES: Record<string, Draw> = {
  sponsorLogo,
  gameLogo: drawing(651, 99, (paper) => wordmark(paper, 325, 77, 84)),
  /** A die that stands on the end of the bar. */
  loadMeter: () =>
    planView([dieShowing(6, 0.4, chain(move(0, 0.2, 0), turnY(0.35))), shadowGround(2, 0.4)], 60, 52, {
      unit: 84,
      origin: [28, 33],
      tilt: 0.45,
      fine: 4,
    }),
  loadBarContur: drawing(BAR.w, BAR.h, (paper) => barSlot(paper, [3, 3, BAR.w - 6, BAR.h - 6])),
  loadBarFill: drawing(218, 13, (paper) => {
    const g = paper.at();
    g.fillStyle = shaded(g, 0, 13, ['#ffe27a', '#ffb422', '#f58a18']);
    g.fill(roundRect(2, 2, 214, 9, 4.5));
  }),
};

async function asText(draw: Draw): Promise<string> {
  return (await draw()).toDataURL('image/webp', 90);
}

async function table(): Promise<string> {
  const entries = Object.entries(PICTURES).map(async ([name, draw]) => [name, await asText(draw)] as const);
  return `${JSON.stringify(Object.fromEntries(await Promise.all(entries)), null, 2)}\n`;
}

export default [data('tables/loading.json', table)] satisfies Recipe[];
