import type { AssembleData } from '../modes/assembler.ts';
import type { CheatingData } from '../modes/cheating.ts';
import type { FightingData } from '../modes/fight/fighting-data.ts';
import type { HiddenObjectData } from '../modes/hidden-object.ts';
import { readTolerantJson } from './tolerant-json.ts';

/** A sound that a tool or a mode plays. */
export interface SoundRecord {
  name: string;
  loop?: boolean;
  /** Seconds before it begins. */
  delay?: number;
}

/** Lines of `ToolActions`. */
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

/** How the element "tool1", "tool2" … works. */
export interface ToolRecord {
  action: ToolKind;
  /** Names of elements, "3D:NAME" for one of the scene; some kinds take one for each step. */
  target?: string | string[];
  /** What rubbing plays, for each step. */
  label?: string | string[];
  /** The steps at which it is the tool's turn. By default "tool1" is the first, the others follow in their order. */
  sequenceIndex?: number[];
  /** Belongs to a series. */
  sequent?: boolean;
  /** Whether it plays its hint "tutor1" when its turn comes; true by default. */
  isInitActive?: boolean;
  /** The fingers' work waits until "unblockTool". */
  isBlockedAction?: boolean;
  initActions?: ActionList;
  endActions?: ActionList;
  mainAction?: ActionList;
  /** Runs in place of the step's end when the rubbing is done. */
  completeAction?: ActionList;
  scaleData?: { scalePrefixName: string; x: number; y: number; scale: number; scaleBack?: boolean };
  tutorName?: string;
  removeSound?: SoundRecord;
  /** Follows the finger. */
  dragingObject?: string;
  dragSound?: SoundRecord;
  /** Seconds of rubbing. */
  hitCounter?: number;
  noHitTutor?: string;
  progressBar?: string;
  hideProgressOnEnd?: boolean;
  /** The frame of the target, from 1, that holds the picture to paint. */
  maskIndex?: number;
  brushObject?: string;
  /** One press paints it all. */
  isAutoMask?: boolean;
}

/** What a level switches on. */
export interface LevelSetup {
  /** Music; "fon" by default. */
  fonSound?: string;
  /** The layer "UI" keeps to the sides of the screen, so far beyond its edges. */
  autoAlignTools?: boolean;
  offsetToolsXOnSides?: number;
  animateToolsApear?: boolean;
  /** Elements take over the frame of their namesakes in the level before. */
  previesFrames?: boolean;
  tools?: Record<string, ToolRecord>;
  /** What the elements of the layer "ActionBtn" do, by their names. */
  actionBtns?: Record<string, ActionList>;
  /** Those of them that choose something: it holds at once, whatever is pressed while they still swell. */
  choiceBtns?: string[];
  links?: Record<string, string>;
  initAction?: ActionList;
  completeAction?: ActionList;
  /** Elements whose frames make a set, and in which order. */
  setsForStars?: { name: string; indexes: number[] }[];
  has3DScene?: boolean;
  Bowling3DMode?: boolean;
  BlockCameraInteractive?: boolean;

  isAssemblingLevel?: boolean;
  assembleData?: AssembleData;
  putAssemblerScores?: boolean;
  isFightingLevel?: boolean;
  fightingData?: FightingData;
  isFightTable?: boolean;
  /** Place of the level in the pack whose opponents the table shows. */
  fightLevel?: number;
  cheatingMode?: boolean;
  cheatingModeData?: CheatingData;
  isHiddenObjectSimpleMode?: boolean;
  hiddenObjectSimpleConfig?: HiddenObjectData;
  isSpinnMode?: boolean;
}

export const readSetup = (text: string): LevelSetup => (readTolerantJson(text) || {}) as LevelSetup;
