/** Which messages the players of a game may send to each other. */
interface RoomRules {
  sizes: readonly number[];
  /** `isHost`: the player has the lowest number in the room. That player's device runs the match for all. */
  may(tag: string, data: unknown, isHost: boolean): boolean;
}

/** Games that are played over several devices, by the names with which they ask for rooms. */
export const GAMES: Readonly<Record<string, RoomRules>> = {
  'pixel-football': {
    sizes: [2, 4],
    // '44' brings a player's look, and '55' asks for it.
    may: (tag, _, isHost) => ['44', '55', 'input'].includes(tag) || (tag === 'match' && isHost),
  },
  'brennock-quillmar-online': {
    sizes: [2],
    may: (tag, data, isHost) =>
      isHost
        ? ['sync', 'gamestate-changed', 'EndTurn'].includes(tag)
        : tag === 'input' || (tag === 'EndTurn' && data === '1'),
  },
};
