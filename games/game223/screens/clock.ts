const DIGITS = { sheet: 'numbers1', advance: 21 } as const;

/** Layout of the times on the dashboard, and on the result screen. */
export const RACE_CLOCK = { ...DIGITS, scale: 0.68, small: 0.45, seconds: 23, hundredths: [53, 1] } as const;
export const RESULT_CLOCK = { ...DIGITS, scale: 1, small: 0.6, seconds: 34, hundredths: [80, 2] } as const;
