import type { Recipe, SoundFormat } from '../recipe.ts';
import {
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  loopFile,
  songFile,
  soundTable,
  stadiumMurmur,
  ui,
} from '../sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

type Song = Parameters<typeof songFile>[0]['heard'];

interface CupSounds {
  effects: Parameters<typeof effectsFile>[0]['sounds'];
  /** The people's murmur and the music by their names. */
  crowd: Record<string, Parameters<typeof loopFile>[0]['heard']>;
  music: Record<string, Song>;
}

/** All sounds of a cup game: its buttons' click comes first, by itself. */
export function cupSounds({ effects, crowd, music }: CupSounds): Recipe[] {
  const files = [
    firstSounds('sounds', formats, { click: ui.click }),
    effectsFile({ file: 'sounds/effects', formats, sounds: { click: ui.click, ...effects } }),
    ...Object.entries(crowd).map(([name, heard]) => loopFile({ file: `sounds/${name}`, formats, heard })),
    ...Object.entries(music).map(([name, heard]) => songFile({ file: `sounds/${name}`, formats, heard, volume: 0.5 })),
  ];
  return [...files, soundTable(files)];
}

/** Those of a game with a shoot-out. */
export const shootOutSounds = (song: Song): Recipe[] =>
  cupSounds({
    effects: {
      whistle: football.whistle,
      crowd_middle_goal: crowd.goal,
      near_miss: crowd.ooh,
      dirty_tackle: crowd.boo,
      ball_kick: football.kick,
      post: football.post,
      net: football.net,
      catch: football.catch,
      bounce: football.bounce,
      point: ui.point,
      win: jingles.win,
      lose: jingles.beaten,
      cup: jingles.record,
    },
    crowd: { crowd: stadiumMurmur },
    music: { music: song },
  });
