import { closeCut, dreads, long, lowMohawk, pigtails, topknot } from '../../../../art/figures/hair.ts';
import { bobble, crown, fox, horned, kerchief, lamp, turban } from '../../../../art/figures/hats.ts';
import { HAIR, PEOPLE, type Person, type Who } from '../../../../art/figures/index.ts';
import { SKINS } from '../../../../art/figures/render/materials.ts';

/** The look of a club. Players recognise its head by outline and colour. */
interface Club {
  /** The club's two colours, for sock and boot. */
  colours: readonly [string, string];
  head: Person;
}

const DARK = '#2a1a14';

/** In the order of `CLUBS`. */
export const LOOKS: readonly Club[] = [
  { colours: ['#2358dc', '#ffffff'], head: PEOPLE.rusty },
  { colours: ['#e5303a', '#ffc21f'], head: PEOPLE.zola },
  { colours: ['#1fa05a', '#ffffff'], head: { ...PEOPLE.bruno, hair: '#b4501a', beard: 1.5 } },
  { colours: ['#1d2233', '#12c7a6'], head: { ...PEOPLE.pike, style: lowMohawk } },
  { colours: ['#ff4f8b', '#ffffff'], head: { ...PEOPLE.mia, style: pigtails } },
  {
    colours: ['#ff7a1a', '#ffffff'],
    head: {
      style: HAIR.bald,
      hat: fox,
      accessory: '#ff7a1a',
      band: '#fff3dc',
      skin: SKINS[2],
      iris: '#3a2414',
      hair: DARK,
    },
  },
  { colours: ['#8fd0ff', '#2358dc'], head: PEOPLE.gramps },
  { colours: ['#7a3fe0', '#ff4f8b'], head: PEOPLE.kiko },
  {
    colours: ['#7a1f3a', '#ffc21f'],
    head: {
      style: HAIR.bald,
      hat: horned,
      accessory: '#d9972a',
      band: '#fff1d0',
      skin: SKINS[0],
      hair: '#f0b63a',
      beard: 1.4,
      moustache: 1.4,
      brows: 1.3,
      nose: 1.2,
      iris: '#2a76d2',
    },
  },
  {
    colours: ['#12b5a6', '#ffc21f'],
    head: {
      style: HAIR.bald,
      hat: turban,
      accessory: '#14b8a0',
      band: '#ffd02a',
      skin: SKINS[3],
      hair: DARK,
      beard: 0.4,
      moustache: 1.8,
      iris: '#3a2010',
    },
  },
  {
    colours: ['#7a3fe0', '#ffc21f'],
    head: {
      style: HAIR.bob,
      ears: 0,
      hat: crown,
      accessory: '#e5303a',
      band: '#ffc928',
      skin: SKINS[1],
      hair: '#5a2f1c',
      iris: '#3a7a3a',
    },
  },
  {
    colours: ['#2358dc', '#8fd0ff'],
    head: { ...PEOPLE.ivy, hair: '#3f7dff', browColour: '#22459c', iris: '#7a3fe0', lips: '#d9506a' },
  },
  {
    colours: ['#ffffff', '#e5303a'],
    head: { style: topknot, skin: SKINS[2], hair: '#1f1a20', band: '#e5303a', beard: 0.3, brows: 1.3, iris: DARK },
  },
  { colours: ['#1d2233', '#ffc21f'], head: { ...PEOPLE.dee, glasses: true, accessory: '#ffffff' } },
  {
    colours: ['#ff4f8b', '#7a3fe0'],
    head: {
      style: long,
      ears: 0,
      skin: SKINS[3],
      hair: '#ff5fa8',
      browColour: '#8a2456',
      lashes: true,
      lips: '#c22f5e',
      iris: DARK,
      jaw: 0.9,
    },
  },
  {
    colours: ['#1fa05a', '#e5303a'],
    head: {
      style: HAIR.bald,
      hat: bobble,
      accessory: '#e5303a',
      band: '#ffffff',
      skin: SKINS[0],
      hair: '#c9762a',
      freckles: true,
      iris: '#2f8a4e',
    },
  },
  {
    colours: ['#ffc21f', '#1d2233'],
    head: {
      style: closeCut,
      hat: lamp,
      accessory: '#ffc21f',
      skin: SKINS[1],
      hair: '#5a3420',
      moustache: 0.6,
      beard: 0,
      brows: 1.4,
      nose: 1.25,
    },
  },
  {
    colours: ['#e5303a', '#1d2233'],
    head: {
      style: closeCut,
      hat: kerchief,
      accessory: '#e5303a',
      band: '#ffffff',
      eyePatch: true,
      skin: SKINS[1],
      hair: DARK,
      beard: 0.3,
      moustache: 1,
    },
  },
  { colours: ['#2358dc', '#ffc21f'], head: PEOPLE.max },
  {
    colours: ['#7a3fe0', '#1fa05a'],
    head: { style: dreads, skin: SKINS[4], hair: '#8a4dff', browColour: '#3a1f6a', iris: DARK, headband: false },
  },
];

/** A club's player with sock and boot in its colours. */
export const playerOf = ({ head, colours: [main, second] }: Club): Who => ({
  ...head,
  socks: [second, main],
  boots: [main, second],
});
