import { whileArriving } from './patience.ts';
import { requestFile } from './request.ts';

/** Asks for a file this many times before it counts as failed. */
async function inTries<T>(tries: number, ask: () => Promise<T>): Promise<T | null> {
  for (let i = 0; i < tries; i++) {
    try {
      return await ask();
    } catch {
      // Tried again, then given up.
    }
  }
  return null;
}

/** What a file gives; null when it can't be had or doesn't arrive: the game goes on without it. */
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
    // A graphics card takes pictures of other servers only if those agree.
    if (forCard && isElsewhere) image.crossOrigin = 'anonymous';
    image.onload = async () => {
      if (image.naturalWidth === 0) return fail();
      // Unpacked now, beside the page's work: else the frame that first shows it would have to.
      await image.decode?.().catch(() => undefined);
      done(image);
    };
    // It doesn't say why. Asked for in the other way, the file comes as soon as there is a line: the next try has it.
    image.onerror = () => (isElsewhere ? fail() : void requestFile(address, 'blob').then(fail, fail));
    image.src = address;
  });
}

/** One that arrives after it was given up goes to `late`: it still takes its place. */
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
 * The same, unpacked for the graphics card beside the page's work. An `Image` is unpacked anew in the frame that hands it to
 * the card: a large one holds up the play.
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
  // Pages that were opened as files may not read what is beside them.
  if (self.origin !== 'null' && 'createImageBitmap' in self)
    try {
      return await createImageBitmap(await requestFile(address, 'blob', false));
    } catch {
      // Some web views can't, and some pages' policies forbid it.
    }
  return requestImage(address, true);
}

export const loadText = (address: string, tries = 2): Promise<string | null> =>
  orNothing(
    'file',
    address,
    inTries(tries, () => requestFile(address, 'text')),
  );
