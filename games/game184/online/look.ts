/** What a player tells the others of himself, as a text: which head he has, and which player he is. */
export const lookText = (look: number, player: number) => JSON.stringify({ frame: look, player_no: player });

/** The look in another one's text. It counts only for himself. */
export function lookIn(text: unknown, player: number): number | undefined {
  try {
    const { frame, player_no } = JSON.parse(String(text)) as Record<string, unknown>;
    const isLook = typeof frame === 'number' && Number.isInteger(frame) && frame >= 0 && frame <= 7;
    return isLook && player_no === player ? frame : undefined;
  } catch {
    return undefined;
  }
}
