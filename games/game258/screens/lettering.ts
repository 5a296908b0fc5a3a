/** Words on a panel's ivory board. */
export const boardLettering = (size: number) => ({ size, colour: '#191919' });
