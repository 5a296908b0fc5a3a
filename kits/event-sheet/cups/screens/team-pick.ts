import { back } from '../../../../platform/ease.ts';
import { screenOpened, steers } from '../../../../platform/pointers.ts';
import { Sine } from '../../behaviours/sine.ts';
import { asButton } from '../../controls/button.ts';
import { rectangle } from '../../geometry/outline.ts';
import type { Layer } from '../../scene/layer.ts';
import { type Cup, say, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { MenuButton } from '../parts/menu-button.ts';
import type { ShirtPlace } from '../parts/shirt.ts';
import { moveUpright, seenOn } from '../parts/upright.ts';
import { beginCup, drawGroups } from '../rules/new-cup.ts';

/**
 * Layout of the row of groups in units: its length, x of the first group, distance between groups, y of their titles,
 * and height of a team.
 */
const LENGTH = 2100;
const FIRST = 150;
const GAP = 257;
const TOP = 116;
const ROW = 56;
const GROUP_SIZE = 4;
/** Part of the row's speed that is left one second after a push. */
const REST = 0.02;
/**
 * How much each step changes the measured speed, from 0 to 1. The value is low because on a slow phone a finger moves
 * only in every second or third step.
 */
const COUNTS = 0.3;

export interface TeamPickOptions {
  /** Adds objects to a team's button, such as a price or a lock. */
  decorate?(screen: CupScreen, layer: Layer, button: MenuButton): void;
  /** Called when the player presses NEXT. If it returns false, the cup doesn't begin. */
  mayBegin?(cup: Cup): boolean;
  /** Greatest width of the chosen team's name. */
  nameRoom?: number;
  /** Draws the emblem of a team. The default is its shirt. */
  emblem?(
    screen: CupScreen,
    layer: Layer,
    team: () => number,
    x: number,
    y: number,
    size: number,
    place?: ShirtPlace,
  ): void;
}

const shirt: NonNullable<TeamPickOptions['emblem']> = (screen, ...shirt) => void screen.shirt(...shirt);

/** All 32 teams in their groups, side by side. */
export const teamPick =
  ({ decorate, mayBegin, nameRoom = 190, emblem = shirt }: TeamPickOptions = {}) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'teamPick');
    const { state, sound } = cup;
    drawGroups(cup);
    state.SKIP_GROUPS = 'no';
    let chosen = -1;
    const layer = screen.layer('teams');
    screen.enlarge(540, layer);
    const teams = Array.from({ length: 8 * GROUP_SIZE }, (_, row): MenuButton => {
      const team = Number(state.competitionArray.at(row));
      const group = Math.floor(row / GROUP_SIZE);
      const [x, y] = [FIRST + GAP * group, TOP + 48 + ROW * (row % GROUP_SIZE)];
      if (row % GROUP_SIZE === 0)
        screen.write(layer, 'bigtext', x, TOP, `${say(cup, 'GROUP ')}${'ABCDEFGH'[group]}`, {
          scale: 0.86,
          tint: 0xffd23c,
        });
      const button = layer.add(
        new MenuButton(screen, team, x, y, [], { picture: 'teambutton', width: 204, height: 56 }),
      );
      button.tapped = () => choose(button);
      emblem(screen, layer, () => team, x - 74, y - 1, 38, { index: team });
      screen.write(layer, 'bigtext', x - 46, y - 1, () => teamName(cup, team), {
        align: 'left',
        scale: 0.84,
        most: 134,
      });
      decorate?.(screen, layer, button);
      return asButton(screen, button, button.tapped, {
        click: () => sound.play('click'),
        // A tap on an arrow must not choose the team below the arrow.
        answers: ({ from }) => !screen.buttons.some((over) => screen.touches.isOn(from, over)),
      });
    });
    screen.teams.push(...teams);

    const hud = screen.layer('HUD', { parallax: 0 });
    screen.title('CHOOSE YOUR TEAM', 36, hud);
    const next = screen.button(
      2,
      [hud, 700, 517],
      { look: 'next', caption: 'NEXT', edges: ['right', 'bottom'], isMain: true },
      () => {
        if (chosen < 0 || mayBegin?.(cup) === false) return;
        beginCup(cup);
        cup.isOver = false;
        screen.goTo('beforeMatchGroups');
      },
    );
    screen.button(1, [hud, 100, 405], { caption: 'MAIN MENU', edges: ['left', 'bottom'] }, () =>
      screen.goTo('mainMenu'),
    );
    const mine = () => Math.max(0, chosen);
    const shown = screen.layer('chosen', { parallax: 0, visible: false });
    screen.enlarge(540, shown);
    moveUpright(screen, shown, -70, 70);
    // Leave room for the switch that skips the groups, if the game has it.
    const left = cup.skipsGroups ? 370 : 336;
    emblem(screen, shown, mine, left, 404, 62);
    screen.write(shown, 'bigtext', left + 40, 404, () => teamName(cup, mine()), {
      align: 'left',
      scale: 1.1,
      most: nameRoom,
    });
    if (cup.skipsGroups) skipSwitch(screen, hud);

    const choose = (button: MenuButton) => {
      chosen = button.buttonId;
      state.myTeamID = chosen;
      for (const one of teams) one.frame = one === button ? 1 : 0;
      shown.visible = true;
      if (next.at.y <= 405) return;
      // A thumb that rests where NEXT appears must not press it.
      screenOpened();
      screen.time.to(next.at, { y: 405 }, 0.5, { ease: back.out });
    };

    scroll(screen, layer, hud, teams, choose);
    cup.choices.corner(screen);
    screen.back = () => screen.goTo('mainMenu');
    return screen;
  };

/** The switch also reacts to taps on its words. */
const WITH_WORDS = rectangle(-0.5, -0.5, 2.2, 0.5);

function skipSwitch(screen: CupScreen, hud: Layer): void {
  const { state } = screen.cup;
  const button = screen.button(300, [hud, 226, 405], { picture: 'switch', size: 46, edges: ['left', 'bottom'] }, () => {
    state.SKIP_GROUPS = state.SKIP_GROUPS === 'yes' ? 'no' : 'yes';
  });
  button.outline = WITH_WORDS;
  const text = screen.write(hud, 'bigtext', 0, 0, 'SKIP\nGROUPS', { align: 'left', scale: 0.6, leading: -20 });
  button.follows(() => {
    button.frame = state.SKIP_GROUPS === 'yes' ? 1 : 0;
    text.x = button.x + 28;
    text.y = button.y - 2;
  });
}

/** Scrolls the row of teams by finger, by its two arrows and by keys. */
function scroll(
  screen: CupScreen,
  row: Layer,
  hud: Layer,
  teams: readonly MenuButton[],
  choose: (button: MenuButton) => void,
): void {
  const { view, touches, keys, cup } = screen;
  let speed = 0;
  let last: { id: number; x: number } | undefined;
  let wanted: number | undefined;
  const ends = () => {
    const half = seenOn(screen, row).w / 2;
    return [half, LENGTH - half] as const;
  };
  const go = (x: number) => {
    const [from, to] = ends();
    wanted = Math.min(to, Math.max(from, x));
  };
  const arrows = [-1, 1].map((side) => {
    const x = side < 0 ? 28 : 772;
    const arrow = screen.button(
      side < 0 ? 301 : 302,
      [hud, x, 230],
      { picture: 'scroll', edges: [side < 0 ? 'left' : 'right'] },
      () => go((wanted ?? view.x) + side * 2 * GAP),
    );
    Object.assign(arrow, { width: 46, height: 78, mirrored: side < 0 });
    arrow.does(new Sine(arrow, 'size', { period: 1.1, magnitude: 3 }));
    return arrow;
  });
  const step = (by: number) => {
    // Start from the chosen team, whether it was chosen by key or by finger.
    const place = teams.findIndex(({ frame }) => frame === 1);
    const button = teams[place < 0 ? 0 : (place + by + teams.length) % teams.length]!;
    // Keys can choose a team only when a finger could: not below an open panel, and not after NEXT was pressed.
    if (!touches.isOn(button.seenAt, button)) return;
    cup.sound.play('click');
    choose(button);
    go(button.x);
  };
  keys.onPress('ArrowRight', () => step(GROUP_SIZE));
  keys.onPress('ArrowLeft', () => step(-GROUP_SIZE));
  keys.onPress('ArrowDown', () => step(1));
  keys.onPress('ArrowUp', () => step(-1));
  screen.rule((seconds) => {
    const [from, to] = ends();
    // The size of the window isn't known earlier.
    if (screen.once.now('begins')) view.x = from;
    const finger = touches.down.find(steers);
    if (finger) {
      if (last?.id === finger.id) {
        const by = (last.x - finger.x) / row.zoom;
        view.x += by;
        if (seconds > 0) speed += COUNTS * (by / seconds - speed);
        if (Math.abs(by) > 0.5) wanted = undefined;
      } else speed = 0;
      last = { id: finger.id, x: finger.x };
    } else {
      last = undefined;
      if (wanted !== undefined) {
        view.x += (wanted - view.x) * Math.min(1, 9 * seconds);
        if (Math.abs(wanted - view.x) < 0.5) wanted = undefined;
      } else {
        view.x += speed * seconds;
        speed *= REST ** seconds;
      }
    }
    view.x = Math.min(to, Math.max(from, view.x));
    arrows[0]!.opacity = view.x > from + 2 ? 100 : 25;
    arrows[1]!.opacity = view.x < to - 2 ? 100 : 25;
  });
}
