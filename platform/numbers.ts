export const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Where a value lies between `from` and `to`, as a number from 0 to 1. */
export const progress = (value: number, from: number, to: number) => clamp((value - from) / (to - from), 0, 1);

/** `value` modulo `period`, never negative. */
export const wrapped = (value: number, period: number) => ((value % period) + period) % period;
