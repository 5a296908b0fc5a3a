export const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** How far a value has come on the way between two others, from 0 to 1. */
export const progress = (value: number, from: number, to: number) => clamp((value - from) / (to - from), 0, 1);

/** The place of a value in a pattern that repeats after `period`, from 0 on also for negative values. */
export const wrapped = (value: number, period: number) => ((value % period) + period) % period;
