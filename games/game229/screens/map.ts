import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import { publish } from '../../../platform/page-names.ts';
import { aLevelData, LEVELS } from '../rules/levels.ts';
import type { Archery } from '../world.ts';
import { backButton, open } from './menu.ts';
import type { ScreenPanel } from './panel.ts';
import { initLevelPreview } from './preview.ts';

/** Half the side of the square around a level that reacts to taps, in pixels of the map. */
const REACH = 50;

function art(panel: ScreenPanel): void {
  const { game } = panel;
  const next = game.saveDataHandler.getLastUnlockedLevel();
  game.map.update(game.studio.delta);
  panel.mapView(() => next >= 0 && panel.levelLight(next));
  if (next >= 0) {
    const { mapX, mapY } = aLevelData[next]!;
    panel.finger(mapX, mapY + 10 * Math.sin(panel.incY));
  }
  panel.displayScore();
}

export function initMap(game: Archery): void {
  const { studio, saveDataHandler } = game;
  studio.audio.fadeMusic('menu', 0.5);
  game.setMapData();
  game.aFireworks = [];
  open(game, {
    state: 'map',
    report: 'SCREEN_LEVELSELECT',
    buttons: [['backFromMap', backButton(game)]],
    rects: [
      [
        'mapTouch',
        { aRect: () => [0, 0, studio.canvas.width, studio.canvas.height] },
        { isDraggable: true, multiTouch: true },
      ],
    ],
    art,
    over: () => {
      if (saveDataHandler.getLastUnlockedLevel() < 0) game.celebrate();
      playEffects(game.aFireworks, studio.ctx, studio.delta);
    },
  });
  publish(game.map, ['mapStartX', 'mapStartY', 'mapDragX', 'mapDragY'], game.panel);
}

/** Moves the map, or opens the level that was tapped. */
export function touchMap(game: Archery, oData: HitData): void {
  const tapped = game.map.touch(oData);
  if (!tapped) return;
  const open = game.saveDataHandler.getLastUnlockedLevel();
  const levels = aLevelData.slice(0, open < 0 ? LEVELS : open + 1);
  const isNear = ({ mapX, mapY }: (typeof levels)[number]) =>
    Math.abs(tapped.x - mapX) < REACH && Math.abs(tapped.y - mapY) < REACH;
  const level = levels.findIndex(isNear);
  if (level < 0) return;
  game.studio.audio.playSound('click');
  game.levelNum = level;
  initLevelPreview(game);
}

function flightArt(panel: ScreenPanel): void {
  const { game, fingerX, fingerY, fingerArc } = panel;
  game.map.update(game.studio.delta);
  panel.mapView(() => panel.levelLight(game.saveDataHandler.getLastUnlockedLevel()));
  panel.finger(fingerX, fingerY + 50 * Math.sin(fingerArc));
}

/** Lets the hand fly from the won level to the next one, which then opens. */
export function initAnimateMap(game: Archery): void {
  game.setMapData();
  open(game, { state: 'animateMap', art: flightArt });
  const { panel } = game;
  panel.fingerLanded = () => {
    if (game.studio.gameState !== 'animateMap') return;
    game.levelNum = Math.min(game.levelNum + 1, LEVELS - 1);
    initLevelPreview(game);
  };
  panel.tweenFinger();
}
