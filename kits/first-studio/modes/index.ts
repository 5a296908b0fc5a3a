import { ASSEMBLY } from './assembler.ts';
import { CHEATING } from './cheating.ts';
import { FIGHT_TABLE } from './fight/fight-table.ts';
import { FIGHT } from './fight/fighting-mode.ts';
import { HIDDEN_OBJECTS } from './hidden-object.ts';
import { SPINNER } from './spinner.ts';

/** All games within a level, in the order in which they handle presses. */
export const MODES = [CHEATING, ASSEMBLY, HIDDEN_OBJECTS, FIGHT, FIGHT_TABLE, SPINNER];
