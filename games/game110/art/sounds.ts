import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  bowling,
  crowd,
  effect,
  effectsFile,
  firstSounds,
  jingles,
  loopFile,
  lounge,
  rollingBall,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a', 'mp3'];

const effects = effectsFile({
  file: 'snd/sprite',
  formats,
  sounds: {
    silence: [0, 100],
    click1: ui.click,
    BtnSound: ui.click,
    ballHitFloor: bowling.ballDown,
    ballHitWall: bowling.pit,
    pinHitX_1: () => effect(bowling.pins1, 1),
    pinHitX_2: () => effect(bowling.pins1, 2),
    pinHitX_3: () => effect(bowling.pins1, 3),
    pinHitX_4: () => effect(bowling.pins4, 1),
    pinHitX_5: () => effect(bowling.pins4, 2),
    gutter: bowling.gutter,
    ballReturn: bowling.ballReturn,
    strike: crowd.hall4,
    spare: crowd.hall3,
    miss: crowd.oohHall,
    Win: jingles.win,
    lose: jingles.lose,
    FireworkSound: crowd.hall5,
    LevelsChange: ui.open,
  },
});
const rolling = loopFile({ file: 'snd/ballRoll', formats, heard: rollingBall });
const music = songFile({ file: 'snd/fon', formats, heard: lounge, volume: 0.5 });
const first = firstSounds('snd', formats, { click1: ui.click, BtnSound: ui.click });
const files = [first, effects, rolling, music];

export default [...files, soundTable(files)] satisfies Recipe[];
