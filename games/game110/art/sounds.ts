import { bowling, crowd, effect, gameSounds, jingles, lounge, rollingBall, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'snd/sprite',
  formats: ['ogg', 'm4a', 'mp3'],
  first: ['click1', 'BtnSound'],
  effects: {
    silence: [0, 100],
    click1: ui.click,
    BtnSound: ui.click,
    ballHitFloor: bowling.ballDown,
    ballHitWall: bowling.pit,
    pinHitX_1: () => effect(bowling.pins1, 1),
    pinHitX_2: () => effect(bowling.pins1, 2),
    pinHitX_3: () => effect(bowling.pins1, 3),
    pinHitX_4: () => effect(bowling.pins4, 1),
    pinHitX_5: () => effect(bowling.pins4, 2),
    gutter: bowling.gutter,
    ballReturn: bowling.ballReturn,
    strike: crowd.hall4,
    spare: crowd.hall3,
    miss: crowd.oohHall,
    Win: jingles.win,
    lose: jingles.lose,
    FireworkSound: crowd.hall5,
    LevelsChange: ui.open,
  },
  loops: { ballRoll: rollingBall, fon: [lounge, 0.5] },
});
