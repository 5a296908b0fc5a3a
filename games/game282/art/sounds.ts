import { crowd, football, gameSounds, jingles, samba, tablefootball, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['click'],
  effects: {
    click: ui.click,
    whistle: football.whistle,
    ball_kick: tablefootball.kick,
    ball_wall: tablefootball.wall,
    stick: tablefootball.rod,
    goal: tablefootball.goal,
    goal_exultance: crowd.goal,
    miss_goal: crowd.ooh,
    applause: jingles.win,
    game_over: jingles.beaten,
  },
  loops: { soundtrack: [samba, 0.1] },
});
