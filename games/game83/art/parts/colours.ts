/** The light of each quarter: top left, top right, bottom left, bottom right. */
export const CORNERS = ['#2ff3e0', '#4d8dff', '#5dff6a', '#ff4fd8'] as const;

/** Who is who on the table. */
export const TOP = '#ff1f66';
export const BOTTOM = '#ff9800';
export const PUCK = '#d6ff2e';
export const ROOM = '#0b0930';
