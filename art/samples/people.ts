// People as games show them: `npm run art -- samples people.ts`.
export * from './people/hands.ts';
export * from './people/heads.ts';
export * from './people/jointed.ts';
export * from './people/limbs.ts';
export * from './people/players.ts';
