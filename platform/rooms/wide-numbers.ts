// The oldest web views lack these, and the library of the rooms makes one as it is loaded, for numbers that no game sends:
// without them the whole game would not start.
for (const name of ['BigInt64Array', 'BigUint64Array'])
  if (!(name in globalThis)) Object.assign(globalThis, { [name]: Float64Array });
