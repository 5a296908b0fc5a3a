export const texts = {
  TEXT_GAMEOVER: 'YOU RAN OUT OF BALLS.',
  TEXT_SCORE: 'YOUR FINAL SCORE IS:\n\n',
  TEXT_PANEL: 'CONGRATULATIONS! YOU GOT',
  TEXT_PANEL_POINT: ' POINTS',
  SCORE_TEXT: 'PTS: ',
  TEXT_CREDITS_DEVELOPED: 'DEVELOPED BY',
  // For a share dialog of the page: the score goes between the two halves of each message.
  TEXT_SHARE_IMAGE: '200x200.jpg',
  TEXT_SHARE_TITLE: 'Congratulations!',
  TEXT_SHARE_MSG1: 'You collected <strong>',
  TEXT_SHARE_MSG2: ' points</strong>!<br><br>Share your score with your friends!',
  TEXT_SHARE_SHARE1: 'My score is ',
  TEXT_SHARE_SHARE2: ' points! Can you do better?',
};
