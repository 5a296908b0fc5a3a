import type { PictureName } from '../assets.ts';
import { aPinPos, isOpen, lastPage, type Pin, PinState, pageBonus, pageOf } from '../rules/map.ts';
import type { TruckPanel } from './panel.ts';

/** Colours of the pages, without their opacity. The tenth page has the colour of the first. */
export const aMapColours = [
  'rgba(255, 246, 172,',
  'rgba(250, 179, 161,',
  'rgba(159, 113, 142,',
  'rgba(48, 60, 110,',
  'rgba(98, 167, 146,',
  'rgba(134, 159, 166,',
  'rgba(159, 0, 255,',
  'rgba(129, 18, 27,',
  'rgba(255, 132, 83,',
];

function openPin(panel: TruckPanel, pin: Pin, index: number): void {
  const { game, posY, incY, flareRot } = panel;
  const { pictures, firstRun } = game;
  const [x, y] = aPinPos[pin.posId]!;
  // The pins drop into place while the panel rises.
  const drop = -Math.max(posY, 0);
  const swell = 3 * Math.sin(incY + 45 * index);
  panel.flare(x, y + drop, Math.sin(60 * flareRot) / 30 + 0.3);
  const name = `careerRacePin${panel.gradeOf(pin)}` as PictureName;
  const { width, height } = pictures.frame(name);
  const left = x - 0.375 * width - swell / 2;
  pictures.at(name, left, y - 0.375 * height + drop + swell, 0.75 * width + swell, 0.75 * height - swell);
  if (!firstRun || pin.state !== PinState.fresh) return;
  const hand = pictures.frame('finger');
  pictures.at('finger', x - hand.width / 2, y + 15 - hand.height / 2 + drop - 4 * swell - 100);
}

function showPins(panel: TruckPanel): void {
  const { pictures, aPinDisplay, pinPage } = panel.game;
  for (const [index, pin] of pageOf(aPinDisplay, pinPage)) {
    if (isOpen(pin)) {
      openPin(panel, pin, index);
      continue;
    }
    const name = pin.state === PinState.won ? `careerRaceWonPin${panel.gradeOf(pin)}` : 'lockedRacePin';
    pictures.centred(name as PictureName, ...aPinPos[pin.posId]!, 0.75);
  }
}

export function raceSelect(panel: TruckPanel): void {
  const { game, flareRot, messageX, width, height } = panel;
  const { pictures, pinPage, gameComplete, studio } = game;
  const opacity = Math.sin(25 * flareRot) / 15 + 0.25;
  studio.ctx.fillStyle = `${aMapColours[pinPage % aMapColours.length]}${opacity})`;
  studio.ctx.fillRect(0, 0, width, height);
  panel.backdrop(0);
  panel.status();
  showPins(panel);
  if (!panel.showsMessage) return;
  pictures.centred(gameComplete ? 'gameCompleteMessage' : 'newLocationMessage', messageX, 207);
  panel.number(pageBonus(pinPage), messageX - 28, 277, 0.8);
}

/** A cup for each page of the map whose races have all been won. */
export function stats(panel: TruckPanel): void {
  const { pictures, aPinDisplay, gameComplete } = panel.game;
  panel.renderTopFlare();
  panel.backdrop(6);
  const count = gameComplete ? 10 : lastPage(aPinDisplay);
  for (let k = 0; k < count; k++) {
    const name = `cup${Math.floor(k / 3)}` as PictureName;
    pictures.centred(name, 92 + 130 * (k % 5), (k < 5 ? 133.5 : 293.5) + panel.posY);
  }
  panel.status();
}
