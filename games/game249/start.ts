import { Container, Sprite, Texture } from 'pixi.js';
import { FrameClock } from '../../platform/clock.ts';
import { isHandheld } from '../../platform/device.ts';
import { Display } from '../../platform/display.ts';
import { fitAll } from '../../platform/fit.ts';
import { loadInTurn } from '../../platform/loading.ts';
import { RunningGame } from '../../platform/running-game.ts';
import { loadTexture } from '../../platform/sheet.ts';
import { WebSounds } from '../../platform/sound.ts';
import { askToTurn } from '../../platform/turn-sign.ts';
import { WaitingSign } from '../../platform/waiting-sign.ts';
import { hearHost } from '../../shell/host-pause.ts';
import { Sdk } from '../../shell/sdk.ts';
import { laterFiles, loadFirst } from './assets.ts';
import { hearPlayers } from './fingers.ts';
import { pageNames } from './page-names.ts';
import { Main } from './root/Main.ts';
import { SoundManager } from './root/SoundManager.ts';
import { FrameLooks } from './view/FrameLooks.ts';
import { LoadingScreen } from './view/LoadingScreen.ts';
import { Places } from './view/Places.ts';
import { Tiles } from './view/Tiles.ts';

const STAGE = { w: 800, h: 500 };
const RATE = 60;

interface Frames {
  step(): void;
  draw(): void;
}

/** Gives the page the functions that start the game. The host may pause the game while it is still loading. */
export function defineGame(): void {
  let frames: Frames | null = null;
  const running = new RunningGame({
    clock: new FrameClock(() => frames?.step(), { rate: RATE, draw: () => frames?.draw() }),
  });
  const tellPage = (paused: boolean) => Object.assign(window, { qorvela_paused: paused });
  hearHost(running.causes, { paused: () => tellPage(true), resumed: () => tellPage(false) });
  if (running.causes.has('host')) tellPage(true);
  const embedGame = (parent: HTMLElement, _width: number, _height: number, background: string) =>
    void start(running, parent, Number.parseInt(background, 16), (next) => {
      frames = next;
    });
  Object.assign(window, { embedGame, ...pageNames });
}

async function start(
  running: RunningGame,
  parent: HTMLElement,
  background: number,
  dealFrames: (frames: Frames) => void,
): Promise<void> {
  const fit = (width: number, height: number) => fitAll(width, height, STAGE.w, STAGE.h);
  const display = await Display.open({ parent, fit, background });
  const loading = display.stage.addChild(new LoadingScreen());
  const draw = () => display.drawChanges();
  dealFrames({ step: () => undefined, draw });
  running.start();
  void loading.load();

  const pictures = { looks: new FrameLooks(), places: new Places() };
  const sounds = new WebSounds(running.silence);
  await loadInTurn(loadFirst(pictures, sounds), (part) => loading.progress(part));
  const later = laterFiles(pictures, sounds);
  void later.start();
  const waiting = new WaitingSign();

  const pixels = () => display.view.scale * display.renderer.resolution;
  const top = new Container();
  const isHeld = () => running.causes.has('host');
  const main = new Main({
    sdk: new Sdk(window, isHeld),
    isHeld,
    get store() {
      return this.sdk.store;
    },
    address: location.href,
    random: () => Math.random(),
    sounds: new SoundManager(sounds),
    silence: running,
    isDesktop: Main.getBrowserType() === 'DESKTOP' && !isHandheld(),
    grain: () => 1 / pixels(),
    async showPicture(address, x, y, scale) {
      const texture = await loadTexture(address);
      if (texture === Texture.EMPTY) return null;
      const picture = top.addChild(new Sprite(texture));
      picture.position.set(x, y);
      picture.scale.set(scale);
      return () => picture.destroy({ texture: true, textureSource: true });
    },
  });
  hearPlayers(main, running, display);
  askToTurn(running, 'landscape');
  const tiles = new Tiles(pictures.looks, pictures.places);
  display.stage.addChild(pictures.places, tiles, top);
  loading.destroy({ children: true });
  dealFrames({
    step() {
      const { needs } = main;
      const isWaiting = !later.has(needs);
      waiting.show(isWaiting);
      if (isWaiting) for (const name of needs) void later.want(name);
      else main.everyFrame();
    },
    draw() {
      // While files are missing, the previous screen stays visible below the waiting sign.
      if (later.has(main.needs)) tiles.show(main.displayWorld.tileData, pixels());
      draw();
    },
  });
}
