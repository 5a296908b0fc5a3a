/*
 * Plays real sounds in a browser page and checks what comes out, what the voices report and when
 * the audio context runs. Each test opens a page of its own, in which functions passed as `before`
 * replace parts of `AudioContext.prototype` to measure the output or to imitate a troublesome
 * device. The tests then steer the page's `sounds` object with code given as text, tap the page to
 * unlock the sound, and wait for a state or a span of time. Many of the waits are tuned to the
 * time limits in sound.ts and to the length of the meter's window.
 */
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../tools/bed/collection.ts';
import type { OpenGame } from '../tools/bed/open-game.ts';

let pages: Collection;
beforeAll(async () => {
  const folder = fileURLToPath(new URL('../tools/bed/pages', import.meta.url));
  pages = await openCollection((game) => game.folder === 'services', folder);
});
// `pages` is still undefined if `beforeAll` failed.
afterAll(() => pages?.close());

/** Measures the sound output (`heard`), and lets the test block it as the system does (`held`). */
function measured(): void {
  const page = window as unknown as { heard(): { peak: number; bend: number }; held: boolean };
  const { createWaveShaper, resume } = AudioContext.prototype;
  // The meter is a side branch behind the wave shaper, so it hears the signal without changing it.
  // `heard` exists only once a shaper has been created, and belongs to the latest one.
  AudioContext.prototype.createWaveShaper = function () {
    const shaper = createWaveShaper.call(this);
    const meter = this.createAnalyser();
    // The meter returns the latest 32768 samples, about 0.68 seconds at 48000 a second. A test
    // that wants to measure only what follows a step must wait at least that long.
    meter.fftSize = 32768;
    shaper.connect(meter);
    page.heard = () => {
      const x = new Float32Array(meter.fftSize);
      meter.getFloatTimeDomainData(x);
      let [peak, bend] = [0, 0];
      for (let i = 2; i < x.length; i++) {
        peak = Math.max(peak, Math.abs(x[i]!));
        // The second difference is 0 on a straight line and small on a smooth wave. For the test
        // tone it is at most 0.79 × (2π × 100 / 48000)², about 0.00014.
        bend = Math.max(bend, Math.abs(x[i]! - 2 * x[i - 1]! + x[i - 2]!));
      }
      return { peak, bend };
    };
    return shaper;
  };
  AudioContext.prototype.resume = function () {
    // A promise that never settles, without a call to the real `resume`, leaves the context
    // suspended as if the system refused.
    return page.held ? new Promise(() => undefined) : resume.call(this);
  };
}

/** A WAV file with one second of a low, loud tone. It begins and ends at full amplitude, where a hard cut clicks. */
function tone(): Buffer {
  const rate = 48000;
  // 44 bytes of header, then one second of mono samples with 2 bytes each. The size in the RIFF
  // header leaves out the first 8 bytes, hence 36 and not 44.
  const file = Buffer.alloc(44 + rate * 2);
  file.write('RIFF');
  file.writeUInt32LE(36 + rate * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(rate * 2, 40);
  // At 100 Hz a wave takes 480 samples. The peak of 26000 is about 0.79 of full level, and fits
  // into 16 bits.
  for (let i = 0; i < rate; i++) file.writeInt16LE(26000 * Math.cos((2 * Math.PI * 100 * i) / rate), 44 + i * 2);
  return file;
}

async function open(names = ['tone']): Promise<OpenGame> {
  const game = await pages.open('services', { before: measured });
  // The route must exist before `load` requests the file.
  await game.page.route('**/low.wav', (route) => route.fulfill({ body: tone() }));
  // The clips hold whole waves, and leave out the file's ends, which resampling distorts.
  const clips = Object.fromEntries(names.map((name) => [name, [0.1, 0.8]]));
  await game.read(`sounds.load("low", { formats: ["wav"], clips: ${JSON.stringify(clips)} })`);
  return game;
}

const heard = (game: OpenGame) => game.read<{ peak: number; bend: number }>('heard()');

test("only loops wait for the first tap; muted sounds run on silently, but the host's pause stops them", async () => {
  const game = await open();
  await game.read('window.music = sounds.play("tone", { loop: true }); window.early = sounds.play("tone"); 0');
  // `play` accepts a loop before the first tap, but returns a silent voice for a single sound.
  expect(await game.read('[music.playing, early.playing]')).toEqual([true, false]);
  await game.tap(100, 100);
  await game.until('heard().peak > 0.5');

  await game.read('sounds.silence.add("player")');
  await game.until('heard().peak === 0');
  expect(await game.read('sounds.context.state')).toBe('running');
  await game.read('sounds.silence.add("host")');
  // The context is suspended only after a short fade, so the test has to wait for it.
  await game.until('sounds.context.state === "suspended"');
  await game.read('sounds.silence.remove("host")');
  await game.until('sounds.context.state === "running"');
  // Longer than the meter's window, so the peak covers only the time since the host's pause ended.
  // The player's mute must still hold.
  await game.wait(0.7);
  expect((await heard(game)).peak).toBe(0);
  await game.read('sounds.silence.remove("player")');
  await game.until('heard().peak > 0.5');

  // A single sound ends by itself. A fade to 0 ends the loop, unless another fade follows.
  await game.read('window.short = sounds.play("tone", { rate: 4 }); music.fade(0, 0.2); music.fade(1, 0.1)');
  // At rate 4, the clip of 0.8 seconds is over after 0.2.
  await game.until('!short.playing');
  // By now the first fade would have reached 0 and stopped the loop, had the second one not
  // replaced it.
  await game.wait(0.2);
  expect(await game.read('music.playing')).toBe(true);
  await game.read('music.fade(0, 0.1)');
  await game.until('!music.playing');
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the limiter keeps many sounds at once below full level, and leaves a single sound unchanged', async () => {
  // One clip under twelve names, because `play` skips a name that is repeated within 40
  // milliseconds.
  const names = Array.from({ length: 12 }, (_, i) => `tone${i}`);
  const game = await open(names);
  await game.tap(100, 100);
  await game.until('sounds.context.state === "running"');
  await game.read('sounds.play("tone0", { volume: 0.9 })');
  // The clip lasts 0.8 seconds, so it still sounds and fills the meter's window. The expected peak
  // is 0.9 × 0.79, about 0.71.
  await game.wait(0.75);
  expect((await heard(game)).peak).toBeCloseTo((0.9 * 26000) / 32768, 2);

  // Lets the first sound end, so that it doesn't add to the next ones.
  await game.wait(0.3);
  // The same sound twice at the same moment would only be louder, so it plays once.
  expect(await game.read('[0, 1, 2].map(() => sounds.play("tone0").playing)')).toEqual([true, false, false]);
  // With "tone0", twelve equal waves now add up to about 9.5 times full level, unless the limiter
  // holds them down.
  expect(await game.read(`${JSON.stringify(names.slice(1))}.every((name) => sounds.play(name).playing)`)).toBe(true);
  await game.wait(0.5);
  const { peak } = await heard(game);
  expect(peak).toBeGreaterThan(0.9);
  expect(peak).toBeLessThan(0.99);
  await game.close();
});

test("sounds that are played while the system blocks the sound aren't heard afterwards", async () => {
  const game = await open(Array.from({ length: 9 }, (_, i) => `tone${i}`));
  // A new context runs for a moment before it is suspended, on a busy machine for longer.
  await game.until('sounds.context.state === "suspended"');
  // Must be set before the tap: the tap unlocks the sounds, but its `resume` then has no effect.
  await game.read('window.held = true');
  await game.tap(100, 100);
  // The plays are spread over 0.8 seconds to cover both cases. Those within the first 300
  // milliseconds are accepted and dropped later; after that, `play` refuses them at once.
  await game.read(`window.ended = 0; window.played = [];
    for (let i = 0; i < 9; i++) setTimeout(() => played.push(sounds.play("tone" + i, { ended: () => ended++ })), i * 100);`);
  // `ended` is called although nobody has heard the sounds.
  await game.until('played.length === 9 && ended === 9');
  await game.read('window.held = false');
  await game.tap(100, 100);
  await game.until('sounds.context.state === "running"');
  await game.wait(0.5);
  expect((await heard(game)).peak).toBe(0);
  // Shows that the output works again, so the silence before wasn't due to a context that is still
  // blocked.
  await game.read('sounds.play("tone0")');
  await game.until('heard().peak > 0.5');
  await game.close();
});

/**
 * Simulates a sound output that starts half a second late. While the page's `stuck` is set, it doesn't start until the
 * context has been suspended.
 */
function lateSpeaker(): void {
  const page = window as unknown as { stuck: boolean };
  const { suspend, resume } = AudioContext.prototype;
  let begins = Number.POSITIVE_INFINITY;
  AudioContext.prototype.suspend = function () {
    begins = Number.POSITIVE_INFINITY;
    page.stuck = false;
    return suspend.call(this);
  };
  AudioContext.prototype.resume = function () {
    // Every tap calls `resume` again. `Math.min` keeps the first start time, which would otherwise
    // move back with each tap.
    begins = Math.min(begins, performance.now() + 500);
    return resume.call(this);
  };
  const currentTime = () => (page.stuck ? 0 : Math.max(0, performance.now() - begins) / 1000);
  Object.defineProperty(AudioContext.prototype, 'currentTime', { get: currentTime });
}

test("a tap restarts a sound output that is stuck, but doesn't delay one that only starts late", async () => {
  const game = await pages.open('services', { before: lateSpeaker });
  // The taps span more than the half second that the output needs. If each of them suspended the
  // context, the start would be put off again and the time would still be 0 after the last wait.
  for (let i = 0; i < 6; i++) {
    await game.tap(100, 100);
    await game.wait(0.12);
  }
  expect(await game.read('sounds.context.currentTime')).toBeGreaterThan(0);
  await game.read('sounds.silence.add("host")');
  // `suspend` clears `stuck`, so it must have happened before the next step sets it.
  await game.until('sounds.context.currentTime === 0');
  await game.read('sounds.silence.remove("host"); stuck = true');
  // Just over the 1500 milliseconds after which a tap treats the output as stuck, suspends the
  // context and resumes it.
  await game.wait(1.6);
  await game.tap(100, 100);
  await game.until('sounds.context.currentTime > 0');
  await game.close();
});

test("a sound doesn't click when it is paused, resumed, muted or stopped, or when its volume changes", async () => {
  const game = await open();
  await game.tap(100, 100);
  await game.until('sounds.context.state === "running"');
  // The order matters: each act starts from the state the previous one left, and the last ends the
  // voice, so that every round begins with a new one.
  const acts = [
    'voice.pause()',
    'voice.resume()',
    'sounds.silence.add("player")',
    'sounds.silence.remove("player")',
    'sounds.silence.add("host")',
    'sounds.silence.remove("host")',
    'voice.volume = 0.2',
    'voice.stop()',
  ];
  // On a busy machine the sound has gaps now and then; a fault in our code clicks every time.
  let cracked = new Set(acts);
  // An act stays under suspicion only if it clicks in every round; the loop ends early once none
  // is left.
  for (let round = 0; round < 6 && cracked.size > 0; round++) {
    await game.read('window.voice = sounds.play("tone", { loop: true })');
    await game.wait(0.8);
    const again = new Set<string>();
    for (const act of acts) {
      await game.read(act);
      // A click stays in the meter's window for about 0.68 seconds, so it can also count against
      // the next few acts. Look at the first one reported.
      await game.wait(0.15);
      // `bend` is the greatest change of slope between samples: 0.00014 within the tone, up to 0.8 at a hard cut.
      if ((await heard(game)).bend >= 0.01 && cracked.has(act)) again.add(act);
    }
    cracked = again;
  }
  expect([...cracked]).toEqual([]);
  await game.close();
});

test('the takes of a sound play in turn, each at a slightly different pitch unless a rate is given', async () => {
  const game = await open();
  await game.read('sounds.load("low", { formats: ["wav"], clips: { hit: [[0, 0.1], [0.2, 0.1], [0.4, 0.1]] } })');
  await game.tap(100, 100);
  await game.until('sounds.context.state === "running"');
  // The second argument of `start` is the position in the file, which tells the takes apart. The
  // pause of 60 milliseconds exceeds the 40 in which `play` skips a repeated name.
  const rates = await game.read<number[]>(`(async () => {
    const { start } = AudioBufferSourceNode.prototype;
    window.starts = [];
    AudioBufferSourceNode.prototype.start = function (when, from, length) {
      starts.push(from);
      start.call(this, when, from, length);
    };
    const rates = [];
    for (let i = 0; i < 7; i++) {
      rates.push(sounds.play("hit", i === 6 ? { rate: 1 } : {}).rate);
      await new Promise((done) => setTimeout(done, 60));
    }
    return rates;
  })()`);
  expect(await game.read('starts')).toEqual([0, 0.2, 0.4, 0, 0.2, 0.4, 0]);
  expect(rates[6]).toBe(1);
  // Six random rates and the given 1. They lie between 0.97 and 1.03.
  expect(new Set(rates).size).toBe(7);
  for (const rate of rates) expect(Math.abs(rate - 1)).toBeLessThanOrEqual(0.03);
  await game.close();
});

test('a long sound fades out when it is played again, and each skipped sound reports the reason', async () => {
  const game = await open();
  // `play` judges by the clip's stated length: 3.2 seconds counts as long, from 3 on, although the
  // file holds only one.
  await game.read(`window.told = []; addEventListener('unheard', ({ detail }) => told.push(detail));
    sounds.load("low", { formats: ["wav"], clips: { cheer: [0, 3.2] } })`);
  await game.read('sounds.play("cheer"); sounds.play("nothing")');
  await game.tap(100, 100);
  await game.until('sounds.context.state === "running"');
  // The second call comes at the same moment and is skipped, so `engine` is a silent voice.
  await game.read('window.first = sounds.play("cheer"); window.engine = sounds.play("cheer")');
  await game.wait(0.1);
  await game.read('window.second = sounds.play("cheer", { overlaps: true })');
  await game.wait(0.1);
  expect(await game.read('first.playing')).toBe(true);
  // Fades out `first`, not `second`: a sound played with `overlaps` isn't remembered as the one
  // that makes way.
  await game.read('window.third = sounds.play("cheer")');
  await game.until('!first.playing');
  expect(await game.read('[second.playing, third.playing]')).toEqual([true, true]);
  await game.read('sounds.silence.add("host"); sounds.play("cheer")');
  expect(await game.read('told')).toEqual([
    'cheer: nobody has touched the page yet',
    'nothing: it has not been loaded',
    'cheer: it has just begun',
    'cheer: the game stands still',
  ]);
  await game.close();
});

test("clips start at the right time even if the web view doesn't remove the encoder's padding", async () => {
  const file = fileURLToPath(new URL('../games/game230/assets/snd/sprite.m4a', import.meta.url));
  // Opens a new page each time, so that a replaced decoder affects only its own measurement.
  const startOf = async (before: () => void) => {
    const game = await pages.open('services', { before });
    await game.page.route('**/whole.m4a', (route) => route.fulfill({ path: file }));
    await game.read('sounds.load("whole", { formats: ["m4a"], clips: { move: [0.5, 0.3] } })');
    const start = await game.read<number>('sounds.sources.get("move")[0].start');
    await game.close();
    return start;
  };
  expect(await startOf(() => undefined)).toBeCloseTo(0.5, 3);
  const untrimmed = await startOf(() => {
    const { decodeAudioData } = AudioContext.prototype;
    AudioContext.prototype.decodeAudioData = async function (bytes: ArrayBuffer) {
      const buffer = await decodeAudioData.call(this, bytes);
      // Imitates padding: 1024 silent samples in front, and the sound moved back by as many.
      const longer = this.createBuffer(1, buffer.length + 1024, buffer.sampleRate);
      longer.copyToChannel(buffer.getChannelData(0), 0, 1024);
      return longer;
    };
  });
  // The clip must start 1024 / 48000, about 0.021 seconds, later. Two decimals also leave room for
  // a context that runs at 44100.
  expect(untrimmed).toBeCloseTo(0.5 + 1024 / 48000, 2);
});

test('if a sound file arrives damaged, the sound is loaded in the next format', async () => {
  const game = await pages.open('services');
  const whole = fileURLToPath(new URL('../games/game230/assets/snd/sprite.m4a', import.meta.url));
  // Only the first four bytes of an Ogg file, which can't be decoded.
  await game.page.route('**/torn.ogg', (route) => route.fulfill({ body: 'OggS' }));
  await game.page.route('**/torn.m4a', (route) => route.fulfill({ path: whole }));
  await game.read('sounds.load("torn")');
  expect(await game.read('sounds.has("torn")')).toBe(true);
  // Exactly one report, for the damaged file; a failure of the m4a would add another.
  expect(game.faults).toEqual([expect.stringContaining('torn.ogg')]);
  await game.close();
});
