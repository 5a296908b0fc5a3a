/** The answer of the host or the browser, or null if it fails or takes longer than this many seconds. */
export function inTime<T>(answer: Promise<T>, seconds: number): Promise<T | null> {
  const late = new Promise<null>((give) => setTimeout(give, seconds * 1000, null));
  return Promise.race([answer.catch(() => null), late]);
}

/** Loading a file is given up for now after this many seconds in which no data has arrived. */
const SILENCE = 12;
/** The same limit after a file has been given up: the connection counts as dead until data arrives. */
const DEAD = 3;
/** Silence is counted in steps of this many seconds, not by the clock: a sleeping phone counts no steps. */
const STEP = 0.25;
let silence = SILENCE;
let arrivals = 0;

/** Call it whenever data arrives, even part of a file: the connection is slow, not dead. */
export function somethingArrived(): void {
  arrivals++;
  silence = SILENCE;
}

/**
 * The file's content, or null if it fails or no data has arrived for a while. The game then goes on without it. The
 * request isn't cancelled: if the file still arrives, it is passed to `late`.
 */
export function whileArriving<T>(file: Promise<T | null>, late?: (found: T) => void): Promise<T | null> {
  return new Promise((settle) => {
    let over = false;
    let heard = arrivals;
    let silent = 0;
    const timer = setInterval(() => {
      silent = heard === arrivals ? silent + STEP : 0;
      heard = arrivals;
      if (silent < silence) return;
      silence = DEAD;
      end(null);
    }, STEP * 1000);
    const end = (found: T | null) => {
      over = true;
      clearInterval(timer);
      settle(found);
    };
    file.then(
      (found) => {
        somethingArrived();
        if (!over) end(found);
        else if (found !== null) late?.(found);
      },
      () => over || end(null),
    );
  });
}
