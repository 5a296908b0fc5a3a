import { customise } from './draw-customise.ts';
import { garage, shop } from './draw-garage.ts';
import { raceSelect, stats } from './draw-map.ts';
import { raceComplete, racePreview } from './draw-race.ts';
import { credits, start } from './draw-start.ts';
import { upgrade } from './draw-upgrade.ts';
import type { TruckPanel } from './panel.ts';

/** The functions that draw what each panel shows behind its buttons. */
export const PANEL_ART: Record<string, (panel: TruckPanel) => void> = {
  start,
  credits,
  stats,
  raceSelect,
  racePreview,
  raceComplete,
  garage,
  shop,
  upgrade,
  customise,
};
