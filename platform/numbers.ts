export const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** The place of a value in a pattern that repeats after `period`, from 0 on also for negative values. */
export const wrapped = (value: number, period: number) => ((value % period) + period) % period;
