import { SHARE_TEXTS } from '../../kits/class-per-file-studio/settings.ts';

export const texts = {
  TEXT_GAMEOVER: 'YOU RAN OUT OF BALLS.',
  TEXT_SCORE: 'YOUR FINAL SCORE IS:\n\n',
  TEXT_PANEL: 'CONGRATULATIONS! YOU GOT',
  TEXT_PANEL_POINT: ' POINTS',
  SCORE_TEXT: 'PTS: ',
  TEXT_CREDITS_DEVELOPED: 'DEVELOPED BY',
  ...SHARE_TEXTS,
  TEXT_SHARE_SHARE2: ' points! Can you do better?',
};
