import { birdsAndWind, calm, crowd, gameSounds, jingles, shooting, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['click'],
  effects: {
    click: ui.click,
    pull: shooting.pull,
    disc_launch: shooting.launcher,
    shot: shooting.shot,
    hit_disc: shooting.clay,
    reload: shooting.reload,
    applauses: crowd.applause,
    game_over: jingles.beaten,
  },
  loops: { ambience: birdsAndWind, soundtrack: [calm, 0.5] },
});
