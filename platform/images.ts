import { requestFile } from './request.ts';

/** Loads a picture; after one more try it is given up and null, and the game goes on without it. */
export async function loadImage(address: string, tries = 2): Promise<HTMLImageElement | null> {
  for (let i = 0; i < tries; i++) {
    const image = new Image();
    const loaded = new Promise<boolean>((done) => {
      image.onload = () => done(true);
      image.onerror = () => done(false);
    });
    image.src = address;
    if ((await loaded) && image.naturalWidth > 0) return image;
  }
  console.warn(`no picture: ${address}`);
  return null;
}

/** Loads a text or data file; null when it can't be had. */
export async function loadText(address: string, tries = 2): Promise<string | null> {
  for (let i = 0; i < tries; i++) {
    try {
      return await requestFile(address, 'text');
    } catch {
      // Tried again, then given up.
    }
  }
  console.warn(`no file: ${address}`);
  return null;
}
