import { beaten, begin, lose, record, win } from '../music/jingles.ts';
import { family, one } from './sounds.ts';

export const jingles = family('jingles', {
  win: one(win, 'jingle'),
  lose: one(lose, 'jingle'),
  begin: one(begin, 'signal'),
  beaten: one(beaten, 'signal'),
  record: one(record, 'jingle'),
});
