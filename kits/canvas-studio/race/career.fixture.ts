import { driveRace } from './driver.fixture.ts';
import { currentVehicle, type Owner } from './garage.ts';
import { getRating, type Machine } from './machine.ts';
import type { Race, RaceRules } from './race.ts';
import { UPGRADE_TABS, type UpgradeTab } from './upgrades.ts';

/** The shop of a game, with the game's own rules. Each function returns false if the player can't buy or sell this. */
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

/** Buys upgrades one by one, always the one that improves the vehicle most for its price. */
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

/** Spends money like a sensible player: on upgrades, or on a better vehicle and upgrades for that. */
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
  /** The simulated player changes gear at most this many seconds too early or too late. */
  off: number;
  seed: number;
  races: number;
  /** Returns the next race. It may depend on the number of defeats in a row. */
  next(defeats: number): Coming;
}

/** Simulates a player's career. Returns the highest number of defeats in a row. */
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
