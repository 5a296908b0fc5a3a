import type { Load } from '../../../platform/loading.ts';
import type { SoundTable } from '../../../platform/sound-files.ts';
import type { LaterGroups } from '../later.ts';
import { soundLoads } from '../services/sound-files.ts';
import type { Services } from '../services.ts';
import type { Fonts } from './cup.ts';

/** The menu has the line and the processor to itself until it stands. */
export const menuStands: Load = () => new Promise((done) => setTimeout(done, 400));

type Loader = (services: Pick<Services, 'pictures' | 'sounds'>) => Load[];

/** Sheets by the names of their files, with the tables of what lies where. */
export const sheets =
  (tables: Readonly<Record<string, Readonly<Record<string, readonly number[]>>>>): Loader =>
  ({ pictures }) =>
    Object.entries(tables).map(
      ([name, table]) =>
        () =>
          pictures.loadSheet(`images/${name}.webp`, table),
    );

/** Single pictures, `.jpg` each, by the objects that show them. */
export const places =
  (files: Readonly<Record<string, string>>): Loader =>
  ({ pictures }) =>
    Object.entries(files).map(
      ([name, file]) =>
        () =>
          pictures.loadPicture(name, `images/${file}.jpg`),
    );

export const font =
  (name: keyof Fonts, fonts: Fonts): Loader =>
  ({ pictures }) => [() => pictures.loadFont(name, `images/${name}.webp`, fonts[name])];

interface CupFiles {
  fonts: Fonts;
  sounds: SoundTable;
  /** What the first screen shows beyond its ground and its letters. */
  first: Loader;
  /** Its title is a picture: the letters of headings come behind it. */
  titlesLater?: boolean;
  /** Groups by name, in the order in which a player comes to them; the sounds follow. */
  later: Readonly<Record<string, readonly Loader[]>>;
}

/** All files of a cup, as its plan wants them. */
export const cupFiles = ({ fonts, sounds: table, first, titlesLater = false, later }: CupFiles) => ({
  load: (services: Services): Load[][] => [
    [
      ...soundLoads(services.sounds, table).first,
      ...places({ ground: 'ground' })(services),
      ...first(services),
      ...font('bigtext', fonts)(services),
      ...(titlesLater ? [] : font('titletext', fonts)(services)),
    ],
  ],
  later: (services: Services): LaterGroups => ({
    titles: titlesLater ? font('titletext', fonts)(services) : [],
    rest: [menuStands],
    ...Object.fromEntries(
      Object.entries(later).map(([name, loaders]) => [name, loaders.flatMap((loader) => loader(services))]),
    ),
    effects: soundLoads(services.sounds, table).effects,
    music: soundLoads(services.sounds, table).loops,
  }),
});

/** Screens between the menus and the match, whose pictures are in the group `cup`. */
const AROUND = [
  ...['teamPick', 'beforeMatchGroups', 'matchIntroV2', 'matchIntroBasket', 'matchIntro', 'beforeMatch'],
  ...['results', 'knockoutPhase', 'gameOver', 'afterMatch', 'interAd', 'InterstitialScreen', 'actionPrototype'],
];
/** What the screens of a cup need; its match has a group `match`. */
export const cupNeeds = (match: string, more: Readonly<Record<string, readonly string[]>> = {}) => ({
  ...Object.fromEntries(AROUND.map((name) => [name, ['titles', 'cup']])),
  [match]: ['titles', 'cup', 'match'],
  ...more,
});
