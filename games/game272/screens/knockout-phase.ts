import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { knockoutPhase as tree } from '../../../kits/event-sheet/cups/screens/knockout-phase.ts';
import type { LeagueCup } from '../league-cup.ts';
import { openKnockout } from '../rules/knockout.ts';
import { TALL_TREE } from '../rules/tall-tree.ts';

/** The bracket with the sixteen teams that are left after the groups. The next screen lists their pairs. */
export const knockoutPhase = (cup: LeagueCup): CupScreen =>
  tree({
    tall: TALL_TREE,
    advance() {
      openKnockout(cup);
      return 'beforeMatch';
    },
  })(cup);
