import { heroPose } from '../../../kits/canvas-studio/race/hero.ts';
import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import type { DragRacing } from '../world.ts';
import type { DragPanel } from './panel.ts';
import { showsUpgradeTip } from './upgrade-tip.ts';

function title({ raceType, oUserCareerData, scene }: DragRacing) {
  if (isLost(scene!.oRaceProgress)) return 'raceLostTitle';
  return raceType === 'career' && oUserCareerData.careerRace === 1 ? 'stageWonTitle' : 'raceWonTitle';
}

/** Draws a multiplier as two digits. The panel's picture already has the decimal point between them. */
function multiplier(panel: DragPanel, value: number, y: number): void {
  const digits = String(Math.round(10 * value)).padEnd(2, '0');
  for (const [i, digit] of [...digits].entries())
    panel.game.pictures.glyph('numbers1', Number(digit), 399 + i * 14.3, y + panel.posY, 0.55);
}

/** Draws the player's car between the buttons. */
function hero({ game, incY, posY }: DragPanel): void {
  const { userCar, scene } = game;
  if (!userCar || !scene) return;
  const { hop, bodyRot } = heroPose(isLost(scene.oRaceProgress), incY);
  Object.assign(userCar, { x: 372, y: 446 - hop + posY, scale: 0.74, bodyRot });
  userCar.render();
}

export function raceComplete(panel: DragPanel): void {
  const { game, posY } = panel;
  const { pictures, scene } = game;
  panel.backdrop('panels1', 2);
  panel.status();
  const race = scene?.oRaceProgress;
  if (!race) return;
  panel.renderTime(race.userFinishTime, 248, 128.5);
  panel.renderTime(race.enemyFinishTime, 428, 128.5);
  const name = title(game);
  pictures.at(name, 350 - pictures.frame(name).width / 2, 75 + posY);
  panel.small(race.reward, 292, 175);
  panel.small(race.timeBonus, 473, 175);
  panel.small(race.customBonus, 292, 205);
  panel.small(race.levelBonus, 473, 205);
  multiplier(panel, race.startMultiplier, 235);
  multiplier(panel, race.gearShiftMultiplier, 265);
  panel.large(race.totalReward, 332, 303);
  if (race.newLevel) pictures.centred('newLevelBadge', 512, 31 + posY);
  if (showsUpgradeTip(game)) pictures.centred('upgradeTip', 180, 405 + posY);
  else hero(panel);
}
