export const texts = {
  TEXT_BADSCORE: 'YOU CAN DO BETTER!',
  TEXT_CONGRATULATIONS: 'CONGRATULATIONS!',
  TEXT_ARE_SURE: 'ARE YOU SURE?',
  TEXT_TOTAL_SCORE: 'TOTAL SCORE:',
  // The two calls of each stage.
  TEXT_PREPARE: 'READY',
  TEXT_PULL: 'PULL',
  TEXT_DEVELOPED: 'DEVELOPED BY',
  TEXT_HELP1: 'USE ARROW BUTTONS OR KEYS TO MOVE THE SCOPE',
  TEXT_HELP2: 'CLICK SPACEBAR TO SHOOT',
  TEXT_HELP3: 'YOU HAVE 2 BULLETS TO HIT THE SKEETS',
  TEXT_HELP_MOB1: 'TOUCH THE LEFT SIDE OF THE SCREEN TO MOVE THE SCOPE',
  TEXT_HELP_MOB2: 'TOUCH THE RIGHT SIDE OF THE SCREEN TO SHOOT',
  // For a share dialog of the page: the score goes between the two halves of each message.
  TEXT_SHARE_IMAGE: '200x200.jpg',
  TEXT_SHARE_TITLE: 'Congratulations!',
  TEXT_SHARE_MSG1: 'You collected <strong>',
  TEXT_SHARE_MSG2: ' points</strong>!<br><br>Share your score with your friends!',
  TEXT_SHARE_SHARE1: 'My score is ',
  TEXT_SHARE_SHARE2: ' points! Can you do better',
};
