/** What lies over a place that waits, below a pause or a question: evening, through which one still sees it. */
export const VEIL = { colour: 0x0b0e33, css: '#0b0e33', alpha: 0.55 } as const;
