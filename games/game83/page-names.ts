import { publishFunctions } from '../../kits/event-sheet/flow/functions.ts';
import { publish } from '../../platform/page-names.ts';
import { type Pace, reset, setPace } from './rules/globals.ts';
import { play, playMusic, type World } from './world.ts';

/** Lets scripts of the page read and change the state of the game, and call its functions by name. */
export function publishGame(world: World): void {
  const { globals, adverts } = world;
  publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
  publish(world, ['ball', 'player', 'cpu', 'btnpause']);
  const begin = (pace: Pace) => () => {
    setPace(globals, pace);
    world.go('Game');
  };
  const heard = (name: Parameters<typeof play>[1]) => () => play(world, name);
  publishFunctions({
    easy: begin('easy'),
    medium: begin('medium'),
    hard: begin('hard'),
    slow: begin('slow'),
    smedium: begin('smedium'),
    fast: begin('fast'),
    reset: () => reset(globals),
    update: () => world.point?.update(),
    goal: () => world.point?.goal(),
    goal2: () => world.point?.goal2(),
    gameover: () => world.point?.gameover(),
    popup: () => world.point?.popup(),
    // Nothing to do: the switches always show the current settings.
    checkSetting: () => undefined,
    sFade: () => world.menu?.sFade(),
    eFade: () => world.menu?.eFade(),
    sStart: heard('start'),
    sCPU: heard('cpuc'),
    sPlayer: heard('playerc'),
    sBounce: heard('bounce'),
    sGoal: heard('goal'),
    sGameover: heard('finish1'),
    sClick: heard('click'),
    playMusic: () => playMusic(world),
    LoadInterstitial: () => adverts.loadInterstitial(),
    ShowInterstitial: () => void adverts.showInterstitial(),
    Exit: () => world.exit(),
  });
}
