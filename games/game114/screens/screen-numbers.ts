/** How the host numbers the screens that it is told of. */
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
