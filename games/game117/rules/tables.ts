/** Handling and price of a bike, and which of the three engine sounds it has. */
export interface BikeData {
  minSpeed: number;
  maxSpeed: number;
  steerRate: number;
  accRate: number;
  maxSteer: number;
  cost: number;
  audio: number;
}

/** A level's place on the map, its sky, and the objects beside its road: one kind for each tenth of the race. */
interface LevelData {
  x: number;
  y: number;
  sky: number;
  aScenery: number[];
}

/** The bikes, the slowest first. The columns have the order of the fields in `BikeData`. */
const BIKES: readonly (readonly [number, number, number, number, number, number, number])[] = [
  [120, 135, 6000, 0.5, 1800, 0, 0],
  [125, 140, 7000, 0.8, 1850, 899, 1],
  [130, 145, 8000, 1, 2000, 2699, 0],
  [137, 147, 8500, 1, 1900, 4999, 2],
  [140, 155, 9000, 1.2, 2000, 7299, 0],
  [145, 160, 8500, 1.7, 2000, 9999, 2],
  [150, 165, 10000, 2, 2200, 12199, 2],
  [155, 170, 11000, 2.6, 2300, 14999, 1],
  [160, 180, 12000, 3, 2500, 17999, 0],
];

const LEVELS: readonly (readonly [x: number, y: number, scenery: string])[] = [
  [137, 645, '0000000111'],
  [326, 688, '0000011112'],
  [418, 858, '0000011233'],
  [168, 836, '0000000222'],
  [244, 993, '0000001233'],
  [514, 980, '0000011133'],
  [677, 956, '1111111000'],
  [781, 990, '1111110223'],
  [851, 851, '1111110033'],
  [951, 932, '1111110222'],
  [1071, 987, '1111112233'],
  [1195, 903, '1111110233'],
  [1327, 843, '2222222111'],
  [1176, 683, '2222220133'],
  [1085, 497, '2222220044'],
  [913, 595, '2222220122'],
  [770, 677, '2222220144'],
  [684, 563, '2222220011'],
  [440, 483, '3333333222'],
  [228, 445, '3333330012'],
  [105, 334, '3333300111'],
  [308, 161, '3333333300'],
  [483, 177, '3333301122'],
  [677, 327, '3333330112'],
  [811, 99, '4444444422'],
  [933, 140, '4444444412'],
  [1083, 72, '4444444411'],
  [1249, 223, '4444441122'],
  [1370, 186, '4444444412'],
  [1511, 253, '4444444111'],
];

/** Size of the map. The places of the levels are in the same units. */
export const MAP = { width: 1600, height: 1111 };

/** Settings of the game. Scripts of the page may change them. */
export const tables = {
  aBikeData: BIKES.map(
    ([minSpeed, maxSpeed, steerRate, accRate, maxSteer, cost, audio]): BikeData => ({
      minSpeed,
      maxSpeed,
      steerRate,
      accRate,
      maxSteer,
      cost,
      audio,
    }),
  ),
  aLevelData: LEVELS.map(
    ([x, y, scenery], level): LevelData => ({ x, y, sky: level % 5, aScenery: [...scenery].map(Number) }),
  ),
  aSkyColours: ['rgba(61, 84, 96, 1)', 'rgba(13, 70, 153, 1)', 'rgba(147, 167, 212, 1)', '#456aa1', '#134183'],
  aGroundColours: ['rgba(196, 139, 84, 1)', 'rgba(114, 119, 70, 1)', 'rgba(68, 49, 34, 1)', '#f4b76c', '#ffffff'],
  aFenceColours: ['#E0DFDE', '#E0DFDE', '#856034', '#3E362E', '#856034'],
  /** Middle of each lane, as a share of the road's width. */
  aLanePos: [0.15, 0.38, 0.62, 0.85],
  /** Row in which traffic, coins and scenery appear. */
  vehicleStartRowNum: 360,
  /** Pixels from one digit to the next. */
  numberSpace: 29,
  upgradeBaseCost: 50,
  upgradeInc: 5,
  upgradeBikeInc: 25,
  radian: Math.PI / 180,
};

/** The area of a level. Each area has six levels. */
export const areaOf = (level: number): number => Math.floor(level / 6);

/** Price of the next step of any upgrade for this bike. */
export const upgradePrice = (bike: number, step: number): number =>
  tables.upgradeBaseCost + tables.upgradeInc * step + tables.upgradeBikeInc * bike;
