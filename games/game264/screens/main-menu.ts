import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import type { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import { playMusic, say, showInterstitial, turnSound } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { howToPlay, windowOn } from '../../../kits/event-sheet/cups/parts/how-to-play.ts';
import { ratingButton } from '../../../kits/event-sheet/cups/parts/rating.ts';
import { counted } from '../../../kits/event-sheet/cups/rules/history.ts';
import { moreGames } from '../../../kits/event-sheet/cups/screens/main-menu.ts';
import { back } from '../../../platform/ease.ts';
import { bestResult, COUNTERS } from '../rules/records.ts';
import type { HoopsCup } from '../world.ts';
import { hideBanner } from './banner.ts';
import { showCoins } from './purse.ts';

/**
 * Creatures that wait for a match, from the back to the front: frame, x, final y, y at the start, and y of the soles.
 */
const CREATURES = [
  [4, 402, 336, 900, 372],
  [1, 98, 254, 950, 415],
  [2, 727, 258, 800, 418],
  [0, 188, 320, 600, 462],
  [5, 635, 306, 650, 460],
  [3, 288, 347, 600, 455],
  [6, 524, 351, 600, 452],
] as const;
const PICTURE = { width: 300, height: 330, foot: 310 };
/** Number of starts after which the game asks for a rating. */
const KNOWN = 5;

export function mainMenu(cup: HoopsCup): CupScreen {
  const screen = new CupScreen(cup, 'mainMenu');
  const { state, store, purse, functions, qorvela } = cup;
  functions.checkSound();
  store.remove('myTeamIDold');
  purse.read();
  functions.updateHistory(COUNTERS.teams, purse.unlocked, 'set');
  state.appRated = store.read('appRated') ?? state.appRated;
  playMusic(cup);

  const crowd = screen.layer('backgroundCreatures');
  CREATURES.forEach(([frame, x, y, from, foot], i) => {
    const creature = crowd.picture('creature', x, from, PICTURE.width, PICTURE.height, {
      frame,
      originY: (y - foot + PICTURE.foot) / PICTURE.height,
    });
    screen.time.to(creature, { y }, 1, {
      ease: back.out,
      done: () => creature.does(new Sine(creature, 'size', { period: 2.4 + 0.3 * i, magnitude: 2 })),
    });
  });
  const title = screen.layer('Title');
  const name = title.picture('game_name', 400, -100, 420, 160);
  screen.time.to(name, { y: 80 }, 0.8, { ease: back.out });

  const layer = screen.layer('Buttons');
  const play = { picture: 'play', size: 122, isMain: true } as const;
  const start = screen.button(0, [layer, 400, 258], play, () => {
    hideBanner(cup);
    screen.goTo('teamPick');
  });
  start.does(new Sine(start, 'size', { period: 1.6, magnitude: 5 }));
  const more = { look: 'more', caption: 'MORE GAMES', edges: ['bottom'] } as const;
  screen.button(101, [layer, 400, 408], more, () => moreGames(cup));
  const corner = screen.layer('corner', { parallax: 0 });
  const history = screen.button(5, [corner, 42, 42], { picture: 'trophies', size: 56, edges: ['left', 'top'] }, () =>
    hall.open(),
  );
  const cups = screen.write(
    corner,
    'bigtext',
    76,
    42,
    () => say(cup, 'CUPS: ') + counted(state.history, COUNTERS.cups),
    { align: 'left', scale: 0.76 },
  );
  const purseLayer = screen.layer('coins', { parallax: 0 });
  showCoins(screen, cup, purseLayer, 612, 42);
  cups.follows(() => {
    cups.x = history.x + 34;
    cups.y = history.y;
    // The coins stay in their corner, even when they are enlarged.
    const { zoom } = purseLayer;
    purseLayer.x = screen.seen.x + screen.seen.w - (screen.width / 2) * (1 + zoom);
    purseLayer.y = screen.seen.y + (screen.height / 2) * (zoom - 1);
  });
  screen.button(201, [corner, 758, 42], { picture: 'settings', edges: ['right', 'top'] }, () => settings.open());
  rating(screen, cup);
  screen.enlarge(540, title, layer, corner, purseLayer);

  const hall = trophyHall(screen, cup);
  const credits = windowOn(screen, 'Credits');
  screen.write(credits.layer, 'titletext', 400, 136, 'CREDITS', { scale: 0.6 });
  cup.choices.credits.forEach((text, i) => {
    screen.write(credits.layer, 'bigtext', 400, 186 + 29 * i, text, { scale: 0.62, most: 380 });
  });
  const help = howToPlay(screen);
  const settings = settingsPanel(screen, credits, help);

  // The host's picture for other games, if there is one.
  const address = qorvela.GetMoreGamesButtonImage;
  if (address) void cup.pictures.loadPicture('moregames', address);
  const moreGamesPicture = layer.picture('moregames', 726, 756, 193, 82);
  // The picture waits below the window, however tall the window is.
  moreGamesPicture.follows(() => {
    moreGamesPicture.y = Math.max(756, screen.seen.y + screen.seen.h + 50);
  });
  screen.wait(1, () => {
    if (state.appType === 'android') showInterstitial(cup);
  });
  screen.back = () => cup.exit();
  return screen;
}

/** Asks players who have often started the game for a rating, only once. */
function rating(screen: CupScreen, cup: HoopsCup): void {
  const { state, hoops } = cup;
  if (state.appRated !== 'no' || hoops.bootupsCountBasket < KNOWN || state.appType === 'web') return;
  const layer = screen.layer('rating');
  ratingButton(screen, {
    id: 11,
    at: [layer, 710, 371],
    looks: { look: 'back', caption: 'LIKE THIS APP?', edges: ['right'], from: { x: 900 } },
    address: () => (state.appType === 'apple' ? hoops.APP_STORE : hoops.GOOGLE_PLAY),
    opensIn: '_top',
    rated: (button) => screen.time.to(button.at, { x: 1200 }, 0.4),
  });
}

/** The player's counters, each beside its label. */
function trophyHall(screen: CupScreen, cup: HoopsCup): Panel {
  const { state } = cup;
  const panel = windowOn(screen, 'trophy-hall', 'tall');
  const { layer } = panel;
  screen.write(layer, 'titletext', 400, 48, 'HISTORY:', { scale: 0.56 });
  const labels = () => {
    const lines = String(state.trophyRoomArray.at(0, state.languageID) || state.trophyRoomArray.at(0)).split('#');
    if (bestResult(cup) > 0) lines.push('', say(cup, 'BEST SCORE:'));
    return lines.map((line) => line || ' ').join('\n');
  };
  const values = () => {
    const lines = state.history.split(',').map((_, i) => String(counted(state.history, i)));
    // Add an empty line above the cups, because the labels have one there, too.
    lines.splice(COUNTERS.cups, 0, ' ');
    const best = bestResult(cup);
    if (best > 0) lines.push(' ', cup.functions.thsndSeparator(best));
    return lines.join('\n');
  };
  const line = { scale: 0.72, lies: 'top', leading: -15 } as const;
  const left = screen.write(layer, 'bigtext', 262, 84, labels, { ...line, align: 'left', most: 210 });
  const right = screen.write(layer, 'bigtext', 538, 84, values, { ...line, align: 'right' });
  // Long labels are drawn smaller, so the numbers beside them are, too.
  right.follows(() => {
    right.scale = left.scale;
  });
  return panel;
}

function settingsPanel(screen: CupScreen, credits: Panel, help: Panel): Panel {
  const { cup } = screen;
  const panel = windowOn(screen, 'settingsMenu');
  const { layer } = panel;
  const isOn = () => Number(cup.state.soundStatus) !== 0;
  const sound = screen.button(200, [layer, 290, 142], { picture: 'soundbutton', size: 62 }, () => turnSound(cup));
  sound.follows(() => {
    sound.frame = isOn() ? 0 : 1;
  });
  screen.write(layer, 'bigtext', 334, 142, () => say(cup, isOn() ? 'SOUND: ON' : 'SOUND: OFF'), { align: 'left' });
  const instead = (other: Panel) => () => panel.close(() => other.open());
  screen.button(4, [layer, 400, 216], { look: 'choice', caption: 'HOW TO PLAY' }, instead(help));
  screen.button(1, [layer, 400, 290], { look: 'choice', caption: 'CREDITS' }, instead(credits));
  return panel;
}
