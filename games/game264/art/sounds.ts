import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  arcade,
  basketball,
  crowd,
  effectsFile,
  football,
  hallMurmur,
  jingles,
  loopFile,
  songFile,
  soundTable,
  street,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    click: ui.click,
    refuse: ui.refuse,
    coin: ui.coin,
    unlock: ui.unlock,
    bounce: basketball.bounce,
    dribble: basketball.bounceSoft,
    // The throw, the ring, the board and the net.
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
});
const hall = loopFile({ file: 'sounds/crowd_middle', formats, heard: hallMurmur });
const music = songFile({ file: 'sounds/music', formats, heard: street, volume: 0.5 });
const files = [effects, hall, music];

export default [...files, soundTable(files)] satisfies Recipe[];
