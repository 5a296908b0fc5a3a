import type { Load } from '../../../platform/loading.ts';
import type { SoundTable } from '../../../platform/sound-files.ts';
import type { LaterGroups } from '../later.ts';
import { soundLoads } from '../services/sound-files.ts';
import type { Services } from '../services.ts';
import type { Fonts } from './cup.ts';

/** Waits before the next files are loaded, so that they don't slow down the opening of the menu. */
export const menuStands: Load = () => new Promise((done) => setTimeout(done, 400));

type Loader = (services: Pick<Services, 'pictures' | 'sounds'>) => Load[];

/** Loads sheets. Each key is a file name, and its table says where the pictures are in the sheet. */
export const sheets =
  (tables: Readonly<Record<string, Readonly<Record<string, readonly number[]>>>>): Loader =>
  ({ pictures }) =>
    Object.entries(tables).map(
      ([name, table]) =>
        () =>
          pictures.loadSheet(`images/${name}.webp`, table),
    );

/** Loads single `.jpg` pictures. Each key is the name of the object that shows the picture. */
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
  /** Files of the first screen, besides its background and fonts. */
  first: Loader;
  /** For a first screen whose title is a picture: the font of the headings is loaded later. */
  titlesLater?: boolean;
  /** Groups of files by name, in the order in which a player needs them. The sounds are loaded last. */
  later: Readonly<Record<string, readonly Loader[]>>;
}

/** All files of a cup, in the form that `CupPlan` needs. */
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

/** Screens between the menus and the match. Their pictures are in the group `cup`. */
const AROUND = [
  ...['teamPick', 'beforeMatchGroups', 'matchIntroV2', 'matchIntroBasket', 'matchIntro', 'beforeMatch'],
  ...['results', 'knockoutPhase', 'gameOver', 'afterMatch', 'interAd', 'InterstitialScreen', 'actionPrototype'],
];
/** Groups of files that each screen of a cup needs. `match` is the name of the match's screen. */
export const cupNeeds = (match: string, more: Readonly<Record<string, readonly string[]>> = {}) => ({
  ...Object.fromEntries(AROUND.map((name) => [name, ['titles', 'cup']])),
  [match]: ['titles', 'cup', 'match'],
  ...more,
});
