import { billiards, gameSounds, jingles, lounge, ui } from '../../../art/sound/index.ts';

/** There are four versions of this sound. The game chooses one of them at random. */
const pocket = (number: number) => ({ ...billiards.pocket, name: `pocket ${number}` });

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  first: ['button'],
  effects: {
    button: ui.click,
    window_open: ui.open,
    window_close: ui.close,
    tap_to_play: ui.on,
    game_over: jingles.beaten,
    game_won: jingles.win,
    pocket_1: pocket(1),
    pocket_2: pocket(2),
    pocket_3: pocket(3),
    pocket_4: pocket(4),
    collide_ball_tiny: billiards.click1,
    collide_ball_low: billiards.click2,
    collide_ball_medium: billiards.click3,
    collide_ball_high: billiards.click4,
    collide_rail_tiny: { ...billiards.cushionSoft, loud: -30 },
    collide_rail_low: billiards.cushionSoft,
    collide_rail_medium: { ...billiards.cushion, loud: -22 },
    collide_rail_high: billiards.cushion,
    shoot_tiny: { ...billiards.cueSoft, loud: -28 },
    shoot_low: billiards.cueSoft,
    shoot_medium: { ...billiards.cue, loud: -22 },
    shoot_high: billiards.cue,
    // The first hit on the whole rack.
    break: billiards.break,
    next_player: ui.ding,
    rack: billiards.rack,
    tuning: ui.count,
  },
  loops: { game_music: [lounge, 1] },
});
