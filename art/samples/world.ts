// Places, balls, vehicles and things as games show them: `npm run art -- samples world.ts`.
export * from './world/places.ts';
export * from './world/races.ts';
export * from './world/tables.ts';
export * from './world/things.ts';
export * from './world/vehicles.ts';
