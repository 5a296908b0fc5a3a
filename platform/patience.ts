/** What the host or the browser answers; null when it fails, or has not answered after so long. */
export function inTime<T>(answer: Promise<T>, seconds: number): Promise<T | null> {
  const late = new Promise<null>((give) => setTimeout(give, seconds * 1000, null));
  return Promise.race([answer.catch(() => null), late]);
}

/** Seconds without anything arriving after which a file is given up for now. */
const SILENCE = 12;
/** The same for files that are asked for after one has been given up: the line is dead until something comes. */
const DEAD = 3;
let silence = SILENCE;
let lastArrival = 0;

/** Something has come from the server, if only a piece of a file: the line is slow, not dead. */
export function somethingArrived(): void {
  lastArrival = Date.now();
  silence = SILENCE;
}

/**
 * What a file gives; null when it fails, or when nothing at all has arrived for a while: the game goes on without it.
 * It is not called off: `late` gets it should it still come.
 */
export function whileArriving<T>(file: Promise<T | null>, late?: (found: T) => void): Promise<T | null> {
  return new Promise((settle) => {
    const from = Date.now();
    let over = false;
    const end = (found: T | null) => {
      over = true;
      clearTimeout(timer);
      settle(found);
    };
    const look = () => {
      const left = Math.max(from, lastArrival) + silence * 1000 - Date.now();
      if (left > 0) timer = setTimeout(look, left);
      else {
        silence = DEAD;
        end(null);
      }
    };
    let timer = setTimeout(look, silence * 1000);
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
