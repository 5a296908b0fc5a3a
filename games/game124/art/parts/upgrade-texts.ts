/** For each upgrade: its effect, and the part that each step adds to the car. */
export const PARTS: Record<string, { good: string; steps: readonly string[] }> = {
  engine: { good: 'MORE SPEED', steps: ['AIR FILTER', 'SPORT CAMS', 'TURBO', 'BIG TURBO', 'RACE ENGINE'] },
  acc: { good: 'FASTER CHANGES', steps: ['SHORT LEVER', 'SPORT CLUTCH', 'CLOSE GEARS', 'RACE CLUTCH', 'RACE GEARS'] },
  nitro: { good: 'LONGER BOOST', steps: ['SMALL BOTTLE', 'WIDE NOZZLE', 'TWO BOTTLES', 'RACE MIX', 'FULL TANK'] },
  weight: { good: 'A LIGHTER CAR', steps: ['THIN SEATS', 'LIGHT DOORS', 'LIGHT BONNET', 'CARBON ROOF', 'CARBON BODY'] },
  wheels: { good: 'LESS SPIN', steps: ['SPORT TYRES', 'WIDE TYRES', 'SOFT TYRES', 'SEMI SLICKS', 'SLICKS'] },
};
