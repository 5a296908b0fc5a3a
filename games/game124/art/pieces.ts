import { rgba } from '../../../art/base/colour.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import { coin, drawing, enlarged, label, roundRect, solid } from '../../../art/ui/index.ts';
import { CAPTION, GOLDEN } from '../../../art/ui/race/captions.ts';
import { filling } from '../../../art/ui/race/filling.ts';
import { painted } from '../../../art/ui/race/instruments.ts';
import { levelBadge } from '../../../art/ui/race/level-badge.ts';
import { resultTitle, resultTitles, WON } from '../../../art/ui/race/result-titles.ts';
import { tip } from '../../../art/ui/race/tip.ts';
import { UPGRADE_SIGNS } from '../../../art/ui/race/upgrade-signs.ts';
import { nitroJet } from '../../../art/world/effects/nitro-jet.ts';
import { city, coast, harbour, type RoadsideLook, roadside } from '../../../art/world/places/roadside.ts';
import { locked, owned } from './parts/buy.ts';
import { careerInfo, quickRaceInfo } from './parts/race-info.ts';
import { PARTS } from './parts/upgrade-texts.ts';

const frame = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });

const stage = (step: number) =>
  painted(130, 30, (paper) => label(paper, `STEP ${step}`, 0, 15, { ...GOLDEN, size: 26, align: 'left' }));

/** The name of a part, and below it the part's effect. */
const part = (name: string, good: string) =>
  painted(215, 72, (paper) => {
    label(paper, name, 0, 18, {
      ...CAPTION,
      size: 32,
      align: 'left',
      font: 'Saira Condensed',
      face: ['#FFFFFF', '#E8ECFF'],
    });
    label(paper, good, 0, 53, {
      ...CAPTION,
      size: 25,
      align: 'left',
      font: 'Saira Condensed',
      face: ['#A9E4FF', '#7FC8FF'],
    });
  });

const parts = (tab: string): Record<string, AtlasFrame> => {
  const { good, steps } = PARTS[tab]!;
  return Object.fromEntries(steps.map((name, i) => [`${tab}${i + 1}Text`, part(name, good)]));
};

/** A preview of the place of the next race. */
const preview = (look: RoadsideLook) =>
  frame(
    237,
    85,
    enlarged(
      drawing(237, 85, (paper) => {
        const context = paper.at();
        context.save();
        context.clip(roundRect(0, 0, 237, 85, 10));
        context.drawImage(roadside(look, 2), 200, 84, 780, 280, 0, 0, 237, 85);
        context.strokeStyle = rgba('#0B0E33', 0.6);
        context.lineWidth = 5;
        context.stroke(roundRect(0, 0, 237, 85, 10));
        context.restore();
      }),
    ),
  );

/** A tip about a screen, beside the button that buys. */
const advice = (...lines: string[]) => painted(306, 66, (paper) => tip(paper, 306, 66, lines, 'right'));

export default [
  atlas({
    file: 'images/uiElements.webp',
    quality: 88,
    frames: {
      fillBar: painted(147, 12, (paper) => filling(paper, 147, 12)),
      stageBar: painted(41, 16, (paper) =>
        solid(paper, roundRect(2, 2, 37, 12, 5), {
          fill: ['#B9F58A', '#4FC03A', '#2FA03A'],
          inkWidth: 0,
          edge: 4,
          shadow: 0,
        }),
      ),
      ...Object.fromEntries(
        ['accIcon', 'engineIcon', 'nitroIcon', 'weightIcon', 'wheelsIcon'].map((name) => [
          name,
          painted(96, 96, UPGRADE_SIGNS[name]!),
        ]),
      ),
      ...Object.fromEntries([1, 2, 3, 4, 5].map((step) => [`stage${step}Text`, stage(step)])),
      ...parts('engine'),
      ...parts('acc'),
      ...parts('nitro'),
      ...parts('weight'),
      ...parts('wheels'),
      careerInfo: painted(254, 275, careerInfo),
      quickRaceInfo: painted(252, 271, quickRaceInfo),
      careerPreview0: preview(city),
      fullOverlay: painted(212, 90, owned(477, 351, 'FULL')),
      boughtOverlay: painted(212, 90, owned(477, 351, 'OWNED')),
      lockedOverlay: painted(220, 110, locked(469, 328)),
      upgradePreviewBar: painted(147, 20, (paper) => {
        const context = paper.at();
        context.fillStyle = rgba('#7CFF6A', 0.35);
        context.fillRect(0, 0, 147, 20);
        context.fillStyle = '#8BFF6E';
        context.fillRect(0, 4, 147, 12);
      }),
      ...resultTitles,
      newLevelBadge: frame(64, 64, enlarged(levelBadge)),
      stageWonTitle: resultTitle('STAGE WON!', WON),
      nitroJet: frame(204, 23, () => nitroJet(204, 23)),
      upgradeScreenTip: advice('BUY BETTER PARTS', 'TO BEAT FASTER RIVALS'),
      customiseScreenTip: advice('EACH NEW LOOK EARNS', 'EXTRA MONEY IN EVERY RACE'),
      shopScreenTip: advice('A DEARER CAR IS FASTER', 'ONCE IT IS UPGRADED'),
      careerPreview1: preview(coast),
      careerPreview2: preview(harbour),
      priceCoin: painted(32, 32, (paper) => coin(paper, [16, 16, 0.27])),
    },
  }),
] satisfies Recipe[];
