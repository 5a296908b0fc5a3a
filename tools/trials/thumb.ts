import type { OpenGame } from '../bed/open-game.ts';

export interface Place {
  x: number;
  y: number;
}

/** A tap that hit a button: its place, its number in the row of taps, and whether it counted as a press. */
interface Met extends Place {
  button: string;
  tap: number;
  counts: boolean;
}

/** Length of a frame in seconds. */
export const FRAME = 0.04;
/** Pixels between two taps of a row when the thumb moves over the screen. */
const STEP = 30;
/** Seconds that a busy machine may take to move the thumb over a whole screen. */
const SLOWEST = 300;

/** Runs in the page before the game: a thumb that keeps tapping from the start, and notes which buttons it hits. */
export function giveThumb(): void {
  const numbers = new Map<unknown, number>();
  const place = { x: 200, y: 20, way: [] as Place[] };
  const thumb = { ...place, gap: 0.2, last: 0, tap: 0, isDown: false, isOver: true, met: [] as Met[] };
  addEventListener('buttonpress', (event) => {
    const { detail } = event as CustomEvent;
    // A tap is refused if its button appeared after the row began. From then on, refuse all taps of the row: the game
    // itself would accept them after a while.
    thumb.isOver ||= thumb.gap > 0 && !detail.counts;
    if (thumb.isOver) detail.counts = false;
    const { button, counts } = detail;
    if (!numbers.has(button)) numbers.set(button, numbers.size);
    const { id, name, buttonId = id ?? name ?? 'button' } = Object(button);
    const { tap, x, y } = thumb;
    thumb.met.push({ button: `${buttonId} (${numbers.get(button)})`, tap, counts, x, y });
  });
  const tell = (type: string, pointerId: number, { x: clientX, y: clientY }: Place) => {
    const on = document.elementFromPoint(clientX, clientY) ?? document.body;
    on.dispatchEvent(new PointerEvent(type, { pointerId, pointerType: 'touch', clientX, clientY, bubbles: true }));
  };
  const beat = (now: number) => {
    requestAnimationFrame(beat);
    if (thumb.isDown) tell('pointerup', 70, thumb);
    thumb.isDown = !thumb.isDown && thumb.gap > 0 && now - thumb.last > 1000 * thumb.gap - 1;
    if (!thumb.isDown) return;
    Object.assign(thumb, thumb.way.shift(), { last: now });
    thumb.tap++;
    tell('pointerdown', 70, thumb);
  };
  requestAnimationFrame(beat);
  Object.assign(window, { thumb, tell });
}

const set = (open: OpenGame, what: object) => open.read(`void Object.assign(thumb, ${JSON.stringify(what)})`);
const met = (open: OpenGame) => open.read<Met[]>('thumb.met.splice(0)');

/** Stops the thumb, so that presses of other fingers count. */
export async function rest(open: OpenGame): Promise<void> {
  await set(open, { gap: 0 });
  // Some games handle the last tap a few frames later.
  await open.wait(3 * FRAME);
  await set(open, { isOver: false });
}

/** The result of a row of taps in one place. */
interface Row {
  /** Whether the first tap of the row pressed a button. */
  isPress: boolean;
  /** Whether another screen or panel has opened since. */
  hasOpened: boolean;
  /** A different button that a later tap has pressed. */
  other?: Met;
}

export async function tapOn(open: OpenGame, { x, y }: Place, gap: number, seconds = 1.6): Promise<Row> {
  await rest(open);
  await open.wait(0.4);
  await met(open);
  await set(open, { x, y, gap, last: -1e4, tap: 0, way: [] });
  await open.wait(seconds);
  await set(open, { isOver: true });
  const pressed = (await met(open)).filter(({ counts }) => counts);
  const first = pressed.filter(({ tap }) => tap === 1).map(({ button }) => button);
  const isFirst = ({ button }: Met) => first.includes(button);
  const other = pressed.find((one) => !isFirst(one));
  const last = Math.floor(seconds / gap);
  return {
    isPress: first.length > 0,
    hasOpened: first.length > 0 && !pressed.some(({ tap }) => tap >= last),
    // A switch may be a different object in each state. If the first object is pressed again later, there is no fault.
    ...(first.length && other && !pressed.some((one) => one.tap > other.tap && isFirst(one)) && { other }),
  };
}

/** Rests a finger in one place while taps on a button open something, then lifts it. Returns what that has pressed. */
export async function liftLate(open: OpenGame, button: Place, { x, y }: Place): Promise<Row> {
  const tell = (type: string) => open.read(`void tell('${type}', 71, { x: ${x}, y: ${y} })`);
  await tell('pointerdown');
  // Tap only for a short time: after a while, newly opened buttons accept all taps.
  const { isPress, hasOpened } = await tapOn(open, button, 0.2, 1);
  await rest(open);
  await met(open);
  await tell('pointerup');
  await open.wait(2 * FRAME);
  const other = (await met(open)).find(({ counts }) => counts);
  return { isPress, hasOpened, ...(hasOpened && other && { other }) };
}

/** Finds a screen's buttons: the last row of taps continues over all of it, and hits buttons without pressing them. */
export async function findButtons(open: OpenGame): Promise<Place[]> {
  const { x, y, left, top, right, bottom } = await open.read<
    Place & Record<'left' | 'top' | 'right' | 'bottom', number>
  >(
    `(({ x, y }, { left, top, right, bottom }) => ({ x, y, left: Math.max(left, 0) + 3, top: Math.max(top, 0) + 3,
      right: Math.min(right, innerWidth), bottom: Math.min(bottom, innerHeight) }))
      (thumb, (document.elementFromPoint(thumb.x, thumb.y) ?? document.body).getBoundingClientRect())`,
  );
  const way: Place[] = [];
  for (let at = x - STEP; at > left; at -= STEP) way.push({ x: at, y });
  way.push({ x: left, y });
  for (let at = y - STEP; at > top; at -= STEP) way.push({ x: left, y: at });
  const columns = Array.from({ length: Math.ceil((right - left) / STEP) }, (_, i) => left + i * STEP);
  for (let at = top; at < bottom; at += STEP) {
    for (const x of columns) way.push({ x: Math.round(x), y: Math.round(at) });
    columns.reverse();
  }
  await met(open);
  await set(open, { gap: 2 * FRAME, way });
  await open.until('thumb.way.length === 0', SLOWEST);
  const places = await met(open);
  return (
    [...new Set(places.map(({ button }) => button))]
      .map((name) => places.filter(({ button }) => button === name))
      // Something that is hit almost everywhere isn't a button. For each button, take the middle one of its hits.
      .filter(({ length }) => length < way.length / 2)
      .map((all) => all[Math.floor(all.length / 2)]!)
      .map(({ x, y }) => ({ x, y }))
  );
}
