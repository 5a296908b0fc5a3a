import { testFirstRace } from '../../kits/canvas-studio/race/first-race.fixture.ts';
import way from './way.ts';

testFirstRace('game223', way, ['gotoMapFromComplete', 'gotoUpgradeFromRaceSelect', 'upgradeBuy']);
