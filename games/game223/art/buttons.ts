import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  button,
  buttonPicture,
  enlarged,
  ICONS,
  type Icon,
  label,
  moved,
  type Paper,
  type Path,
  roundRect,
  solid,
  TONES,
} from '../../../art/ui/index.ts';
import { painted } from '../../../art/ui/race/instruments.ts';
import { muteButton } from '../../../art/ui/race/mute.ts';
import { UPGRADE_SIGNS } from '../../../art/ui/race/upgrade-signs.ts';
import { TRUCK_RIMS } from '../../../art/world/vehicles/side/rims.ts';
import { truckWheel } from '../../../art/world/vehicles/side/truck.ts';
import { buyButton, mainButton, ownedButton, sellButton } from './parts/buttons.ts';
import { drop, flag } from './parts/signs.ts';

const full = (w: number, h: number, look: ButtonLook): AtlasFrame => ({
  w,
  h,
  draw: enlarged(buttonPicture(w, h, look)),
});

// Frames at the lower edge of the screen reach below the canvas, so their buttons are in the upper part.
const tool = (look: ButtonLook) =>
  painted(148, 70, (paper) => button(paper, 74, 29, { w: 124, h: 46 }, { tone: TONES.blue, ...look }));
const corner = (w: number, icon: Icon, tone = TONES.blue) =>
  painted(w, 74, (paper) => button(paper, w / 2, 30, { w: 66, h: 46 }, { icon, tone, corner: 0.36 }));
const main = (w: number, h: number, look: ButtonLook) =>
  painted(w, h, (paper) => mainButton(paper, w / 2, h / 2, look));

const TABS = [
  ['engineIcon', 'ENGINE'],
  ['accIcon', 'GEARS'],
  ['wheelsIcon', 'GRIP'],
  ['weightIcon', 'WEIGHT'],
  ['nitroIcon', 'NITRO'],
] as const;

/** The background of a tab. It is lit while its tab is open. */
function tile(paper: Paper, x: number, y: number, w: number, h: number, isOn: boolean): void {
  const { light, face, low, wall } = isOn ? TONES.amber : TONES.indigo;
  solid(paper, roundRect(x - w / 2, y - h / 2, w, h, 12), {
    fill: [light, face, low],
    wall,
    depth: 4,
    edge: 6,
    inkWidth: 3,
    shadow: 0.3,
  });
}

const upgradeTab = (sign: string, text: string, isOn: boolean) =>
  painted(108, 70, (paper) => {
    tile(paper, 55, 33, 86, 52, isOn);
    paper.inset(UPGRADE_SIGNS[sign]!, { w: 96, h: 96 }, 55, 22, 0.29);
    label(paper, text, 55, 46, {
      size: 20,
      font: 'Saira Condensed',
      inkWidth: 1.6,
      depth: [0, 1],
      face: isOn ? ['#FFFFFF', '#FFF6D8'] : ['#E4E6FF', '#C9CDF8'],
    });
  });

const shape = (path: Path, fill: readonly string[], wall: string) => (paper: Paper) =>
  solid(paper, moved(path, 0, 0), { at: [39, 32, 0.42], fill, wall, depth: 5, inkWidth: 4, edge: 9, shadow: 0.3 });
const LOOKS = [
  shape(drop(), ['#8BE6FF', '#2E9DF2', '#1F6BDC'], '#123A7E'),
  (paper: Paper) => void paper.at().drawImage(truckWheel(TRUCK_RIMS[1]!, 1), 20, 13, 38, 38),
  shape(flag(), ['#FF8A6A', '#F4513F', '#DB3340'], '#6E1433'),
];
const customiseTab = (paint: (paper: Paper) => void, isOn: boolean) =>
  painted(78, 70, (paper) => {
    tile(paper, 39, 33, 60, 52, isOn);
    paint(paper);
  });

const numbered = <One>(name: string, list: readonly One[], frame: (one: One) => AtlasFrame) =>
  Object.fromEntries(list.map((one, i) => [`${name}${i}`, frame(one)]));

/**
 * Arrow buttons. Part of the frame is off the canvas or under a panel, so the arrow is `aside` pixels off its middle.
 */
const arrow = (w: number, h: number, icon: Icon, aside = 0) =>
  painted(w, h, (paper) =>
    button(paper, w / 2 + aside, h / 2 - 2, { w: 42, h: h - 16 }, { icon, tone: TONES.amber, corner: 0.36 }),
  );

export default [
  atlas({
    file: 'images/uiButs.webp',
    trim: false,
    quality: 88,
    frames: {
      creditsBut: full(48, 48, { icon: ICONS.info, tone: TONES.blue }),
      moreGamesBut: tool({ icon: ICONS.more }),
      garageBut: tool({ label: 'GARAGE' }),
      raceBut: main(214, 106, { label: 'RACE!' }),
      shopBut: tool({ label: 'SHOP' }),
      upgradeBut: tool({ label: 'UPGRADE', tone: TONES.amber }),
      customiseBut: tool({ label: 'PAINT' }),
      leftBut: arrow(60, 80, ICONS.back, 3),
      rightBut: arrow(59, 81, ICONS.forward, -6),
      backBut: corner(104, ICONS.back),
      buyBut: painted(210, 101, (paper) => buyButton(paper, 105, 50.5, TONES.green, 'BUY')),
      ...numbered('upgradeTabOff', TABS, ([sign, text]) => upgradeTab(sign, text, false)),
      ...numbered('customiseTabOff', LOOKS, (paint) => customiseTab(paint, false)),
      ...numbered('upgradeTabOn', TABS, ([sign, text]) => upgradeTab(sign, text, true)),
      ...numbered('customiseTabOn', LOOKS, (paint) => customiseTab(paint, true)),
      sellBut: painted(210, 81, (paper) => sellButton(paper, 105, 40.5, TONES.amber, 'SELL')),
      restartBut: corner(104, ICONS.restart, TONES.amber),
      quitBut: corner(98, ICONS.home),
      continueBut: main(210, 101, { icon: ICONS.play, label: 'GO ON' }),
      statsBut: corner(104, ICONS.trophy, TONES.amber),
      raceStartBut: main(214, 106, { label: 'START' }),
      leftMiniBut: arrow(56, 65, ICONS.back),
      rightMiniBut: arrow(56, 65, ICONS.forward),
      cantAffordBut: painted(211, 101, (paper) => buyButton(paper, 105.5, 50.5, TONES.grey, ICONS.lock)),
      resetDataBut: corner(104, ICONS.bin, TONES.red),
      highlightBut: painted(234, 126, (paper) => {
        // A ring of light, which leaves the words readable.
        const context = paper.at();
        context.filter = `blur(${4 * paper.k}px)`;
        context.strokeStyle = '#FFFBD0';
        context.lineWidth = 13;
        context.stroke(roundRect(23, 25, 186, 70, 20));
        context.filter = 'none';
      }),
      largeRestartBut: main(214, 106, { icon: ICONS.restart, label: 'AGAIN' }),
      lockedSellBut: painted(210, 81, (paper) => sellButton(paper, 105, 40.5, TONES.grey, ICONS.lock)),
      boughtBut: painted(210, 100, (paper) => ownedButton(paper, 105, 50)),
    },
  }),
  muteButton(49),
] satisfies Recipe[];
