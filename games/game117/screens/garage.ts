import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import type { PictureName } from '../assets.ts';
import { UPGRADE_STEPS } from '../rules/record.ts';
import { type BikeData, tables, upgradePrice } from '../rules/tables.ts';
import type { Motorbike } from '../world.ts';
import { backButton, bikeButton, openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/**
 * For each upgrade: the middle of its buy button, and the corner of its first step, measured from the middle of the
 * canvas.
 */
const SLOTS = [
  { buy: [-90, -5], steps: [-156, -45.5] },
  { buy: [120, -5], steps: [52, -45.5] },
  { buy: [-90, 65], steps: [-156, 24.5] },
  { buy: [120, 65], steps: [52, 24.5] },
] as const;

type Span = readonly [left: number, top: number, right: number, bottom: number];
const PLAY: Span = [-60, 102, 60, 188];
const LEFT: Span = [-220, 105, -130, 165];
const RIGHT: Span = [130, 105, 220, 165];
const BUY: Span = [-115, 42, 115, 102];

/** A touch area at a fixed distance from the middle of the canvas. */
const place = ({ studio }: Motorbike, [left, top, right, bottom]: Span) => ({
  aRect: () => {
    const [x, y] = [studio.canvas.width / 2, studio.canvas.height / 2];
    return [x + left, y + top, x + right, y + bottom] as const;
  },
});

function drawArrows({ game, width, height, posY }: ScreenPanel, hasLeft: boolean, hasRight: boolean): void {
  const [x, y] = [width / 2 + posY, height / 2 + 135];
  if (hasLeft) game.pictures.centred('leftBut', x - 175, y);
  if (hasRight) game.pictures.centred('rightBut', x + 175, y);
}

function drawUpgrade(panel: ScreenPanel, slot: number): void {
  const { game, width, height, posY } = panel;
  const { buy, steps } = SLOTS[slot]!;
  const [middle, y] = [width / 2 + posY, height / 2];
  const step = game.getBikeUpgrade(slot);
  for (let k = 0; k < step; k++) game.pictures.at('bikeUpgradeBar', middle + steps[0] + 26 * k, y + steps[1]);
  if (step >= UPGRADE_STEPS) return;
  const price = upgradePrice(game.curBike, step);
  const canPay = game.totalCoins >= price;
  if (canPay) panel.flares(middle + buy[0], y + buy[1], [0.6, 0.2]);
  game.pictures.centred(canPay ? 'smallBuyButOn' : 'smallBuyButOff', middle + buy[0], y + buy[1]);
  panel.digits(price, middle + buy[0] - 22, y + buy[1] - 12, 0.5);
}

function upgradeArt(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { pictures, curBike } = game;
  const [x, y] = [width / 2 + posY, height / 2];
  panel.dim(0.35);
  panel.displayScoreCoins();
  pictures.centred('upgradePanel', x, y);
  const bike = `bikeIcon${curBike}` as PictureName;
  const size = pictures.frame(bike);
  pictures.at(bike, x - 120, y - 130, size.width / 2, size.height / 2);
  pictures.at(`bikeNameWhite${curBike}` as PictureName, x - 17, y - 105);
  for (const slot of SLOTS.keys()) drawUpgrade(panel, slot);
  drawArrows(panel, curBike > 0, curBike < game.saveDataHandler.getLatestBike());
  pictures.centred('playBut', x, y + 145, 0.75);
}

export function initUpgradeScreen(game: Motorbike): void {
  openMenu(game, {
    state: 'upgrade',
    report: 'SCREEN_OTHER',
    title: 'SCREEN_UPGRADE',
    background: 'garageBg',
    buttons: [
      ['backFromUpgrade', backButton(game)],
      ['bikeFromUpgrade', bikeButton(game)],
    ],
    rects: [
      ['playFromUpgrade', place(game, PLAY), {}],
      ['upgradeLeft', place(game, LEFT), {}],
      ['upgradeRight', place(game, RIGHT), {}],
      ...SLOTS.map(({ buy: [x, y] }, id) => {
        return ['buyUpgrade', place(game, [x - 60, y - 25, x + 60, y + 25]), { id }] as const;
      }),
    ],
    art: upgradeArt,
  });
}

/** Selects the next bike that the player owns, in this direction. */
export function browseOwned(game: Motorbike, way: 1 | -1): void {
  const { saveDataHandler: record, studio } = game;
  const end = way === 1 ? record.getLatestBike() : 0;
  if ((end - game.curBike) * way <= 0) return;
  do game.curBike += way;
  while (!record.hasBike(game.curBike) && game.curBike !== end);
  studio.audio.playSound('click');
}

export function buyUpgrade(game: Motorbike, { id: slot = 0 }: HitData): void {
  const { saveDataHandler: record, curBike } = game;
  const step = game.getBikeUpgrade(slot);
  if (step >= UPGRADE_STEPS || !game.pay(upgradePrice(curBike, step))) return;
  record.addUpgrade(curBike, slot);
  record.saveData();
  game.studio.audio.playSound('buyUpgrade');
}

/** The values that the shop compares, and an additional length for each bar. */
const STATS: readonly (readonly [keyof BikeData, number])[] = [
  ['maxSpeed', 0.07],
  ['accRate', 0.03],
  ['maxSteer', 0.05],
  ['steerRate', 0.01],
];

/** Length of the bar for a bike. Its value is compared with those of the first and the last bike. */
function barLength(bike: number, stat: keyof BikeData, extra: number): number {
  const { aBikeData } = tables;
  const [first, last] = [aBikeData[0]![stat], aBikeData[aBikeData.length - 1]![stat]];
  return 0.1 + ((aBikeData[bike]![stat] - first) / (last - first)) * 0.8 + extra;
}

function shopArt(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  const { pictures, curBikeShopId: shown } = game;
  const [x, y] = [width / 2 + posY, height / 2];
  panel.dim(0.35);
  panel.displayScoreCoins();
  pictures.centred('bikeShopPanel', x, y);
  pictures.at(`bikeIcon${shown}` as PictureName, x - 200, y - 105);
  pictures.at(`bikeNameBlack${shown}` as PictureName, x - 200, y - 130);
  const bar = pictures.frame('bikeStatBar');
  for (const [m, [stat, extra]] of STATS.entries())
    pictures.at('bikeStatBar', x + 54, y - 103 + 35 * m, barLength(shown, stat, extra) * bar.width, bar.height);
  if (game.saveDataHandler.hasBike(shown)) pictures.centred('playBut', x, y + 145, 0.75);
  else {
    const { cost } = tables.aBikeData[shown]!;
    const canPay = game.totalCoins >= cost;
    if (canPay) panel.flares(x, y + 72, [1, 0.5]);
    pictures.centred(canPay ? 'bigBuyButOn' : 'bigBuyButOff', x, y + 72);
    panel.digits(cost, x - 55, y + 48);
  }
  drawArrows(panel, shown > 0, shown < tables.aBikeData.length - 1);
}

export function initBikeShopScreen(game: Motorbike, justBought = false): void {
  const { curBike, pictures } = game;
  game.curBikeShopId = justBought ? curBike : Math.min(curBike + 1, tables.aBikeData.length - 1);
  openMenu(game, {
    state: 'bikeShop',
    report: 'SCREEN_SHOP',
    background: 'garageBg',
    buttons: [
      ['backFromBikeShop', backButton(game)],
      ['shopFromBikeShop', pictures.button('shopBut', [1, 1], [-50, -40])],
    ],
    rects: [
      ['playFromBikeShop', place(game, PLAY), {}],
      ['bikeShopLeft', place(game, LEFT), {}],
      ['bikeShopRight', place(game, RIGHT), {}],
      ['buyBike', place(game, BUY), {}],
    ],
    art: shopArt,
  });
}

/** Shows the next bike in this direction. If the player owns it, it also becomes the bike for the next race. */
export function browseShop(game: Motorbike, way: 1 | -1): void {
  const next = game.curBikeShopId + way;
  if (!tables.aBikeData[next]) return;
  game.curBikeShopId = next;
  game.studio.audio.playSound('click');
  if (game.saveDataHandler.hasBike(next)) game.curBike = next;
}

export function buyBike(game: Motorbike): void {
  const { saveDataHandler: record, curBikeShopId: shown } = game;
  if (record.hasBike(shown) || !game.pay(tables.aBikeData[shown]!.cost)) return;
  record.addBike(shown);
  record.saveData();
  game.curBike = shown;
  initBikeShopScreen(game, true);
  game.studio.audio.playSound('buyBike');
}
