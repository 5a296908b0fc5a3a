import type { Recipe } from '../recipe.ts';
import { crowd, football, gameSounds, jingles, stadiumMurmur, ui } from '../sound/index.ts';
import type { Song } from '../sound/music/song.ts';

type Game = Parameters<typeof gameSounds>[0];

/** All sounds of a cup game, including the click of its buttons. */
export const cupSounds = ({ effects, loops }: Pick<Game, 'effects' | 'loops'>): Recipe[] =>
  gameSounds({
    file: 'sounds/effects',
    formats: ['ogg', 'm4a'],
    first: ['click'],
    effects: { click: ui.click, ...effects },
    loops,
  });

/** All sounds of a cup game with a penalty shoot-out. */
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
    loops: { crowd: stadiumMurmur, music: [song, 0.5] },
  });
