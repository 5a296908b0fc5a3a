import { customise } from './draw-customise.ts';
import { garage, shop } from './draw-garage.ts';
import { careerPreview, quickRacePreview } from './draw-race-select.ts';
import { raceComplete } from './draw-result.ts';
import { credits, start } from './draw-start.ts';
import { upgrade } from './draw-upgrade.ts';
import type { DragPanel } from './panel.ts';

/** Draws what each kind of panel shows behind its buttons. */
export const PANEL_ART: Record<string, (panel: DragPanel) => void> = {
  start,
  credits,
  careerPreview,
  quickRacePreview,
  raceComplete,
  garage,
  shop,
  upgrade,
  customise,
};
