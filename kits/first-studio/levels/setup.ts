import type { AssembleData } from '../modes/assembler.ts';
import type { CheatingData } from '../modes/cheating.ts';
import type { FightingData } from '../modes/fight/fighting-data.ts';
import type { HiddenObjectData } from '../modes/hidden-object.ts';
import { readTolerantJson } from './tolerant-json.ts';

// Scripts of the page can read these settings, so the keys must keep their spelling.

/** A sound that a tool or a mode plays. */
export interface SoundRecord {
  name: string;
  loop?: boolean;
  /** Seconds before it begins. */
  delay?: number;
}

/** Lines of a script that `ToolActions` runs. */
type ActionList = string[];

export const TOOL_KINDS = [
  'CHANGE_FRAME',
  'MASK_DRAW',
  'MASK_ERASE',
  'OBJECTS_REMOVE',
  'ANIMATION',
  'ACTION',
  'HIT_HITZONE',
  'HIT_HITZONE_ANIMATION',
] as const;
type ToolKind = (typeof TOOL_KINDS)[number];

/** Settings of the tool "tool1", "tool2" … */
export interface ToolRecord {
  action: ToolKind;
  /**
   * Names of the elements that the tool changes, or "3D:NAME" for objects of the scene. Some kinds of tools need one
   * name for each step.
   */
  target?: string | string[];
  /** Name of the animation that plays while the player rubs. There can be one for each step. */
  label?: string | string[];
  /**
   * Numbers of the steps in which the player uses this tool. By default, "tool1" is first, and the others follow in
   * their order.
   */
  sequenceIndex?: number[];
  /** Whether the tool belongs to a series. If the level has buttons to scroll, the next tool appears after this one. */
  sequent?: boolean;
  /** Whether the tool plays its hint, the animation "tutor1", when its turn comes. True by default. */
  isInitActive?: boolean;
  /** Whether the player can only work with the tool after a script has run the step "unblockTool". */
  isBlockedAction?: boolean;
  /** Scripts that run when the tool's turn comes, when it ends, and when the player uses the tool. */
  initActions?: ActionList;
  endActions?: ActionList;
  mainAction?: ActionList;
  /** Runs when the player has rubbed long enough. This script has to end the step itself. */
  completeAction?: ActionList;
  /**
   * While the player works, the folder `scalePrefixName` is enlarged around x and y. `scaleBack: false` keeps it so.
   */
  scaleData?: { scalePrefixName: string; x: number; y: number; scale: number; scaleBack?: boolean };
  /** Name of the element that points at what is left to remove or rub. */
  tutorName?: string;
  removeSound?: SoundRecord;
  /** Name of the element that follows the finger. */
  dragingObject?: string;
  dragSound?: SoundRecord;
  /** Seconds for which the player has to rub. */
  hitCounter?: number;
  /** Name of an element that is visible while the player isn't rubbing. */
  noHitTutor?: string;
  /** Beginning of the names of the progress bar's elements. */
  progressBar?: string;
  hideProgressOnEnd?: boolean;
  /** Number of the target's frame with the picture to paint. The first frame is 1. */
  maskIndex?: number;
  /** Name of the element whose picture is the brush. */
  brushObject?: string;
  /** Whether one press paints the whole picture. */
  isAutoMask?: boolean;
}

/** The settings of a level. */
export interface LevelSetup {
  /** Name of the music. "fon" by default. */
  fonSound?: string;
  /** Whether the layer "UI" stays at the sides of the screen. It extends beyond them by `offsetToolsXOnSides`. */
  autoAlignTools?: boolean;
  offsetToolsXOnSides?: number;
  animateToolsApear?: boolean;
  /** Whether elements begin with the frame that the element of the same name had in the previous level. */
  previesFrames?: boolean;
  tools?: Record<string, ToolRecord>;
  /** Scripts of the buttons in the layer "ActionBtn", by the button's name. */
  actionBtns?: Record<string, ActionList>;
  /** Names of buttons in `actionBtns` that choose something. Their scripts run at once, before the press animation. */
  choiceBtns?: string[];
  /** Web addresses of the link buttons, by name. */
  links?: Record<string, string>;
  initAction?: ActionList;
  completeAction?: ActionList;
  /** Elements that can form sets. `indexes` lists the element's frame in each set. */
  setsForStars?: { name: string; indexes: number[] }[];
  has3DScene?: boolean;
  Bowling3DMode?: boolean;
  BlockCameraInteractive?: boolean;

  isAssemblingLevel?: boolean;
  assembleData?: AssembleData;
  /** Whether texts 1 and 2 show the last and the best time of an assembly. */
  putAssemblerScores?: boolean;
  isFightingLevel?: boolean;
  fightingData?: FightingData;
  isFightTable?: boolean;
  /** Index of the level whose opponents the table shows. */
  fightLevel?: number;
  cheatingMode?: boolean;
  cheatingModeData?: CheatingData;
  isHiddenObjectSimpleMode?: boolean;
  hiddenObjectSimpleConfig?: HiddenObjectData;
  isSpinnMode?: boolean;
}

export const readSetup = (text: string): LevelSetup => (readTolerantJson(text) || {}) as LevelSetup;
