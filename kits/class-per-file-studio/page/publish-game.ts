import { isIOS } from '../../../platform/device.ts';
import { publish } from '../../../platform/page-names.ts';
import { CEdgeViewer } from '../CEdgeViewer.ts';
import { CPreloader } from '../CPreloader.ts';
import { CSpriteLibrary } from '../CSpriteLibrary.ts';
import { inIframe } from '../device.ts';
import { CEdge } from '../geometry/CEdge.ts';
import { CEdgeModel } from '../geometry/CEdgeModel.ts';
import { CVector2 } from '../geometry/CVector2.ts';
import { CVector3 } from '../geometry/CVector3.ts';
import * as collisions from '../geometry/collisions.ts';
import { globals } from '../globals.ts';
import { CTweenController, easeInSine, easeLinear } from '../motion/CTweenController.ts';
import { createBitmap, createSprite } from '../motion/sprites.ts';
import * as numbers from '../numbers.ts';
import { sizeHandler } from '../sizing.ts';
import { playSound, setVolume, soundPlaying, stopSound } from '../sound.ts';
import { clearAllItem, getItem, saveItem } from '../storage.ts';
import { TVWText } from '../texts/TVWText.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { CTextButton } from '../widgets/CTextButton.ts';
import { CToggle } from '../widgets/CToggle.ts';
import { onOrientationChange } from './orientation.ts';

/** Functions and classes that the page can use by name, in every game. */
// biome-ignore format: a list reads best in lines
const KIT = {
  playSound, stopSound, setVolume, soundPlaying, saveItem, getItem, clearAllItem,
  sizeHandler, onOrientationChange, isIOS, inIframe, createBitmap, createSprite, easeLinear, easeInSine,
  ...numbers, ...collisions,
  CVector2, CVector3, CEdge, CEdgeModel, CEdgeViewer, CTweenController,
  CSpriteLibrary, CPreloader, CGfxButton, CToggle, CTextButton, TVWText,
  vantrelPause: () => globals.s_oMain?.stopUpdate(),
  vantrelResume: () => globals.s_oMain?.startUpdate(),
};

/** Gives the page access to a game's classes, settings and global variables. The page can also change them. */
export function publishGame(records: readonly object[], classes: Record<string, unknown>): void {
  for (const record of [globals, ...records]) publish(record, Object.keys(record) as never[]);
  publish(globals, { s_oSoundTrack: 's_oSoundtrack' });
  CEdge.createViewer = (...ends) => new CEdgeViewer(...ends);
  Object.assign(window, KIT, classes);
  // Some pages expect these two functions in `Math`.
  Object.assign(Math, { degrees: numbers.degrees, radians: numbers.radians });
}
