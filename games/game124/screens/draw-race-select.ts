import { getMaxRaces } from '../rules/opponents.ts';
import type { DragPanel } from './panel.ts';

/** Frames of the signs that follow the digits. */
const OF = 10;
const METRES = 11;

function statistics(panel: DragPanel): void {
  const { racesWon, totalWinnings, totalDistance, carsOwned } = panel.game.oUserCareerData;
  panel.game.pictures.at('raceStatsTip', 45, 242 + panel.posY);
  panel.small(racesWon, 234, 254);
  panel.small(totalWinnings, 234, 281);
  panel.small(totalDistance, 234, 310, METRES);
  panel.small(carsOwned, 234, 338);
}

function comingRace(panel: DragPanel): void {
  const { oRaceData: race } = panel;
  if (!race) return;
  panel.small(race.reward, 534, 229);
  panel.small(race.rating, 534, 260.5);
  panel.small(race.distance, 534, 292, METRES);
}

export function careerPreview(panel: DragPanel): void {
  const { game, posY, oRaceData } = panel;
  const { pictures, oUserCareerData: career } = game;
  panel.backdrop('panels1', 1);
  pictures.at(`careerPreview${(oRaceData?.background ?? 0) as 0 | 1 | 2}`, 423, 130 + posY);
  pictures.at('careerInfo', 418, 49 + posY);
  panel.status();
  panel.small(career.careerStage, 484, 135.5);
  panel.small(career.careerRace, 618, 184.5, OF);
  panel.small(getMaxRaces(career), 637.8, 184.5);
  comingRace(panel);
  statistics(panel);
}

export function quickRacePreview(panel: DragPanel): void {
  panel.backdrop('panels1', 1);
  panel.game.pictures.at('quickRaceInfo', 420, 53 + panel.posY);
  panel.status();
  comingRace(panel);
  statistics(panel);
}
