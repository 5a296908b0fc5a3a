// colyseus.js creates one of these arrays when it is loaded. The oldest web views don't have them, so the game wouldn't
// start. No game sends such numbers, so any kind of array will do.
for (const name of ['BigInt64Array', 'BigUint64Array'])
  if (!(name in globalThis)) Object.assign(globalThis, { [name]: Float64Array });
