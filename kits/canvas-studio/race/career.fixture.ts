import { driveRace } from './driver.fixture.ts';
import { currentVehicle, type Owner } from './garage.ts';
import { getRating, type Machine } from './machine.ts';
import type { Race, RaceRules } from './race.ts';
import { UPGRADE_TABS, type UpgradeTab } from './upgrades.ts';

/** What a shop sells, as the game's rules have it; each tells whether it was bought. */
interface Shop<Player extends Owner> {
  models: number;
  buy(player: Player, model: number): boolean;
  sell(player: Player): boolean;
  upgrade(player: Player, tab: UpgradeTab): boolean;
}

const copy = <Player extends Owner>(player: Player): Player => ({
  ...player,
  oUserCareerData: { ...player.oUserCareerData },
  aUserGarageData: player.aUserGarageData.map((one) => structuredClone(one)),
});

/** Buys the part that brings most for its price, again and again. */
function upgradeAll<Player extends Owner>(player: Player, shop: Shop<Player>): Player {
  const now = getRating(currentVehicle(player));
  const tries = UPGRADE_TABS.map((tab) => {
    const other = copy(player);
    if (!shop.upgrade(other, tab)) return { other, worth: 0 };
    const cost = player.oUserCareerData.cash - other.oUserCareerData.cash;
    return { other, worth: (getRating(currentVehicle(other)) - now) / cost };
  });
  const best = tries.reduce((a, b) => (b.worth > a.worth ? b : a));
  return best.worth > 0 ? upgradeAll(best.other, shop) : player;
}

/** Spends a player's money as somebody would who thinks: on the parts of his vehicle, or on a better one for it. */
function spend<Player extends Owner>(player: Player, shop: Shop<Player>): Player {
  let best = upgradeAll(copy(player), shop);
  for (let model = currentVehicle(player).body + 1; model < shop.models; model++) {
    const other = copy(player);
    if (!shop.buy(other, model)) continue;
    other.oUserCareerData.curCarId = 0;
    shop.sell(other);
    const upgraded = upgradeAll(other, shop);
    if (getRating(currentVehicle(upgraded)) > getRating(currentVehicle(best)) + 5) best = upgraded;
  }
  return best;
}

interface Coming {
  enemy: Machine;
  raceLength: number;
  settle(race: Race): void;
}

interface Plan<Player extends Owner> {
  player: Player;
  shop: Shop<Player>;
  rules: RaceRules;
  /** Seconds by which this person misses a mark at most. */
  off: number;
  seed: number;
  races: number;
  /** The next race after this many defeats in a row. */
  next(defeats: number): Coming;
}

/** Lets somebody drive a career; how many races he lost in a row at worst. */
export function mostDefeats<Player extends Owner>(plan: Plan<Player>): number {
  const { player, shop, rules, off, seed, races, next } = plan;
  let defeats = 0;
  let most = 0;
  for (let i = 0; i < races; i++) {
    if (defeats > 0 || i < 3) Object.assign(player, spend(player, shop));
    const { enemy, raceLength, settle } = next(defeats);
    const user = { ...currentVehicle(player) };
    const race = driveRace({ rules, user, enemy, raceLength, seed: `${seed} ${i}`, off });
    settle(race);
    defeats = race.user.finishTime > race.enemy.finishTime ? defeats + 1 : 0;
    most = Math.max(most, defeats);
  }
  return most;
}
