import type { Hud } from '../rules/hud.ts';
import type { Race } from '../rules/race.ts';
import { BUTTONS } from '../rules/steering.ts';
import { tables } from '../rules/tables.ts';
import type { Motorbike } from '../world.ts';
import { isTouched } from './controls.ts';
import { drawTime } from './panel.ts';

/** Frames of the point and the plus sign, which follow the digits. */
const [POINT, PLUS] = [11, 13];
/** Distance of the steering arrows from the sides and the lower edge of the canvas, where thumbs usually are. */
const SIDE = { x: 34, y: 120 };
/** Pixels that the bike's marker moves from start to finish. */
const WAY = 189;

/** Draws everything that is over the road. */
export function drawHud(game: Motorbike, race: Race): void {
  const { hud } = race;
  drawSun(game, race);
  if (hud.whooshAlpha > 0) drawWake(game, race);
  const shake = race.isAccelerating ? 4 * race.random() - 2 : 0;
  drawSpeed(game, race, shake);
  drawCoins(game, race);
  drawClock(game, race);
  drawBonus(game, hud);
  drawSides(game, race);
  const { width, height } = race.view;
  if (race.levelOver)
    game.pictures.centred(
      `raceEndMessage${hud.raceEndState as 0 | 1}`,
      width / 2 + hud.chequeredFlagX,
      height / 2 - 50,
    );
  if (hud.crashAlpha > 0) drawOver(game, 'crash', hud.crashAlpha, 0, 0, width, height);
}

/** Shows beginners that each half of the screen steers, until they have steered to both sides. */
function drawSides(game: Motorbike, { view, levelOver }: Race): void {
  const { steering, saveDataHandler, pictures } = game;
  const isBeginner = steering.known.size < 2 && saveDataHandler.getLastUnlockedLevel() === 0;
  if (!isBeginner || levelOver || steering.controlMethod !== BUTTONS || !isTouched(game)) return;
  const y = view.height - SIDE.y;
  pictures.at('leftBut', SIDE.x, y);
  pictures.at('rightBut', view.width - SIDE.x - pictures.frame('rightBut').width, y);
}

function drawOver({ studio }: Motorbike, id: string, alpha: number, ...box: [number, number, number, number]): void {
  const { ctx, assetLib } = studio;
  ctx.globalAlpha = Math.min(1, alpha);
  ctx.drawImage(assetLib.getImg(id), ...box);
  ctx.globalAlpha = 1;
}

/** Draws the sun's light. It is strongest when the sun is straight ahead. */
function drawSun(game: Motorbike, { hud, view }: Race): void {
  const { width, height } = view;
  const half = width / 2;
  const size = 0.5 + (0.5 * (half - Math.abs(hud.scrollX - half))) / half;
  if (size > 0) drawOver(game, 'sun', 1, hud.scrollX - (width * size) / 2, 0, width * size, height * size);
}

/** Draws streaks of air that fly outwards from the horizon. */
function drawWake(game: Motorbike, { hud, road, view }: Race): void {
  const { width, height } = view;
  const reach = Math.max(road.horizon, height - road.horizon);
  drawOver(game, 'whoosh', hud.whooshAlpha, 0, road.horizon - reach, width, 2 * reach);
}

function drawSpeed({ pictures }: Motorbike, { road, isAccelerating, view }: Race, shake: number): void {
  const right = view.width;
  pictures.at('speedoPanel', right - pictures.frame('speedoPanel').width, 65 + shake);
  if (isAccelerating) pictures.at('smallSpeedSecsIconHud', right - 50, 60 + shake);
  const speed = Math.round(road.speed);
  const step = tables.numberSpace * 0.85;
  const left = right - 63 - String(speed).length * step;
  pictures.number('numbers', speed, tables.numberSpace, left, 82 + shake, { scale: 0.85 });
}

function drawCoins({ pictures }: Motorbike, { hud, oGameData }: Race): void {
  pictures.at('coinsPanel', 0, 65 + hud.coinJiggle);
  pictures.number('numbers', oGameData.coins, tables.numberSpace, 53, 82 + hud.coinJiggle, { scale: 0.85 });
}

function drawClock(game: Motorbike, { hud, oGameData, view }: Race): void {
  const { pictures } = game;
  const middle = view.width / 2;
  pictures.at('distPanel', middle - pictures.frame('distPanel').width / 2, 5);
  if (hud.showsTime) drawTime(game, middle - 75, 46, 1);
  const marker = pictures.frame('bikeDistIcon').width / 2;
  pictures.at('bikeDistIcon', middle - marker - 95 + Math.min(WAY * oGameData.dist, WAY), 8.5);
}

function drawBonus({ pictures, studio, panel }: Motorbike, hud: Hud): void {
  const { bonusTimeX: x, bonusTimeY: y, bonusTime, bonusType } = hud;
  if (x <= -100 || x >= studio.canvas.width + 100) return;
  panel.flares(x + 78, y + 18, [0.75, 0.32], [0.6, 0.26]);
  if (bonusType === 0) pictures.at('smallOvertakesIconHud', x + 117, y);
  const step = tables.numberSpace * 0.75;
  const text = String(bonusTime / 100).padStart(2, '0');
  pictures.glyph('numbers', PLUS, x, y, 0.75);
  for (const [p, sign] of [...text].entries())
    pictures.glyph('numbers', sign === '.' ? POINT : Number(sign), x + (p + 1) * step, y, 0.75);
}
