import { cupSounds } from '../../../art/cups/sounds.ts';
import { arcade, basketball, crowd, football, hallMurmur, jingles, street, ui } from '../../../art/sound/index.ts';

export default cupSounds({
  effects: {
    refuse: ui.refuse,
    coin: ui.coin,
    unlock: ui.unlock,
    bounce: basketball.bounce,
    dribble: basketball.bounceSoft,
    // Sounds of the throw, the ring, the board and the net.
    ball_kick: basketball.toss,
    post: basketball.rim,
    board: basketball.board,
    swish: basketball.swish,
    slam: basketball.basket,
    jump: arcade.jump,
    swoosh: arcade.swoosh,
    catch: football.catch,
    block: arcade.punch,
    dirty_tackle: arcade.grunt,
    'ding-dong': ui.ding,
    'buzzer-classic': basketball.buzzer,
    start_whistle: football.whistle,
    end_whistle: football.whistleEnd,
    crowd_middle_goal: crowd.hall4,
    small_aplause: crowd.hall2,
    near_miss: crowd.oohHall,
    'angry-crowd': crowd.boo,
    win: jingles.win,
    lose: jingles.beaten,
    cup: jingles.record,
  },
  loops: { crowd_middle: hallMurmur, music: [street, 0.5] },
});
