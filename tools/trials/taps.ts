import { seeded } from '../../platform/random.ts';
import type { OpenGame } from '../bed/open-game.ts';
import { FRAME, findButtons, giveThumb, liftLate, type Place, rest, tapOn } from './thumb.ts';
import { start, type Trial } from './trial.ts';

/** Seconds between the taps of a player who keeps tapping in one place. */
const GAPS = [0.12, 0.2, 0.28];
/** Used in place of a gap, for a different trial: a second finger that is lifted late. */
const LATE = 0;
const MOST = { rows: 300, visits: 9, tries: 40, faults: 8 };

interface Button extends Place {
  /** The gaps that are still to be tried on this button, and the screen that the button has opened. */
  todo: number[];
  leads?: Screen;
}

/** A screen is recognised by its buttons. */
type Screen = readonly Button[];

/** The next button to press: one with gaps left to try, or the first one on the way to such a button. */
function next(from: Screen): Button | undefined {
  const ways = from.map((button) => [button, button] as const);
  const seen = new Set([from]);
  for (const [first, button] of ways) {
    if (button.todo.length) return first;
    if (!button.leads || seen.has(button.leads)) continue;
    seen.add(button.leads);
    ways.push(...button.leads.map((further) => [first, further] as const));
  }
  return undefined;
}

/** Goes from screen to screen and tries all buttons of each. */
class Walk {
  readonly faults: string[] = [];
  private rows = 0;
  private readonly known = new Map<string, Screen>();
  private readonly random = seeded('taps');

  get hasFound(): boolean {
    return this.known.size > 0;
  }

  get goesOn(): boolean {
    return this.rows < MOST.rows && this.faults.length < MOST.faults;
  }

  async go(open: OpenGame): Promise<void> {
    let here = await this.find(open);
    while (here && this.goesOn) {
      const button = next(here);
      if (!button) return;
      this.rows++;
      here = (await this.press(open, here, button, button.todo.shift() ?? GAPS[0]!)) ?? (await this.find(open));
    }
  }

  /** Tries a button. Returns the screen that is shown afterwards, or null if that isn't known. */
  private async press(open: OpenGame, here: Screen, button: Button, gap: number): Promise<Screen | null> {
    const { leads, x, y } = button;
    if (gap === LATE) {
      const isFar = (one: Place) => here.every((other) => Math.hypot(one.x - other.x, one.y - other.y) > 80);
      const place = leads?.find(isFar);
      if (!leads || !place) return here;
      const { isPress, hasOpened, other } = await liftLate(open, button, place);
      if (other) this.faults.push(`a finger that was down before pressed ${other.button} at ${x},${y}`);
      return hasOpened ? leads : isPress ? here : null;
    }
    const { isPress, hasOpened, other } = await tapOn(open, button, gap);
    if (other) this.faults.push(`at ${x},${y} tap ${other.tap} of a row, ${gap} s apart, pressed ${other.button}`);
    if (!hasOpened) return isPress ? here : null;
    button.leads ??= (await this.look(open)) ?? undefined;
    return button.leads ?? null;
  }

  /** The current screen. If it has no buttons, taps at random until a screen with buttons opens. */
  private async find(open: OpenGame): Promise<Screen | null> {
    const { width, height } = open.page.viewportSize()!;
    let found = await this.look(open);
    for (let tries = 0; !found && tries < MOST.tries; tries++) {
      const place = { x: Math.floor(this.random() * width), y: Math.floor(this.random() * height) };
      if ((await tapOn(open, place, GAPS[0]!)).hasOpened) found = await this.look(open);
    }
    return found;
  }

  private async look(open: OpenGame): Promise<Screen | null> {
    const places = await findButtons(open);
    if (!places.length) return null;
    const key = JSON.stringify(places);
    const screen = this.known.get(key) ?? places.map((place) => ({ ...place, todo: [...GAPS, LATE] }));
    this.known.set(key, screen);
    return screen;
  }
}

/** A player who keeps tapping in one place, or rests a finger there, must not press a button that opens under it. */
export const taps: Trial = {
  name: 'taps that go on, and fingers that are lifted late',
  async run(tried) {
    const { toPlay, save } = tried.way;
    const walk = new Walk();
    const toResult = async (open: OpenGame) => {
      await toPlay(open);
      await save?.(open);
    };
    const begins = [undefined, toPlay, toResult];
    const stopped: string[] = [];
    for (let visit = 0; visit < MOST.visits && stopped.length === 0 && walk.goesOn; visit++) {
      const found = await start(tried, 'taps', { touch: true, frame: FRAME, before: giveThumb }, async (open) => {
        const address = open.page.url();
        open.page.context().on('page', (other) => void (other !== open.page && other.close()));
        const begin = begins[visit % begins.length];
        if (begin) {
          await rest(open);
          await begin(open);
        }
        await open.wait(1);
        await walk.go(open).catch(async (error: unknown) => {
          // A game may leave its page: its exit button does that. Calls fail a moment before.
          await open.page.waitForURL((url) => url.href !== address, { timeout: 5000 }).catch(() => undefined);
          if (open.page.url() === address) throw error;
        });
      });
      stopped.push(...found);
    }
    // Buttons are found by the event "buttonpress". A game that never sends it can't be tested.
    if (!walk.hasFound) stopped.push('no screen was found whose buttons could be tried');
    return [...walk.faults, ...stopped];
  },
};
