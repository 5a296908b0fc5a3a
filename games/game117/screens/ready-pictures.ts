import type { AssetLoader } from '../../../kits/canvas-studio/assets.ts';
import type { Picture } from '../../../kits/canvas-studio/frames.ts';
import type { Studio } from '../../../kits/canvas-studio/studio.ts';
import { GROWING, OTHER_VEHICLES } from '../assets.ts';

// Web views decode what grows as it comes nearer anew for every size: the race would stutter.

/** Seconds from one picture to the next. */
const STEP = 0.25;

function decoded(img: Picture): HTMLCanvasElement {
  const { width, height } = img;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')!.drawImage(img, 0, 0);
  return canvas;
}

export const isReady = ({ oAssetData }: AssetLoader, id: string) => oAssetData[id]?.img instanceof HTMLCanvasElement;
/** What has been loaded, but not decoded. */
const waiting = (assetLib: AssetLoader, ids: readonly string[] = GROWING) =>
  ids.filter((id) => id in assetLib.oAssetData && !isReady(assetLib, id)).map((id) => assetLib.getData(id));

/** Decodes for good what a race needs, all that is left of it. */
export function readyPictures({ assetLib }: Studio): void {
  for (const data of waiting(assetLib)) data.img = decoded(data.img);
}

/** The same little by little, while the player is still in the menus, and all other vehicles after that. */
export function readyPicturesSoon(studio: Studio): void {
  const all = [...GROWING, ...OTHER_VEHICLES];
  const beat = studio.tweens.every(STEP, () => {
    const [next] = waiting(studio.assetLib, all);
    if (next) next.img = decoded(next.img);
    else if (all.every((id) => isReady(studio.assetLib, id))) beat.stop();
  });
}
