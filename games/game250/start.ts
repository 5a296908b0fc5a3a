import { FrameClock } from '../../platform/clock.ts';
import { isHandheld } from '../../platform/device.ts';
import { RunningGame } from '../../platform/running-game.ts';
import { WebSounds } from '../../platform/sound.ts';
import { firstWorking, pageStore, wholeNumber } from '../../platform/storage.ts';
import { WaitingSign } from '../../platform/waiting-sign.ts';
import { onWindowSize } from '../../platform/window-size.ts';
import { hearHost } from '../../shell/host-pause.ts';
import { Game_loadImages, laterFiles } from './assets.ts';
import { fitToWindow, openSurface, shadeBeside } from './canvas-fit.ts';
import { hearFingers } from './fingers.ts';
import { FrameRate } from './frame-rate.ts';
import { hearGameKeys } from './keys.ts';
import { pageActions } from './page-actions.ts';
import { drawing } from './page-drawing.ts';
import { publishNames } from './page-names.ts';
import { Round } from './round.ts';
import { initScore } from './rules/score.ts';
import { state } from './rules/state.ts';
import { drawSoundButton } from './sound-button.ts';
import { MatchSounds } from './sounds.ts';
import { sdk } from './sponsor.ts';
import { Between } from './view/between.ts';
import { HitTest } from './view/hit-test.ts';
import { renderLoading } from './view/loading.ts';
import { renderScene } from './view/scene.ts';
import { drawTouch } from './view/touch-pointer.ts';
import { currentScreen } from './world.ts';

/** Groups of files that a round needs. */
const ROUND = ['round'];
const HIGHSCORE = 'zelvanto.highscore';

/** The page calls this function when the bundle has loaded. */
export async function Spiel_Init(): Promise<void> {
  const surface = openSurface();
  const { ground, front } = surface;
  const between = new Between();
  const rate = new FrameRate(() => fitToWindow(surface));

  const render = (part: number): void => {
    // This must come first, because it may resize the canvas, which clears it.
    rate.stats_update(performance.now());
    front.clearRect(0, 0, state.WEITE, state.HOEHE);
    between.show(part, () => renderScene(ground, front));
    currentScreen.anzeigenRenderer?.(front);
    if (currentScreen.anzeigenRenderer) drawSoundButton(front, game.muted);
    drawTouch(front);
    if (state.debugModus) rate.render(front);
  };
  const clock = new FrameClock(
    (dt) => {
      waiting.show(isWaiting());
      if (isWaiting()) return;
      between.keep();
      round.updateAll(dt);
    },
    { rate: state.fps, draw: render },
  );
  const game = new RunningGame({ clock });
  hearHost(game.causes);

  const store = firstWorking(sdk.store, pageStore());
  /** The stored record. Another window may have raised it since the start. */
  const stored = () => wholeNumber(store.read(HIGHSCORE), 0, 0, 1e9);
  const sounds = new WebSounds(game.silence);
  const hitTests = new HitTest(surface.buffer);
  const round = new Round({
    sounds: new MatchSounds(sounds),
    hitTests,
    keepRecord: (highscore) => {
      if (highscore > stored()) store.write(HIGHSCORE, String(highscore));
    },
    shadeBeside: (on) => shadeBeside(surface, on),
    silence: game,
  });

  const later = laterFiles(sounds, () => round.arrangeButtons());
  const waiting = new WaitingSign();
  const isWaiting = () => state.spielAktiv && !later.has(ROUND);

  const fitWindow = () => {
    fitToWindow(surface);
    round.arrangeButtons();
  };
  fitWindow();
  onWindowSize(fitWindow);
  publishNames(rate, {
    ...pageActions(round, hitTests),
    ...drawing(front),
    handyGedreht: fitWindow,
    render: () => render(1),
  });
  await Game_loadImages(sounds, (part) => renderLoading(front, part));

  initScore(stored());
  hitTests.prepare();
  hearFingers(game, surface, isWaiting);
  state.isDesktop = !isHandheld();
  if (state.isDesktop) hearGameKeys(game);
  round.startScreenZeigen();
  game.start();
  void later.start();
}
