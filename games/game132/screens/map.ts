import { aMapMarkerPos, CUPS, isTourComplete } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';
import { openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

const MARKERS = ['mapMarker0', 'mapMarker1', 'mapMarker2'] as const;
/** Half the side of the square around the current cup that reacts to taps, in pixels. */
const REACH = 40;

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  panel.fadeBar(0.5 * height + posY / 2);
  game.pictures.centred('map', width / 2, 0.45 * height - posY / 2);
  for (const [cup, [dx, dy]] of aMapMarkerPos.entries())
    drawCup(panel, cup, width / 2 + dx, 0.45 * height + dy - posY * (1 + cup / 2));
}

function drawCup(panel: ScreenPanel, cup: number, x: number, y: number): void {
  const { pictures, oGameData } = panel.game;
  const { cupId, gameId } = oGameData;
  const state = cup < cupId ? 2 : cup === cupId ? 1 : 0;
  if (state === 1) panel.flare(x, y, 0.5);
  pictures.centred(MARKERS[state], x, y);
  pictures.number('largeNumbers', cup + 1, panel.largeNumberSpace, x - 2, y - 66 * 0.23, {
    scale: 0.23,
    centred: true,
  });
  if (state === 2) pictures.centred('cup3', x + 26, y - 12, 0.5);
  if (state !== 1) return;
  pictures.centred('cup2', x + 26, y - 12, 0.5);
  const { width, height } = pictures.frame('cup3');
  panel.cupProgress(gameId, x + 26 - width / 4, y - 12 - height / 4 - panel.posY / 2, 0.5);
}

export function initMapScreen(game: TableTennis): void {
  const { canvas } = game.studio;
  const isComplete = isTourComplete(game.oGameData);
  const current = game.oGameData.cupId < CUPS ? aMapMarkerPos[game.oGameData.cupId]! : null;
  openMenu(game, {
    state: 'map',
    buttons: [
      ['backFromMap', game.pictures.button('backBut', [0, 1], [30, -32])],
      ['playFromMap', game.pictures.button('playBut', [0.5, 0.85], [0, 0], { noMove: false })],
      ...(isComplete ? ([['resetDataFromMap', game.pictures.button('resetBut', [1, 1], [-30, -30])]] as const) : []),
    ],
    rects: current
      ? [
          [
            'playFromMap',
            {
              aRect: () => {
                const x = canvas.width / 2 + current[0];
                const y = 0.45 * canvas.height + current[1];
                return [x - REACH, y - REACH, x + REACH, y + REACH];
              },
            },
            {},
          ],
        ]
      : [],
    art,
  });
}
