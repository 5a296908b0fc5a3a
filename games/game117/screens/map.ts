import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import { publish } from '../../../platform/page-names.ts';
import { MAP_NEEDS } from '../assets.ts';
import { tables } from '../rules/tables.ts';
import type { Motorbike } from '../world.ts';
import { backButton, bikeButton, openMenu, shopButton } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/** Markers that are nearer than this to the upper edge of the map hang below their level. */
const HANGS = 200;
const DAY = 24 * 60 * 60 * 1000;

const lastUnlocked = ({ saveDataHandler }: Motorbike) => saveDataHandler.getLastUnlockedLevel();
/** The next level to win, or the last one if all are won. */
const frontier = (game: Motorbike) => tables.aLevelData[Math.min(lastUnlocked(game), tables.aLevelData.length - 1)]!;

/** The level whose marker is at a point of the map, or −1 if there is none that the player can start. */
function levelAt(game: Motorbike, { x, y }: { x: number; y: number }): number {
  const last = lastUnlocked(game);
  return tables.aLevelData.slice(0, last + 1).findIndex((level, i) => {
    const high = i === last ? 130 : 90;
    const up = level.y < HANGS ? y - level.y : level.y - y;
    return Math.abs(x - level.x) < 40 && up > 0 && up < high;
  });
}

export function drag(game: Motorbike, oData: HitData): number {
  if (oData.isDown && !oData.isBeingDragged) game.studio.audio.playSound('click');
  const point = game.map.touch(oData);
  return point ? levelAt(game, point) : -1;
}

function drawMarkers({ game }: ScreenPanel): void {
  const { map, pictures } = game;
  const last = lastUnlocked(game);
  for (const [i, { x, y }] of tables.aLevelData.entries()) {
    const [kind, off] = i > last ? ([0, 30] as const) : i === last ? ([1, 50] as const) : ([2, 42] as const);
    const hangs = y < HANGS;
    const at = map.toCanvas(x + 2, hangs ? y + off : y - off);
    pictures.centred(`mapBut${kind}${hangs ? 'Flip' : ''}`, at.x, at.y, map.mapScale);
  }
}

/** Draws a finger that points at the first level. */
function drawPointer({ game, incY }: ScreenPanel): void {
  const { x, y } = tables.aLevelData[0]!;
  const at = game.map.toCanvas(x + 4, y - 160 + 10 * Math.sin(incY));
  game.pictures.centred('fingerPoint', at.x, at.y, game.map.mapScale);
}

function drawCalendar(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { ctx, assetLib } = game.studio;
  const middle = width / 2 + posY;
  const isOpen = game.saveDataHandler.getCalendarStatus();
  if (isOpen) {
    const img = assetLib.getImg('flare');
    ctx.save();
    ctx.translate(middle - 40, height - 41);
    ctx.scale(1, 0.75);
    ctx.rotate(panel.flareRot);
    ctx.drawImage(img, -img.width / 2, -img.height / 2);
    ctx.restore();
  }
  game.pictures.centred(isOpen ? 'calendarBut' : 'calendarLockedBut', middle - 50, height - 41);
  const day = new Date(Date.now() + (isOpen ? 0 : DAY)).getDate();
  game.pictures.glyph('calendarNumbers', Math.floor(day / 10), middle - 110, height - 46);
  game.pictures.glyph('calendarNumbers', day % 10, middle - 97, height - 46);
}

function art(panel: ScreenPanel): void {
  const { game, width, height } = panel;
  const { map, studio } = game;
  const last = lastUnlocked(game);
  map.update(studio.delta);
  // If the map's picture can't be loaded, the markers are on open water.
  studio.ctx.fillStyle = '#2f9bc4';
  studio.ctx.fillRect(0, 0, width, height);
  map.render(studio.ctx, studio.assetLib.getImg('map'));
  if (last < tables.aLevelData.length) {
    const { x, y } = frontier(game);
    const light = map.toCanvas(x, y < HANGS ? y + 80 : y - 80);
    panel.flares(light.x, light.y, [0.75, 0.75], [1, 1]);
  }
  drawMarkers(panel);
  if (last === 0) drawPointer(panel);
  studio.ctx.fillStyle = 'rgba(0, 0, 0, .5)';
  studio.ctx.fillRect(0, 0, width, 36);
  studio.ctx.fillRect(0, height - 36, width, 36);
  panel.displayScoreCoins();
  if (last > 0) drawCalendar(panel);
}

export function initMapScreen(game: Motorbike): void {
  const { studio, map, saveDataHandler: record } = game;
  const { canvas } = studio;
  game.readTotals();
  const hasBonus = record.getCalendarStatus() && lastUnlocked(game) > 0;
  const bonus = () => [canvas.width / 2 - 130, canvas.height - 81, canvas.width / 2 + 30, canvas.height - 1] as const;
  openMenu(game, {
    state: 'map',
    report: 'SCREEN_LEVELSELECT',
    needs: MAP_NEEDS,
    buttons: [
      ['backFromMap', backButton(game)],
      ['shopFromMap', shopButton(game)],
      ['bikeFromMap', bikeButton(game)],
    ],
    rects: [
      ...(hasBonus ? ([['calendarFromMap', { aRect: bonus }, {}]] as const) : []),
      ['mapTouch', { aRect: () => [0, 50, canvas.width, canvas.height - 80] }, { isDraggable: true, multiTouch: true }],
    ],
    art,
  });
  map.centreOn(frontier(game));
  publish(
    map,
    ['mapScale', 'mapPosX', 'mapPosY', 'mapPosRealX', 'mapPosRealY', 'mapStartX', 'mapStartY', 'mapDragY'],
    game.panel,
  );
}

export const centreMap = (game: Motorbike): void => game.map.centreOn(frontier(game));
