import { say } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { teamPick as pick } from '../../../kits/event-sheet/cups/screens/team-pick.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { REWARD } from '../rules/purse.ts';
import type { HoopsCup } from '../world.ts';
import { logo } from './emblem.ts';

const PALE = 45;
const GOLD = 0xffd23c;

/** All teams. To buy a locked team, the player chooses it and presses NEXT. */
export function teamPick(cup: HoopsCup): CupScreen {
  const { purse, state, store, sound, functions } = cup;
  let refused = -1;
  let celebrate = () => {};
  const screen = pick({
    emblem: logo,
    nameRoom: 200,
    decorate(on, layer, button) {
      const price = () => purse.priceOf(button.buttonId);
      const [badge, name] = layer.things.slice(-2);
      const lock = layer.picture('lock', button.x - 74, button.y - 2, 30, 32);
      const text = on.write(layer, 'bigtext', button.x - 45, button.y + 11, () => functions.thsndSeparator(price()), {
        align: 'left',
        scale: 0.56,
        tint: GOLD,
      });
      lock.follows(() => {
        const isLocked = price() > 0;
        lock.visible = text.visible = isLocked;
        badge!.opacity = isLocked ? PALE : 100;
        name!.y = button.y - (isLocked ? 8 : 1);
      });
    },
    mayBegin() {
      const team = state.myTeamID;
      if (purse.priceOf(team) > 0) {
        const isBought = purse.buy(team);
        refused = isBought ? -1 : team;
        sound.play(isBought ? 'unlock' : 'refuse');
        if (isBought) celebrate();
        return false;
      }
      store.write('myTeamIDold', String(team));
      return true;
    },
  })(cup);
  const hud = screen.layer('coins', { parallax: 0 });
  hud.picture('coin', 524, 383, 30, 30);
  screen.write(hud, 'bigtext', 542, 384, () => functions.thsndSeparator(cup.hoops.coins), {
    align: 'left',
    scale: 0.76,
    most: 70,
  });
  celebrate = () => {
    const options = { count: 26, speed: 170, speedSpread: 110, size: 20, sizeSpread: 12, acceleration: -120 };
    const sparks = new Burst('spark', 356, 418, { ...options, gravity: 60, life: 1 }, cup.random);
    sparks.tint = GOLD;
    hud.add(sparks);
  };
  const chosen = () => screen.teams.find(({ frame }) => frame === 1)?.buttonId ?? -1;
  const hintLayer = screen.layer('hint', { parallax: 0 });
  const hint = screen.write(hintLayer, 'bigtext', 400, 79, () => hintFor(cup, chosen(), refused), { scale: 0.72 });
  hint.tint = GOLD;
  if (cup.adverts.hasRewarded) offerReward(screen, cup, screen.layer('reward', { parallax: 0 }));
  const chosenTeam = screen.layers.find(({ name }) => name === 'chosen')!;
  screen.does({
    follow() {
      const { y, w, h } = screen.seen;
      if (h > w) {
        // A tall window has room above the teams and below the chosen team.
        Object.assign(hintLayer, { y: -60, zoom: 1.35 });
        Object.assign(hud, { x: -230, y: 190, zoom: 1.5 });
        return;
      }
      Object.assign(hintLayer, { y: 0, zoom: 1 });
      // Coins and name are between the buttons at the lower edge, with the coins above the name.
      const down = y + h - screen.height;
      Object.assign(hud, { x: 0, y: down - 7, zoom: 1 });
      Object.assign(chosenTeam, { x: 0, y: down + 7 });
    },
  });
  return screen;
}

/** The hint for a locked team: its price, and how to buy it. */
function hintFor(cup: HoopsCup, team: number, refused: number): string {
  const price = team < 0 ? 0 : cup.purse.priceOf(team);
  if (price === 0) return ' ';
  if (team === refused) return say(cup, 'NOT ENOUGH * !').replace('*', 'COINS');
  const costs = say(cup, '$$* TO UNLOCK').replace('$$', cup.functions.thsndSeparator(price)).replace('*', ' COINS');
  return cup.hoops.coins < price ? costs : `${costs}: ${say(cup, "TAP 'NEXT' TO UNLOCK")}`;
}

/** The button that gives coins for watching an advert to its end. */
function offerReward(screen: CupScreen, cup: HoopsCup, layer: Layer): void {
  const place = { look: 'more', caption: `+${REWARD}`, edges: ['left', 'top'], from: { x: -160 } } as const;
  const button = screen.button(60, [layer, 84, 42], place, () =>
    cup.adverts.showRewarded(() => {
      cup.purse.earn(REWARD);
      cup.sound.play('coin');
      screen.time.to(button.at, { x: -160 }, 0.4);
    }),
  );
  const coin = layer.picture('coin', 0, 0, 26, 26);
  coin.follows(() => coin.place(button.x - 62, button.y - 3));
}
