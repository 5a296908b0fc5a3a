import { crowd, football, gameSounds, jingles, stadiumMurmur, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: {
    kickSoft: football.kickSoft,
    kick: football.kick,
    kickHard: football.kickHard,
    post: football.post,
    net: football.net,
    save: football.catch,
    bounce: football.bounce,
    whistle: football.whistle,
    whistleEnd: football.whistleEnd,
    goal: crowd.goal,
    ooh: crowd.ooh,
    disc: ui.star3,
    level: jingles.begin,
    record: jingles.record,
    count: ui.count,
    click: ui.click,
    beep: ui.beep,
  },
  loops: { crowd: stadiumMurmur },
});
