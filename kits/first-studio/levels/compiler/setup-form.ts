/*
 * Describes the valid form of a level's setup as data that `checkForm` walks through. Small forms
 * are combined into forms for tools and modes, and these into `SETUP`; since they are constants,
 * each must stand above its first use. The forms cover only types of values and required keys.
 * Rules that link several keys or need the elements of a level are left to `checkTools`,
 * `checkModes` and the other checks.
 */
import type { AssembleData } from '../../modes/assembler.ts';
import type { CheatingData } from '../../modes/cheating.ts';
import type { FightingData, SideRecord, WeaponRecord } from '../../modes/fight/fighting-data.ts';
import type { HiddenObjectData } from '../../modes/hidden-object.ts';
import { type LevelSetup, type SoundRecord, TOOL_KINDS, type ToolRecord } from '../setup.ts';
import type { Form } from './form.ts';

// All keys that a setup can contain. The type `Keys` ensures that none is missing here.

type Keys<T> = Record<keyof Required<T>, Form>;

const texts: Form = { list: 'text' };
/**
 * Accepts whole numbers only: [1, 2] passes, [1.5] is a fault.
 */
const numbers: Form = { list: 'whole' };
/**
 * "text" comes first, so a value that fits neither form is reported as "is no text".
 */
const textOrTexts: Form = { either: ['text', texts] };
/**
 * Without a second argument, each key of the record is required. A type with optional keys
 * therefore needs its own list, or setups that leave them out are rejected. `Keys` compares only
 * the names of the keys with the type, so the form of each value must be kept in step by hand.
 */
const all = <T>(record: Keys<T>, needs: (keyof T & string)[] = Object.keys(record) as (keyof T & string)[]): Form => ({
  record,
  needs,
});

const sound = all<SoundRecord>({ name: 'text', loop: 'flag', delay: 'number' }, ['name']);

/**
 * Only `action` is required here, because the other keys depend on the kind of tool. `checkTools`
 * reports those that a certain action lacks.
 */
const TOOL = all<ToolRecord>(
  {
    action: { oneOf: TOOL_KINDS },
    target: textOrTexts,
    label: textOrTexts,
    sequenceIndex: numbers,
    sequent: 'flag',
    isInitActive: 'flag',
    isBlockedAction: 'flag',
    initActions: texts,
    endActions: texts,
    mainAction: texts,
    completeAction: texts,
    scaleData: {
      record: { scalePrefixName: 'text', x: 'number', y: 'number', scale: 'number', scaleBack: 'flag' },
      needs: ['scalePrefixName', 'x', 'y', 'scale'],
    },
    tutorName: 'text',
    removeSound: sound,
    dragingObject: 'text',
    dragSound: sound,
    hitCounter: 'number',
    noHitTutor: 'text',
    progressBar: 'text',
    hideProgressOnEnd: 'flag',
    maskIndex: 'whole',
    brushObject: 'text',
    isAutoMask: 'flag',
  },
  ['action'],
);

/**
 * Kept apart from `weapon` because it is used with two lists of required keys: a weapon of a robot
 * must be complete, while an entry in a side's `weaponsData` can leave out any key.
 */
const WEAPON: Keys<WeaponRecord> = {
  attack: 'number',
  deffence: 'number',
  reload: 'number',
  reloadAfterAnim: 'flag',
  blockActing: 'flag',
  sound: { list: sound },
  key: 'text',
};
/**
 * `sound` and `key` are the keys that a robot's weapon can leave out.
 */
const weapon = all<WeaponRecord>(WEAPON, ['attack', 'deffence', 'reload', 'reloadAfterAnim', 'blockActing']);

/**
 * Shared by the human side and the bots. The human side adds its two lists of keys to it.
 */
const SIDE: Keys<SideRecord> = {
  robotIndex: numbers,
  lifes: 'number',
  mainWeaponsData: 'text',
  weaponsData: { list: all<WeaponRecord>(WEAPON, []) },
  atrIndex: 'whole',
};
/**
 * `atrIndex` is missing from this list, which makes it optional for both sides.
 */
const SIDE_NEEDS: (keyof SideRecord)[] = ['robotIndex', 'lifes', 'mainWeaponsData', 'weaponsData'];

/**
 * No list of required keys is given, so all four must be there. `checkAssembly` uses `targets`,
 * `cellsTarget` and `timerTfIndex` without a test.
 */
const ASSEMBLY = all<AssembleData>({
  targets: texts,
  cellsTarget: 'text',
  timerTfIndex: 'whole',
  assemblerSequenceIndex: 'whole',
});

/**
 * All keys at the top of this record are required, and `checkFight` reads them without a test.
 * Whether the number of bots fits `numBatles` is checked there, since a form can't compare two
 * values.
 */
const FIGHT = all<FightingData>({
  robotsNames: texts,
  numRounds: 'whole',
  numBatles: 'whole',
  robots: { list: { record: { target: 'text', weaponsData: { list: weapon } }, needs: ['target', 'weaponsData'] } },
  humanData: all<FightingData['humanData']>({ ...SIDE, keysPlayer1: texts, keysPlayer2: texts }, [
    ...SIDE_NEEDS,
    'keysPlayer1',
    'keysPlayer2',
  ]),
  botsData: { list: all<SideRecord>(SIDE, SIDE_NEEDS) },
});

/**
 * Only `cheatingSound` can be left out. The form doesn't compare a minimum with its maximum.
 */
const CHEATING = all<CheatingData>(
  {
    progressPercentPerSec: 'number',
    regressPercentPerSec: 'number',
    char1MinIddleTime: 'whole',
    char1MaxIddleTime: 'whole',
    warningTimeMin: 'whole',
    warningTimeMax: 'whole',
    dangerTimeMin: 'whole',
    dangerTimeMax: 'whole',
    cheatingSound: sound,
  },
  [
    'progressPercentPerSec',
    'regressPercentPerSec',
    'char1MinIddleTime',
    'char1MaxIddleTime',
    'warningTimeMin',
    'warningTimeMax',
    'dangerTimeMin',
    'dangerTimeMax',
  ],
);

/**
 * The keys for the hint are optional, as are `folder` and `keepOffset`.
 */
const HIDDEN = all<HiddenObjectData>(
  {
    iconName: 'text',
    numHiddenObjects: 'whole',
    is3D: 'flag',
    targetBaseName: 'text',
    tutor3DTarget: 'text',
    tutorIconTarget: 'text',
    folder: 'text',
    keepOffset: texts,
  },
  ['iconName', 'numHiddenObjects', 'is3D', 'targetBaseName'],
);

/**
 * Nothing is required, so an empty setup is valid. That a flag such as `isFightingLevel` also
 * needs `fightingData` is checked in `checkModes`. A new key in `LevelSetup` must be added here
 * too, or the type check fails.
 */
export const SETUP = all<LevelSetup>(
  {
    fonSound: 'text',
    autoAlignTools: 'flag',
    offsetToolsXOnSides: 'number',
    animateToolsApear: 'flag',
    previesFrames: 'flag',
    tools: { map: TOOL },
    actionBtns: { map: texts },
    choiceBtns: texts,
    links: { map: 'text' },
    initAction: texts,
    completeAction: texts,
    setsForStars: { list: { record: { name: 'text', indexes: numbers }, needs: ['name', 'indexes'] } },
    has3DScene: 'flag',
    Bowling3DMode: 'flag',
    BlockCameraInteractive: 'flag',
    isAssemblingLevel: 'flag',
    assembleData: ASSEMBLY,
    putAssemblerScores: 'flag',
    isFightingLevel: 'flag',
    fightingData: FIGHT,
    isFightTable: 'flag',
    fightLevel: 'whole',
    cheatingMode: 'flag',
    cheatingModeData: CHEATING,
    isHiddenObjectSimpleMode: 'flag',
    hiddenObjectSimpleConfig: HIDDEN,
    isSpinnMode: 'flag',
  },
  [],
);
