import type { Recipe, SoundFormat } from '../../../../art/recipe.ts';
import {
  arcade,
  archery,
  board,
  crowd,
  driving,
  effect,
  effectsFile,
  jingles,
  shooting,
  soundTable,
  ui,
} from '../../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a', 'mp3'];

const SOUNDS = {
  click1: ui.click,
  BtnSound: ui.click,
  LevelsChange: ui.open,
  Win: jingles.win,
  FireworkSound: shooting.firework,
  TakePart: ui.on,
  PutPart: board.checker,
  CompleteGroup: ui.star2,
  AssembleComplete: jingles.record,
  BreakRobot: arcade.explosion,
  RobotOhYeah: jingles.begin,
  RobotDance: () => effect(crowd.clapping, 1),
  punch: arcade.punch,
  throw: arcade.swoosh,
  shield: arcade.powerUp,
  brushing: () => effect(archery.draw, 1),
  wind: driving.slipstream,
  water: () => effect(driving.splash, 1),
  lampOn: ui.on,
  munching: () => effect(board.dice, 1),
};
const effects = effectsFile({ file: 'snd/gallery', formats, sounds: SOUNDS });

export const SOUND_NAMES = ['fon', ...Object.keys(SOUNDS)];
export const SOUND_FILES: readonly Recipe[] = [
  effects,
  { ...soundTable([effects]), file: 'tables/gallery-sounds.json' },
];
