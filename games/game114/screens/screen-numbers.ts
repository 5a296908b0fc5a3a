/** The host's numbers for the screens that are reported to it. */
export const SCREENS = {
  team: 2,
  result: 4,
  menu: 6,
  intro: 8,
  loading: 9,
  table: 11,
  pause: 12,
  match: 7,
  lesson: 16,
} as const;
