import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { spriteEntries } from '../../kits/class-per-file-studio/CSpriteLibrary.ts';
import { publishGame } from '../../kits/class-per-file-studio/publishGame.ts';
import { soundEntries } from '../../kits/class-per-file-studio/sound.ts';
import { loops } from './assets/tables/sounds.json';
import { BEST_SCORE_KEY, settings, TOTAL_SCORE_KEY, visit } from './page.ts';
import type { TuningRecord } from './rules/tuning.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CEndPanel } from './screens/CEndPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CHelpPanel } from './screens/CHelpPanel.ts';
import { CInterface } from './screens/CInterface.ts';
import { CMenu } from './screens/CMenu.ts';
import { CMsgBox } from './screens/CMsgBox.ts';
import { texts } from './texts.ts';

// biome-ignore format: lists read best in lines
const IMAGES = [
  'bg_menu', 'bg_game', 'bg_around', 'logo_menu', 'but_play', 'but_credits', 'audio_icon', 'but_fullscreen', 'but_exit',
  'player_life', 'board', 'hoop', 'ball', 'ball_bonus', 'ball_shadow', 'bonus', 'msg_box', 'msg_box_big',
  'but_yes', 'but_no', 'but_home', 'but_restart', 'logo_tvw',
];
// biome-ignore format: as above
const SOUNDS = [
  'soundtrack', 'boing', 'bonus', 'bonus_taken', 'game_over', 'malus', 'newbestscore', 'score', 'swish',
];

class SwipeBasketball extends CMain<TuningRecord> {
  constructor(record = {} as TuningRecord) {
    super(record, {
      settings,
      images: spriteEntries('./sprites/', IMAGES, ['bg_menu', 'bg_game', 'bg_around']),
      sounds: soundEntries(SOUNDS, loops),
      soundtrackVolume: 1,
      storedKeys: [BEST_SCORE_KEY, TOTAL_SCORE_KEY],
      screens: { menu: () => new CMenu(), game: (tuning) => new CGame(tuning) },
      loadingColour: '#101c58',
      edgeFill: { color: '#fff', alpha: 0.3 },
      pressSound: { name: 'boing', volume: 0.35 },
    });
  }
}

publishGame([settings, visit, texts], {
  CMain: SwipeBasketball,
  CMenu,
  CGame,
  CInterface,
  CHelpPanel,
  CEndPanel,
  CCreditsPanel,
  CMsgBox,
  CAreYouSurePanel,
});
