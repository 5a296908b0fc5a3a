import { join } from 'node:path';
import { type Random, seeded } from '../../platform/random.ts';
import type { OpenGame } from '../bed/open-game.ts';
import { ROOT } from '../games.ts';
import { picturePath, type Trial, type Tried } from './trial.ts';

const KEYS = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Space', 'Enter', 'Escape', 'KeyP', 'KeyZ'];
/** Seconds of game time after which something must have changed under all these fingers. */
const STANDS = 120;
const LOOK_EVERY = 15;
/** Of memory, in megabytes: less is noise. */
const GROWTH = 8;
const MOST_FAULTS = 8;

const PAUSE = '(window.hostPause ?? window.vantrelPause ?? window.qorvela_onPauseRequested)?.()';
const RESUME = '(window.hostResume ?? window.vantrelResume ?? window.qorvela_onResumeRequested)?.()';
const setHidden = (hidden: boolean) =>
  `Object.defineProperty(document, 'hidden', { value: ${hidden}, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'))`;

/** Two fingers and a keyboard that know nothing of the game, on a phone that is turned, put away and called. */
class Hands {
  private readonly fingers = new Map<number, { x: number; y: number }>();

  constructor(
    private readonly open: OpenGame,
    private readonly touch: (type: string, points: { id: number; x: number; y: number }[]) => Promise<unknown>,
    private readonly random: Random,
    private size: { width: number; height: number },
  ) {}

  /** Does something and says what. */
  async act(): Promise<string> {
    const chance = this.random();
    if (chance < 0.45) return this.tap();
    if (chance < 0.75) return this.drag();
    if (chance < 0.83) return this.finger(Math.floor(this.random() * 2));
    if (chance < 0.95) return this.key();
    if (chance < 0.97) return this.held('the host pauses', PAUSE, RESUME);
    if (chance < 0.985) return this.held('the page is hidden', setHidden(true), setHidden(false));
    return this.turn();
  }

  private place = () => ({
    x: Math.round(this.random() * (this.size.width - 1)),
    y: Math.round(this.random() * (this.size.height - 1)),
  });

  private tell = (type: string) =>
    this.touch(
      type,
      [...this.fingers].map(([id, at]) => ({ id, ...at })),
    );

  /** A finger comes down, or one that was down goes. */
  private async finger(id: number): Promise<string> {
    if (this.fingers.delete(id)) {
      await this.tell('touchEnd');
      return `finger ${id} up`;
    }
    const at = this.place();
    this.fingers.set(id, at);
    await this.tell('touchStart');
    return `finger ${id} down at ${at.x},${at.y}`;
  }

  private async tap(): Promise<string> {
    const id = this.fingers.has(0) ? 1 : 0;
    const what = await this.finger(id);
    await this.open.wait(0.05);
    if (this.fingers.has(id)) await this.finger(id);
    return `${what}, up`;
  }

  private async drag(): Promise<string> {
    const id = this.fingers.has(0) ? 1 : 0;
    if (!this.fingers.has(id)) await this.finger(id);
    const from = this.fingers.get(id)!;
    const to = this.place();
    for (let i = 1; i <= 5; i++) {
      this.fingers.set(id, {
        x: Math.round(from.x + ((to.x - from.x) * i) / 5),
        y: Math.round(from.y + ((to.y - from.y) * i) / 5),
      });
      await this.tell('touchMove');
      await this.open.wait(0.04);
    }
    await this.finger(id);
    return `drag ${from.x},${from.y} to ${to.x},${to.y}`;
  }

  private async key(): Promise<string> {
    const code = KEYS[Math.floor(this.random() * KEYS.length)]!;
    await this.open.page.keyboard.press(code);
    return code;
  }

  private async held(what: string, from: string, to: string): Promise<string> {
    await this.open.read(`${from}; 0`);
    await this.tap();
    await this.open.wait(1 + this.random() * 3);
    await this.open.read(`${to}; 0`);
    return what;
  }

  private async turn(): Promise<string> {
    this.size = { width: this.size.height, height: this.size.width };
    await this.open.page.setViewportSize(this.size);
    return `turned to ${this.size.width} × ${this.size.height}`;
  }
}

async function storm(tried: Tried, seed: number, minutes: number): Promise<string[]> {
  const { game, way, width, height } = tried;
  const random = seeded(seed);
  const faults = new Set<string>();
  const done: string[] = [];
  const note = (fault: string) => faults.add(`${fault}\n      after ${done.slice(-6).join('; ')}`);

  for (let time = 0, visit = 0; time < minutes * 60 && faults.size < MOST_FAULTS; visit++) {
    const open = await tried.open({ touch: true, frame: 0.1 });
    const session = await open.page.context().newCDPSession(open.page);
    const touch = (type: string, touchPoints: { id: number; x: number; y: number }[]) =>
      session.send('Input.dispatchTouchEvent', { type: type as 'touchStart', touchPoints });
    const memory = async () => {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
    };
    // Links to more games and shops.
    open.page.context().on('page', (other) => void (other !== open.page && other.close()));
    const hands = new Hands(open, touch, random, { width, height });
    let known = 0;
    /** What was seen last, upright and wide: turning the phone alone changes nothing. */
    const seen = new Map<number, string>();
    let since = time;
    let looked = time;
    let early: number | undefined;
    const address = open.page.url();
    try {
      await open.until(way.ready, 60);
      // The first visit begins in the menu; later ones go on where most of the time is spent.
      if (visit > 0) await way.toPlay(open);
      const from = time;
      // A game may leave its page: that is what its exit does.
      while (time < minutes * 60 && time - since < STANDS && faults.size < MOST_FAULTS && open.page.url() === address) {
        done.push(await hands.act());
        const pause = random() ** 3 * 2;
        await open.wait(pause);
        time += pause + 0.15;
        for (const fault of open.faults.slice(known)) note(fault);
        known = open.faults.length;
        if (time - looked < LOOK_EVERY) continue;
        looked = time;
        const now = (await open.shot()).toString('base64');
        const shape = open.page.viewportSize()!.width;
        if (now !== seen.get(shape)) since = time;
        seen.set(shape, now);
        if (time - from > 60) early ??= await memory();
      }
      if (time - since >= STANDS) {
        const file = picturePath(game.folder, `stands-${seed}-${visit}`);
        await open.shot(join(ROOT, file));
        note(`nothing has changed for ${STANDS} s (${file})`);
      }
      const late = early && (await memory());
      if (early && late && late - early > GROWTH && late > early * 1.3)
        note(
          `memory grows from ${early.toFixed(0)} to ${late.toFixed(0)} MB in ${((time - from) / 60).toFixed(1)} min`,
        );
    } catch (error) {
      if (open.page.url() === address) note(String(error).split('\n')[0]!);
    }
    await open.close();
    // A visit takes time, however short it is.
    time += 5;
  }
  return [...faults];
}

export const storms = (seed: number, minutes: number): Trial[] =>
  [seed, seed + 1].map((seed) => ({
    name: `${minutes} minutes of random fingers and keys, seed ${seed}`,
    run: (tried) => storm(tried, seed, minutes),
  }));
