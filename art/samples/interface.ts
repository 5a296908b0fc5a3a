// Buttons, windows and titles, with two pixels per unit as on phones: `npm run art -- samples interface.ts`.
export * from './interface/counters.ts';
export * from './interface/cups.ts';
export * from './interface/parts.ts';
export * from './interface/titles.ts';
