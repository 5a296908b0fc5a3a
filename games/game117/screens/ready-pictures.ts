import type { AssetLoader } from '../../../kits/canvas-studio/assets.ts';
import type { Picture } from '../../../kits/canvas-studio/frames.ts';
import type { Studio } from '../../../kits/canvas-studio/studio.ts';
import { GROWING, OTHER_VEHICLES } from '../assets.ts';

// Some web views decode a picture again for each new size. Pictures that grow as they come nearer would make the race
// stutter, so each of them is decoded only once here.

/** Seconds from one picture to the next. */
const STEP = 0.25;

function decoded(img: Picture): HTMLCanvasElement {
  const { width, height } = img;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')!.drawImage(img, 0, 0);
  return canvas;
}

export const isReady = ({ oAssetData }: AssetLoader, id: string) => oAssetData[id]?.img instanceof HTMLCanvasElement;
/** Pictures that are loaded, but not decoded yet. */
const waiting = (assetLib: AssetLoader, ids: readonly string[] = GROWING) =>
  ids.filter((id) => id in assetLib.oAssetData && !isReady(assetLib, id)).map((id) => assetLib.getData(id));

/** Decodes all pictures that a race needs and that aren't decoded yet. */
export function readyPictures({ assetLib }: Studio): void {
  for (const data of waiting(assetLib)) data.img = decoded(data.img);
}

/** Decodes the growing pictures one by one in the background, those of the other vehicles last. */
export function readyPicturesSoon(studio: Studio): void {
  const all = [...GROWING, ...OTHER_VEHICLES];
  const beat = studio.tweens.every(STEP, () => {
    const [next] = waiting(studio.assetLib, all);
    if (next) next.img = decoded(next.img);
    else if (all.every((id) => isReady(studio.assetLib, id))) beat.stop();
  });
}
