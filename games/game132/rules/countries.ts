import { type Random, shuffled } from '../../../platform/random.ts';

/** Country codes in the order of the flag sheet, twelve in a row. A dash is an empty place. */
const FLAG_ROWS = [
  'ES AU AT AG AR AM BO BQ BA TL VN GA',
  'PT AZ MX AW BS BD BW BR BN HW GY GM',
  'AX AL DZ BB BH BY BF BI VU GH GP GN',
  'AI AO AD BE BJ BG GB HU VE GN GW DE',
  'ZW IL IN KZ CM CA CO KM CD CW LA LV',
  'ID JO IQ QA KE CY CG KP KR LS LR LB',
  'IR IE IS EG KG KI TW CR CI LY LT LI',
  'IT YE - CN - CC CU KW CK LU MU MR',
  'MH FM MZ IM - NA NR NE NG NL NU NZ',
  '- PR CX SC SN MF SB SO SD TV TN TR',
  'RU RW RO VC KN LC SR SL TJ UZ UA UY',
  '- WS ST MN - SY TH TZ TG FO PH FI',
  'SA - SZ SK SI US TK TO TT FR CF TD',
  'GG GI HN CZ CL CH MG MO MK MM MC -',
  'HK GD GL SE ER EE MW MY ML NC NO NF',
  'GR GE DK ET - ZA MV MT MA AE PK PW',
  '- DM ZM SS JM JP PE PF PL PS GU PG',
];
const FLAGS_PER_ROW = 12;

/** The countries that a player can choose, on pages of twenty. */
export const SELECTABLE_COUNTRIES =
  'CA CN BR KG DE FR HK KZ IE IT JP NL PL PT KR ES RU TR GB US CZ AR UA IN MX EG ID IQ IR CL DK CO TH TW AM UZ SK BY UY IL'.split(
    ' ',
  );

interface FlagRect {
  bX: number;
  bY: number;
  bWidth: number;
  bHeight: number;
}

/** Maps country codes to their places in the flag sheet. */
export class CountryFlags {
  readonly aAllCountryCodes = FLAG_ROWS.flatMap((row) => row.split(' ').map((code) => (code === '-' ? '' : code)));
  /** Indexes of the constructor's codes in the flag sheet. */
  readonly aIds: number[];

  constructor(codes: readonly string[], shuffle = false, random: Random = Math.random) {
    this.aIds = codes.map((code) => this.getIdFromISO(code));
    if (shuffle) this.randomise(this.aIds, random);
  }

  /** Index of a country in the flag sheet. An unknown code gives the number of places. */
  getIdFromISO(code: string): number {
    const id = this.aAllCountryCodes.indexOf(code);
    return id < 0 ? this.aAllCountryCodes.length : id;
  }

  /** The rectangle of a country's flag in the flag sheet. */
  getBData(id: number): FlagRect {
    return {
      bX: (id % FLAGS_PER_ROW) * 124 + 30.5,
      bY: Math.floor(id / FLAGS_PER_ROW) * 85.5 + 14,
      bWidth: 85.5,
      bHeight: 59,
    };
  }

  /** Shuffles the list in place. */
  randomise<T>(list: T[], random: Random = Math.random): T[] {
    list.splice(0, list.length, ...shuffled(random, list));
    return list;
  }
}
