import type { LocalSaves } from '../app/local-saves.ts';

const SLOTS = 'saves';
const DATE_LENGTH = 10;

/** The names under which the games in the slots are stored. Null for a slot that was never used. */
export function savedSlots(saves: LocalSaves): (string | null)[] {
  const slots = saves.getVar(SLOTS);
  return Array.isArray(slots) ? slots.map((name) => (typeof name === 'string' && name ? name : null)) : [];
}

/** The day of a save, as "2019.04.05". */
function dateKey(date: Date): string {
  const two = (n: number) => String(n).padStart(2, '0');
  return `${date.getFullYear()}.${two(date.getMonth() + 1)}.${two(date.getDate())}`;
}

/** Returns the date in the name of a save, which is what its slot shows. */
export const slotLabel = (name: string): string => name.slice(0, DATE_LENGTH);

/**
 * Saves a game's record in a slot and returns the name of the save, which is today's date. If another slot already has
 * this name, the slot's number is added, so that no save overwrites another.
 */
export function saveToSlot(saves: LocalSaves, slot: number, record: string, now: Date): string {
  const slots = savedSlots(saves);
  while (slots.length < slot) slots.push(null);
  const date = dateKey(now);
  const isTaken = slots.some((name, i) => name === date && i !== slot);
  const name = isTaken ? `${date}_${slot}` : date;
  slots[slot] = name;
  // Save the game first: if the store has no room for it, the slot keeps its old game.
  saves.setVar(name, record);
  saves.setVar(SLOTS, slots);
  return name;
}

/** The record in a slot, as text. Null if the slot is empty. */
export function readSlot(saves: LocalSaves, slot: number): string | null {
  const name = savedSlots(saves)[slot];
  const record = name ? saves.getVar(name) : null;
  return typeof record === 'string' ? record : null;
}

/** The record as an object. Null if the text contains anything else. */
export function parseRecord(text: string | null): Record<string, unknown> | null {
  try {
    const record: unknown = JSON.parse(text ?? '');
    return typeof record === 'object' && record !== null && !Array.isArray(record)
      ? (record as Record<string, unknown>)
      : null;
  } catch {
    return null;
  }
}
