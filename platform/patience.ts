/** What the host or the browser answers; null when it fails, or has not answered after so long. */
export function inTime<T>(answer: Promise<T>, seconds: number): Promise<T | null> {
  const late = new Promise<null>((give) => setTimeout(give, seconds * 1000, null));
  return Promise.race([answer.catch(() => null), late]);
}

/** Seconds without anything arriving after which a file is given up for now. */
const SILENCE = 12;
/** The same for files that are asked for after one has been given up: the line is dead until something comes. */
const DEAD = 3;
/** They are counted in steps of this many seconds: a phone that sleeps takes none, and nothing can arrive meanwhile. */
const STEP = 0.25;
let silence = SILENCE;
let arrivals = 0;

/** Something has come from the server, if only a piece of a file: the line is slow, not dead. */
export function somethingArrived(): void {
  arrivals++;
  silence = SILENCE;
}

/**
 * What a file gives; null when it fails, or when nothing at all has arrived for a while: the game goes on without it.
 * It is not called off: `late` gets it should it still come.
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
