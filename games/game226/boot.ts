import type { BilliardsPage } from './main.ts';

// The page loads this script after the bundle. It creates the game and starts its first state.

const page = window as unknown as BilliardsPage;
const game = new page.Game('mygame');
Object.assign(page, { game, Sound: game.sound });
game.state.add('load', page.loadState);
game.state.add('mainMenu', page.menuState);
game.state.add('play', page.playState);
game.state.add('boot', page.bootState);
game.state.start('boot');
