import { createCanvas } from '@napi-rs/canvas';
import { BrowserAdapter, Container, DOMAdapter, Graphics, type ICanvas, Texture, TextureSource } from 'pixi.js';
import type { Frames } from '../../platform/clock.ts';
import { RunningGame } from '../../platform/running-game.ts';
import type { CMain } from './CMain.ts';
import type { CSpriteLibrary } from './CSpriteLibrary.ts';
import { globals, useSettings } from './globals.ts';
import { StagePointers } from './input/StagePointers.ts';
import { PageEvents } from './page/PageEvents.ts';
import type { KitSettings } from './settings.ts';
import { Ticker } from './Ticker.ts';

/** Frames that a test produces itself. */
type HandFrames = Frames & { play(seconds: number, rate?: number): void };

/** A page with a stage and a ticker, but no renderer. Tests can add widgets and panels to it, and tap them. */
export function openTestPage(frames: HandFrames, changes: Partial<KitSettings> = {}) {
  // Texts are measured as in a browser.
  DOMAdapter.set({
    ...BrowserAdapter,
    createCanvas: (w = 1, h = 1) => createCanvas(w, h) as unknown as ICanvas,
    getCanvasRenderingContext2D: () => class {} as never,
  });
  const settings: KitSettings = {
    CANVAS_WIDTH: 1000,
    CANVAS_HEIGHT: 800,
    EDGEBOARD_X: 0,
    EDGEBOARD_Y: 0,
    FPS: 30,
    DISABLE_SOUND_MOBILE: false,
    ENABLE_FULLSCREEN: false,
    ENABLE_CHECK_ORIENTATION: false,
    PRIMARY_FONT: 'sans-serif',
    ...changes,
  };
  useSettings(settings);
  const ticks: number[] = [];
  const ticker = new Ticker({ rate: settings.FPS, tick: (ms) => ticks.push(ms), draw: () => {}, frames });
  ticker.start();
  frames.play(0.02);

  const opened: string[] = [];
  const main = Object.assign(new PageEvents(), {
    ticker,
    running: new RunningGame({ clock: ticker }),
    options: {},
    gotoMenu: () => opened.push('menu'),
    letGo() {},
  });
  const stage = new Container();
  globals.s_oMain = main as unknown as CMain;
  globals.s_oStage = stage;
  // Each picture is 100 pixels wide and high. An image of two pictures side by side is twice as wide.
  const picture = (width: number, height: number) => new Texture({ source: new TextureSource({ width, height }) });
  globals.s_oSpriteLibrary = {
    getSprite: (key: string) => (/icon|fullscreen|level/.test(key) ? picture(200, 100) : picture(100, 100)),
  } as CSpriteLibrary;

  const pointers = new StagePointers(stage);
  const tap = (x: number, y: number, id = 1) => {
    pointers.press({ id, x, y });
    pointers.release({ id, x, y }, false);
  };
  return { stage, ticker, ticks, frames, pointers, tap, opened, main, settings, play: frames.play };
}

export const rectangle = (x: number, y: number, w: number, h: number) => new Graphics().rect(x, y, w, h).fill(0xffffff);
