import { cupSounds } from '../../../art/cups/sounds.ts';
import { crowd, football, jingles, parade, stadiumMurmur, ui } from '../../../art/sound/index.ts';

export default cupSounds({
  effects: {
    win: jingles.win,
    lose: jingles.beaten,
    cup: jingles.record,
    point: ui.point,
    ding: ui.ding,
    whistle: football.whistle,
    endwhistlereferee: football.whistleEnd,
    ball_kick: football.kick,
    ballshoot: football.kickHard,
    ballhitglove: football.catch,
    ballhitgrass: football.bounce,
    balltonet: football.net,
    post: football.post,
    dirty_tackle: football.tackle,
    crowd_middle_goal: crowd.goal,
    near_miss: crowd.ooh,
    fansapplause: crowd.applause,
    fansoleee: crowd.ole,
    fanstatata: crowd.clapping,
    fansohhh: crowd.boo,
  },
  loops: { soccercrowd: stadiumMurmur, music: [parade, 0.5] },
});
