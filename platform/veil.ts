/** The dark, half-transparent layer between a paused screen and the dialog on top of it. */
export const VEIL = { colour: 0x0b0e33, css: '#0b0e33', alpha: 0.55 } as const;
