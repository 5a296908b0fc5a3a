import { cupSounds } from '../../../art/cups/sounds.ts';
import { crowd, football, jingles, samba, stadiumMurmur, ui } from '../../../art/sound/index.ts';

export default cupSounds({
  effects: {
    ball: football.kick,
    goal: crowd.goal,
    ohh: crowd.ooh,
    ref: football.whistle,
    tap: ui.on,
    net: football.net,
    post: football.post,
    catch: football.catch,
    bounce: football.bounce,
    clapping: crowd.clapping,
    end: football.whistleEnd,
    win: jingles.win,
    lose: jingles.lose,
  },
  loops: { crowd: stadiumMurmur, musicbg: [samba, 0.5] },
});
