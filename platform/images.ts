import { whileArriving } from './patience.ts';
import { requestFile } from './request.ts';

/** Calls `ask` up to `tries` times; null if every try fails. */
async function inTries<T>(tries: number, ask: () => Promise<T>): Promise<T | null> {
  for (let i = 0; i < tries; i++) {
    try {
      return await ask();
    } catch {
      // Try again.
    }
  }
  return null;
}

/** The file's content, or null if it can't be loaded or doesn't arrive. The game then goes on without it. */
async function orNothing<T>(
  kind: string,
  address: string,
  file: Promise<T | null>,
  late?: (found: T) => void,
): Promise<T | null> {
  const found = await whileArriving(file, late);
  if (found === null) console.warn(`no ${kind}: ${address}`);
  return found;
}

function requestImage(address: string, forCard: boolean): Promise<HTMLImageElement> {
  return new Promise((done, fail) => {
    const image = new Image();
    const isElsewhere = /^(https?:)?\/\//.test(address);
    // The graphics card accepts pictures from other servers only with CORS.
    if (forCard && isElsewhere) image.crossOrigin = 'anonymous';
    image.onload = async () => {
      if (image.naturalWidth === 0) return fail();
      // Decode it now, in the background; otherwise the frame that first shows it would be held up.
      await image.decode?.().catch(() => undefined);
      done(image);
    };
    // The event gives no reason. `requestFile` waits while the network is down, so that the next try succeeds.
    image.onerror = () => (isElsewhere ? fail() : void requestFile(address, 'blob').then(fail, fail));
    image.src = address;
  });
}

/** An image that arrives after it was given up is passed to `late`, so that the game can still show it. */
export const loadImage = (
  address: string,
  late?: (image: HTMLImageElement) => void,
  forCard = false,
): Promise<HTMLImageElement | null> =>
  orNothing(
    'picture',
    address,
    inTries(2, () => requestImage(address, forCard)),
    late,
  );

/**
 * Like `loadImage`, but decoded in the background, ready for the graphics card. An `Image` is decoded again while it is
 * uploaded to the card, and a large one would interrupt play.
 */
export const loadUnpacked = (
  address: string,
  late?: (image: ImageBitmap | HTMLImageElement) => void,
): Promise<ImageBitmap | HTMLImageElement | null> =>
  orNothing(
    'picture',
    address,
    inTries(2, () => requestUnpacked(address)),
    late,
  );

async function requestUnpacked(address: string): Promise<ImageBitmap | HTMLImageElement> {
  // Pages opened as files aren't allowed to read the files beside them.
  if (self.origin !== 'null' && 'createImageBitmap' in self)
    try {
      return await createImageBitmap(await requestFile(address, 'blob', false));
    } catch {
      // Some web views don't support it, and some pages' security policies forbid it.
    }
  return requestImage(address, true);
}

export const loadText = (address: string, tries = 2): Promise<string | null> =>
  orNothing(
    'file',
    address,
    inTries(tries, () => requestFile(address, 'text')),
  );
