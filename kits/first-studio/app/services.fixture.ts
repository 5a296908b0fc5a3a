import { Container, type Sprite } from 'pixi.js';
import type { View } from '../../../platform/fit.ts';
import { LaterFiles } from '../../../platform/later-files.ts';
import { comesDown } from '../../../platform/pointers.ts';
import { seeded } from '../../../platform/random.ts';
import { Reasons } from '../../../platform/reasons.ts';
import { RunningGame } from '../../../platform/running-game.ts';
import type { Sounds } from '../../../platform/sound.ts';
import { memoryStore } from '../../../platform/storage.ts';
import { silentVoice } from '../../../platform/voice.ts';
import { Sdk } from '../../../shell/sdk.ts';
import { LocalSaves } from './local-saves.ts';
import type { Main, Services } from './main.ts';
import { SpriteSounds } from './sprite-sounds.ts';

const FRAME = 1 / 60;

export interface StudioBedOptions {
  width?: number;
  height?: number;
  seed?: string;
  store?: ReturnType<typeof memoryStore>;
}

/** Services for a game in a test, without a browser's graphics, sound, frames and host. */
export function testServices(
  viewFor: (width: number, height: number) => View,
  { width = 1280, height = 720, seed = 'bed', store = memoryStore() }: StudioBedOptions = {},
) {
  const calls: unknown[][] = [];
  // Records a call as its name followed by its arguments, and answers with a promise, as callers
  // may wait for one.
  const answer = (...call: unknown[]) => {
    calls.push(call);
    return Promise.resolve();
  };
  const sdk = new Sdk({
    qorvela: {},
    qorvela_analytics: {
      trackScreen: (...values: unknown[]) => answer('trackScreen', ...values),
      trackEvent: (...values: unknown[]) => answer('trackEvent', ...values),
    },
  });
  const sounds: string[] = [];
  const silent: Sounds = {
    silence: new Reasons(),
    load: async () => {},
    has: () => true,
    play: (name, options) => {
      sounds.push(name);
      // Only a loop keeps playing. All other sounds have already ended.
      return { ...silentVoice(options), playing: options?.loop === true };
    },
  };
  const saves = new LocalSaves(store, 'chess', 'page');
  const running = new RunningGame({ clock: { start() {}, stop() {} } });
  let view = viewFor(width, height);
  const watchers: ((seen: View) => void)[] = [];
  const services: Services = {
    display: {
      stage: new Container(),
      canvas: document.createElement('canvas'),
      toGame: (x: number, y: number) => ({ x, y }),
      // Calls the watcher at once with the current view, so code that registers gets its first
      // layout without a resize.
      onResize: (watcher) => {
        watchers.push(watcher);
        watcher(view);
        return () => {};
      },
      draw() {},
      drawChanges() {},
    },
    sdk,
    sounds: new SpriteSounds(silent, saves),
    saves,
    running,
    random: seeded(seed),
    later: new LaterFiles({}),
    ground: null,
    // Ignores the function for the frames, so time passes only when a test updates the root
    // object.
    dealFrames() {},
  };
  return {
    services,
    /** All calls to the host. */
    calls,
    sounds,
    running,
    // Replaces `view` before telling the watchers, so one that registers later also starts with
    // the new size.
    resize(w: number, h: number) {
      view = viewFor(w, h);
      for (const watcher of watchers) watcher(view);
    },
  };
}

/** Sends frames and taps to a game's root object. */
export const handsOf = (main: Main) => ({
  // Press and release are each followed by a frame, so code that checks the pointer once per frame
  // notices both.
  tap(x: number, y: number) {
    main.press(x, y, comesDown({ id: 1, x, y }));
    main.update(FRAME);
    main.release(x, y);
    main.update(FRAME);
  },
  /** Lets time pass, frame by frame. */
  async run(seconds: number, frame = FRAME) {
    // A frame runs as long as less than `seconds` has passed, so 0.25 seconds in frames of 0.1
    // make three frames.
    for (let time = 0; time < seconds; time += frame) {
      main.update(frame);
      // Answers of the host arrive between frames.
      await Promise.resolve();
    }
    // A timer fires only after all waiting promise callbacks, so longer chains of answers are also
    // finished when `run` returns.
    await new Promise((done) => setTimeout(done));
  },
});

/** A table of pictures for an atlas. The pictures need no file. */
export const atlasOf = (sizes: Record<string, readonly [number, number]>) =>
  Object.fromEntries(Object.entries(sizes).map(([name, [w, h]]) => [name, [0, 0, w, h]]));

/**
 * Lists sprites in drawing order, a parent before its children, so the last match is the topmost
 * one. A hidden node also hides everything inside it. Transparency isn't checked here.
 */
export function spritesOf(node: Container): Sprite[] {
  if (!node.visible) return [];
  const inside = node.children.flatMap((child) => spritesOf(child as Container));
  return 'texture' in node ? [node as Sprite, ...inside] : inside;
}
