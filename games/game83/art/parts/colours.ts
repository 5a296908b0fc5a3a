/** Colours of the light in each quarter: top left, top right, bottom left, bottom right. */
export const CORNERS = ['#2ff3e0', '#4d8dff', '#5dff6a', '#ff4fd8'] as const;

/** Colours of the two sides, the puck and the dark room. */
export const TOP = '#ff1f66';
export const BOTTOM = '#ff9800';
export const PUCK = '#d6ff2e';
export const ROOM = '#0b0930';
