/** What a player of a game may say to the others. */
interface RoomRules {
  sizes: readonly number[];
  /** `isHost`: the lowest number in the room, whose device plays the match for all. */
  may(tag: string, data: unknown, isHost: boolean): boolean;
}

/** Games that are played over several devices, by the names under which they ask for rooms. */
export const GAMES: Readonly<Record<string, RoomRules>> = {
  'pixel-football': {
    sizes: [2, 4],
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
