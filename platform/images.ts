import { requestFile } from './request.ts';

/** What a file gives; one that fails so many times is given up and null, and the game goes on without it. */
async function orNothing<T>(kind: string, address: string, tries: number, ask: () => Promise<T>): Promise<T | null> {
  for (let i = 0; i < tries; i++) {
    try {
      return await ask();
    } catch {
      // Tried again, then given up.
    }
  }
  console.warn(`no ${kind}: ${address}`);
  return null;
}

function requestImage(address: string): Promise<HTMLImageElement> {
  return new Promise((done, fail) => {
    const image = new Image();
    image.onload = () => (image.naturalWidth > 0 ? done(image) : fail());
    image.onerror = fail;
    image.src = address;
  });
}

export const loadImage = (address: string): Promise<HTMLImageElement | null> =>
  orNothing('picture', address, 2, () => requestImage(address));

export const loadText = (address: string, tries = 2): Promise<string | null> =>
  orNothing('file', address, tries, () => requestFile(address, 'text'));
