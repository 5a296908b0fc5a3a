const CODES: Record<string, number> = {
  Enter: 13,
  ShiftLeft: 16,
  ShiftRight: 16,
  ControlLeft: 17,
  ControlRight: 17,
  Space: 32,
  ArrowLeft: 37,
  ArrowUp: 38,
  ArrowRight: 39,
  ArrowDown: 40,
};

/** Returns the names that level data can use for a key: its letter or digit, and its old key code. */
export function keyNames(code: string): string[] {
  const [, character] = /^(?:Key|Digit)(.)$/.exec(code) ?? [];
  if (character) return [character.toLowerCase(), String(character.charCodeAt(0))];
  return code in CODES ? [String(CODES[code])] : [];
}
