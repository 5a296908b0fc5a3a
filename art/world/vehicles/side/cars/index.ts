import { belcantoGt } from './belcanto-gt.ts';
import { brizza } from './brizza.ts';
import { bruto8 } from './bruto-8.ts';
import { fjelletRs } from './fjellet-rs.ts';
import { marenna } from './marenna.ts';
import { nocturaX } from './noctura-x.ts';
import { orbitaS } from './orbita-s.ts';
import { pikant } from './pikant.ts';
import { pipo } from './pipo.ts';
import { ravel70 } from './ravel-70.ts';
import { solenne } from './solenne.ts';
import { vortigaR } from './vortiga-r.ts';

/** Invented cars, from the first small one to the most expensive one. */
export const CARS = [
  pipo,
  brizza,
  ravel70,
  fjelletRs,
  marenna,
  bruto8,
  orbitaS,
  belcantoGt,
  pikant,
  vortigaR,
  solenne,
  nocturaX,
] as const;
