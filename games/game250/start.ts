import { FrameClock } from '../../platform/clock.ts';
import { isHandheld } from '../../platform/device.ts';
import { RunningGame } from '../../platform/running-game.ts';
import { WebSounds } from '../../platform/sound.ts';
import { firstWorking, pageStore, wholeNumber } from '../../platform/storage.ts';
import { onWindowSize } from '../../platform/window-size.ts';
import { hearHost } from '../../shell/host-pause.ts';
import { Game_loadImages, loadRest } from './assets.ts';
import { handyGedreht, openSurface } from './canvas-fit.ts';
import { hearFingers } from './fingers.ts';
import { FrameRate } from './frame-rate.ts';
import { tasten_init } from './keys.ts';
import { publishNames } from './page-names.ts';
import { Round } from './round.ts';
import { globalinit_scoreUndLevel } from './rules/score.ts';
import { spiel } from './rules/state.ts';
import { render_ton } from './sound-button.ts';
import { Klang } from './sounds.ts';
import { sdk } from './sponsor.ts';
import { Between } from './view/between.ts';
import { HitTest } from './view/hit-test.ts';
import { renderLoading } from './view/loading.ts';
import { renderScene } from './view/scene.ts';
import { render_touchzeiger } from './view/touch-pointer.ts';
import { bild } from './world.ts';

const HIGHSCORE = 'zelvanto.highscore';

/** The page calls it once the bundle is there. */
export async function Spiel_Init(): Promise<void> {
  const surface = openSurface();
  const { ground, front } = surface;
  const between = new Between();
  const rate = new FrameRate(() => handyGedreht(surface));

  const render = (part: number): void => {
    front.clearRect(0, 0, spiel.WEITE, spiel.HOEHE);
    between.show(part, () => renderScene(ground, front));
    bild.anzeigenRenderer?.(front);
    if (bild.anzeigenRenderer) render_ton(front, game.muted);
    render_touchzeiger(front);
    if (spiel.debugModus) rate.render(front);
    rate.stats_update(performance.now());
  };
  const clock = new FrameClock(
    (dt) => {
      between.keep();
      round.updateAll(dt);
    },
    { rate: spiel.fps, draw: render },
  );
  const game = new RunningGame({ clock });
  hearHost(game.causes);

  const store = firstWorking(sdk.store, pageStore());
  const sounds = new WebSounds(game.silence);
  const proben = new HitTest(surface.buffer);
  const round = new Round({
    klang: new Klang(sounds),
    proben,
    merke: (highscore) => {
      if (highscore > spiel.highscore) store.write(HIGHSCORE, String(highscore));
    },
    ton: game,
  });

  const fitWindow = () => {
    handyGedreht(surface);
    round.ordneButtons();
  };
  fitWindow();
  onWindowSize(fitWindow);
  publishNames();
  await Game_loadImages((part) => renderLoading(front, part));

  globalinit_scoreUndLevel(wholeNumber(store.read(HIGHSCORE), 0, 0, 1e9));
  proben.vorbereiten();
  hearFingers(game, surface);
  if (!isHandheld()) tasten_init(game);
  round.startScreenZeigen();
  game.start();
  void loadRest(sounds, round.ordneButtons);
}
