import { countryKit as kit } from './kits.ts';

interface Country {
  name: string;
  /** Abbreviation of three letters. */
  code: string;
  strength: number;
  /** Codes of the kits: two digits each for pattern, shirt, second colour and shorts. */
  home: string;
  away: string;
}

const country = (name: string, code: string, strength: number, home: string, away: string): Country => ({
  name,
  code,
  strength,
  home,
  away,
});

const WHITE = kit(1, 0, 2, 2);
const RED = kit(1, 1, 0, 0);
const BLUE = kit(1, 2, 0, 0);
const NIGHT = kit(13, 10, 0, 10);

/** The 32 teams of the world cup. Their strengths are invented. */
export const WORLD: readonly Country[] = [
  country('BRAZIL', 'BRA', 95, kit(13, 3, 8, 2), BLUE),
  country('GERMANY', 'GER', 93, kit(11, 0, 11, 11), kit(4, 13, 20, 0)),
  country('ARGENTINA', 'ARG', 92, kit(2, 0, 14, 11), BLUE),
  country('FRANCE', 'FRA', 91, kit(1, 2, 0, 0), WHITE),
  country('SPAIN', 'ESP', 90, kit(13, 1, 3, 2), kit(1, 16, 7, 16)),
  country('ITALY', 'ITA', 88, kit(1, 4, 0, 0), kit(1, 0, 4, 4)),
  country('ENGLAND', 'ENG', 87, kit(1, 0, 1, 2), RED),
  country('NETHERLANDS', 'NED', 86, kit(1, 18, 11, 0), kit(8, 14, 2, 2)),
  country('PORTUGAL', 'POR', 85, kit(8, 1, 8, 8), WHITE),
  country('BELGIUM', 'BEL', 83, kit(5, 1, 11, 1), kit(5, 3, 11, 11)),
  country('URUGUAY', 'URU', 82, kit(1, 14, 11, 11), WHITE),
  country('CROATIA', 'CRO', 80, kit(10, 0, 1, 0), kit(10, 2, 11, 2)),
  country('MEXICO', 'MEX', 78, kit(11, 8, 1, 0), kit(1, 11, 0, 11)),
  country('COLOMBIA', 'COL', 77, kit(7, 3, 2, 2), NIGHT),
  country('DENMARK', 'DEN', 75, kit(3, 1, 0, 0), WHITE),
  country('JAPAN', 'JPN', 73, kit(14, 2, 0, 2), WHITE),
  country('SENEGAL', 'SEN', 71, kit(11, 0, 8, 0), kit(11, 8, 3, 8)),
  country('MOROCCO', 'MAR', 70, kit(13, 1, 8, 8), kit(1, 0, 8, 0)),
  country('SWEDEN', 'SWE', 68, kit(13, 3, 2, 2), NIGHT),
  country('NIGERIA', 'NGA', 66, kit(4, 8, 0, 8), kit(1, 0, 8, 0)),
  country('POLAND', 'POL', 64, kit(12, 0, 1, 1), RED),
  country('CHILE', 'CHI', 62, kit(1, 1, 2, 2), WHITE),
  country('SOUTH KOREA', 'KOR', 60, kit(12, 1, 2, 11), kit(1, 0, 1, 0)),
  country('EGYPT', 'EGY', 58, kit(12, 1, 11, 0), kit(12, 0, 11, 11)),
  country('USA', 'USA', 56, kit(7, 0, 1, 2), kit(4, 2, 1, 2)),
  country('GHANA', 'GHA', 54, kit(6, 0, 11, 0), kit(6, 1, 3, 8)),
  country('PERU', 'PER', 51, kit(7, 0, 1, 0), kit(7, 1, 0, 1)),
  country('AUSTRALIA', 'AUS', 48, kit(13, 3, 13, 13), NIGHT),
  country('CANADA', 'CAN', 45, kit(8, 1, 19, 1), WHITE),
  country('ICELAND', 'ISL', 41, kit(6, 2, 1, 2), WHITE),
  country('JAMAICA', 'JAM', 36, kit(7, 3, 8, 11), kit(7, 11, 3, 11)),
  country('NEW ZEALAND', 'NZL', 31, kit(1, 0, 11, 0), kit(1, 11, 0, 11)),
];

/** The 24 teams of the European cup. */
export const EUROPE: readonly Country[] = [
  ...['GER', 'FRA', 'ESP', 'ITA', 'ENG', 'POR', 'BEL', 'CRO', 'DEN', 'SWE', 'POL', 'ISL'].map(
    (code) => WORLD.find((one) => one.code === code)!,
  ),
  country('SWITZERLAND', 'SUI', 74, RED, WHITE),
  country('AUSTRIA', 'AUT', 69, kit(1, 1, 0, 0), kit(1, 0, 11, 11)),
  country('UKRAINE', 'UKR', 67, kit(1, 3, 14, 14), BLUE),
  country('TURKEY', 'TUR', 65, kit(5, 1, 0, 1), kit(5, 0, 1, 0)),
  country('CZECHIA', 'CZE', 63, kit(1, 1, 2, 0), WHITE),
  country('WALES', 'WAL', 61, kit(13, 1, 8, 1), kit(1, 16, 8, 16)),
  country('HUNGARY', 'HUN', 57, kit(4, 1, 8, 0), WHITE),
  country('ROMANIA', 'ROU', 55, kit(1, 3, 2, 3), kit(1, 1, 3, 1)),
  country('SLOVAKIA', 'SVK', 52, kit(9, 2, 14, 2), WHITE),
  country('IRELAND', 'IRL', 50, kit(12, 8, 18, 0), kit(1, 0, 8, 8)),
  country('ALBANIA', 'ALB', 43, kit(11, 1, 11, 11), kit(1, 0, 1, 0)),
  country('NORTHERN IRELAND', 'NIR', 39, kit(6, 8, 2, 0), WHITE),
];
