// The sound library. All sounds are levelled, so games play them at volume 1.
//
// A game's recipes choose a sound, with all its takes, for each name that the game uses:
//
//   export default gameSounds({
//     file: 'sounds/effects',
//     formats: ['ogg', 'm4a'],
//     first: ['click'],
//     effects: { ballhit: football.kick, click: ui.click },
//     loops: { crowd: stadiumMurmur, music: [samba, 0.5] },
//   });
//
// To mix several sounds into one, a game uses `spriteOf` and single takes, such as `effect(football.kick, 2)`.
// New sounds go into `catalogue/`, with one file for each family. When a family changes, only the recipes that use it
// run again.
// Layers, from low to high: synth; effects, engines and music; mix; finished; files. Each uses only lower layers.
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
