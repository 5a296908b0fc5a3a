import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import type { PictureName } from '../assets.ts';
import { isBeginner } from '../rules/player.ts';
import { levelBonus } from '../rules/result.ts';
import { METRES } from './hud.ts';
import type { TruckPanel } from './panel.ts';
import { showsUpgradeTip } from './upgrade-tip.ts';

function showRaceData(panel: TruckPanel): void {
  const { oRaceData: race, game, posY, number1Space } = panel;
  if (!race) return;
  panel.number(race.reward, 595, 188, 0.8);
  panel.number(race.rating, 595, 238, 0.8);
  panel.number(race.distance, 595, 288, 0.8);
  const behind = 595 + String(race.distance).length * number1Space * 0.8;
  game.pictures.glyph('numbers1', METRES, behind, 288 + posY, 0.8);
}

export function racePreview(panel: TruckPanel): void {
  const { game, posY } = panel;
  const { pictures, userCar, enemyCar, aPinDisplay } = game;
  panel.backdrop(3);
  for (const [truck, x] of [
    [userCar, 180],
    [enemyCar, 403],
  ] as const)
    if (truck) pictures.centred(`logo${truck.oCarTypeData.body}` as PictureName, x, 400 + posY);
  pictures.centred('vsText', 290, 400 + posY);
  showRaceData(panel);
  const chosen = aPinDisplay.find(({ selected }) => selected);
  if (chosen) pictures.centred(`careerRacePin${panel.gradeOf(chosen)}` as PictureName, 603, 113 + posY);
  panel.mainButton('raceStartBut');
}

export function raceComplete(panel: TruckPanel): void {
  const { game, posY } = panel;
  const { pictures, scene, oUserCareerData: career } = game;
  panel.renderTopFlare();
  panel.backdrop(4);
  panel.status();
  const race = scene?.oRaceProgress;
  if (!race) return;
  panel.renderTime(race.userFinishTime, 230, 119);
  panel.renderTime(race.enemyFinishTime, 518, 119);
  const [won, lost] = isLost(race) ? [377, 90] : [90, 377];
  for (const [name, x] of [
    ['raceWonIcon', won],
    ['raceLostIcon', lost],
  ] as const)
    pictures.at(name, x - pictures.frame(name).width / 2, 80 + posY);
  panel.number(race.reward, 102, 213, 0.8);
  panel.number(race.jumpBonus, 195, 213, 0.8);
  panel.number(race.timeBonus, 288, 213, 0.8);
  panel.number(levelBonus(career.levelNum), 381, 213, 0.8);
  panel.number(race.totalReward, 540, 240, 1.2);
  const title = isLost(race) ? 'raceLostTitle' : 'raceWonTitle';
  pictures.at(title, 350 - pictures.frame(title).width / 2, 34 + posY);
  if (race.newLevel) pictures.centred('newLevelBadge', 620, 20 + posY);
  panel.mainButton(isBeginner(career) ? 'largeRestartBut' : 'continueBut', !showsUpgradeTip(game));
}
