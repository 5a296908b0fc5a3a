/** State that several levels share: the assembly of a robot and its fights. */
export class Campaign {
  /** The `assemblerSequenceIndex` of the last assembly. −1 gives the player the first robot. */
  lastAssemblerSeqIndex = -1;
  lastAssemblerLevel = -1;
  isTwoPlayersFightMode = false;
  /** Seconds of the last assembly. */
  curTime = 0;
  /** Number of opponents that the player has fought. */
  curFight = 0;
}
