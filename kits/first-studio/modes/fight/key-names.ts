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

/** How level data may name a key: by its letter or digit, or by its old number. */
export function keyNames(code: string): string[] {
  const [, character] = /^(?:Key|Digit)(.)$/.exec(code) ?? [];
  if (character) return [character.toLowerCase(), String(character.charCodeAt(0))];
  return code in CODES ? [String(CODES[code])] : [];
}
