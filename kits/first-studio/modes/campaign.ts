/** What outlives a level, from an assembly over its fights to their end. */
export class Campaign {
  /** −1: no figure has been assembled; the player fights with the first robot. */
  lastAssemblerSeqIndex = -1;
  lastAssemblerLevel = -1;
  isTwoPlayersFightMode = false;
  /** Seconds of the last assembly. */
  curTime = 0;
  /** Opponents fought. */
  curFight = 0;
}
