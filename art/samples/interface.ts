// The interface as games show it, at a phone's two pixels a unit: `npm run art -- samples interface.ts`.
export * from './interface/counters.ts';
export * from './interface/cups.ts';
export * from './interface/parts.ts';
export * from './interface/titles.ts';
