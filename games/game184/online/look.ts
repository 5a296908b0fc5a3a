/** The text with which a player tells the others which head to show: the number of the head, and of the player. */
export const lookText = (look: number, player: number) => JSON.stringify({ frame: look, player_no: player });

/** Reads the look from another player's text. The text counts only if it is about its sender. */
export function lookIn(text: unknown, player: number): number | undefined {
  try {
    const { frame, player_no } = JSON.parse(String(text)) as Record<string, unknown>;
    const isLook = typeof frame === 'number' && Number.isInteger(frame) && frame >= 0 && frame <= 7;
    return isLook && player_no === player ? frame : undefined;
  } catch {
    return undefined;
  }
}
