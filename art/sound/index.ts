// The sound library: finished sounds, as loud as they belong when played at volume 1.
//
// A game's recipes say what each of its names stands for, and bring all takes of it:
//
//   export default gameSounds({
//     file: 'sounds/effects',
//     formats: ['ogg', 'm4a'],
//     first: ['click'],
//     effects: { ballhit: football.kick, click: ui.click },
//     loops: { crowd: stadiumMurmur, music: [samba, 0.5] },
//   });
//
// Of several sounds a game makes one by `effect(football.kick, 2)`, the second take, and `spriteOf`. New sounds go into
// `catalogue/`, one file for each family: when a family changes, only the recipes that use it are made anew.
// Layers, each using only those before it: synth, then effects, engines and music, then mix, finished, and files.
export { airhockey } from './catalogue/air-hockey.ts';
export { arcade } from './catalogue/arcade.ts';
export { archery } from './catalogue/archery.ts';
export { baseball } from './catalogue/baseball.ts';
export { basketball } from './catalogue/basketball.ts';
export { billiards } from './catalogue/billiards.ts';
export { board } from './catalogue/board.ts';
export { bowling } from './catalogue/bowling.ts';
export { crowd } from './catalogue/crowd.ts';
export { driving, motor } from './catalogue/driving.ts';
export { football } from './catalogue/football.ts';
export { ui } from './catalogue/interface.ts';
export { jingles } from './catalogue/jingles.ts';
export {
  birdsAndWind,
  hallMurmur,
  rollingBall,
  stadiumMurmur,
} from './catalogue/loops.ts';
export { shooting } from './catalogue/shooting.ts';
export { tablefootball } from './catalogue/table-football.ts';
export { tabletennis } from './catalogue/table-tennis.ts';
export {
  effectsFile,
  gameSounds,
  type Heard,
  type HeardAt,
  loopFile,
  singleFiles,
  songFile,
  soundTable,
} from './files.ts';
export { effect, loop } from './finished.ts';
export { beach, breeze, calm, lounge, neon, parade, pixel, race, samba, street, sunny } from './music/songs/index.ts';
export { type PlacedClip, spriteOf, turned } from './sprite.ts';
export { type Channels, mono } from './synth/time.ts';
