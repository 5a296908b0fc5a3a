import type { PictureName } from '../assets.ts';
import type { Motorbike } from '../world.ts';
import { addChoice, choices, clearControl, isTouched } from './controls.ts';
import { openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

/** Draws the ways to steer. The selected one is lit and taller. */
function drawChoice({ game, width, height, posY }: ScreenPanel): void {
  const { pictures, steering } = game;
  for (const [method, dx] of choices(game)) {
    const isOn = method === steering.controlMethod;
    const name = `controlBut${isOn ? 'On' : 'Off'}${method}` as PictureName;
    const frame = pictures.frame(name);
    pictures.at(name, width / 2 + posY + dx - frame.width / 2, height / 2 + 50 - frame.height);
  }
}

/** Draws the arrow keys. They are pressed in turn. */
function drawKeys({ game, width, height, posY, incTut }: ScreenPanel): void {
  const isSecond = Math.floor(incTut) % 2 === 1;
  const x = width / 2 + posY + (isSecond ? 2.75 : -2.75);
  game.pictures.centred(isSecond ? 'tutDesktop1' : 'tutDesktop0', x, height / 2 + 15);
}

/** Shows a new player how to steer, before the first race. */
export function initTut(game: Motorbike): void {
  const { studio, pictures } = game;
  game.firstRun = false;
  openMenu(game, {
    state: 'tut',
    report: 'SCREEN_LEVELINTRO',
    needs: ['hudElements'],
    background: 'titleBg',
    buttons: [['playFromTut', pictures.button('playBut', [1, 1], [-77, -57], { scale: 0.75, noMove: false })]],
    art: (panel) => {
      panel.dim(0.5);
      panel.incTut += studio.delta;
      if (isTouched(game)) drawChoice(panel);
      else drawKeys(panel);
      panel.flares(panel.width - 77 + panel.posY, panel.height - 57, [0.5, 0.5], [0.6, 0.5]);
    },
  });
  addChoice(game);
}

export function initPause(game: Motorbike): void {
  const { studio, pictures, steering, race } = game;
  const hasFingers = isTouched(game);
  clearControl(game);
  // After a pause, the bike begins without steering, because the player may have selected another way to steer.
  steering.rest();
  race?.road.curveTween?.pause();
  const corner = (name: 'playBut' | 'retryBut', x: number) => pictures.button(name, [1, 1], [x, -57], { scale: 0.75 });
  openMenu(game, {
    state: 'pause',
    report: 'SCREEN_PAUSE',
    background: 'titleBg',
    buttons: [
      ['resumeGameFromPause', hasFingers ? corner('playBut', -77) : pictures.button('playBut', [0.5, 0.5], [80, 0])],
      [
        'restartGameFromPause',
        hasFingers ? corner('retryBut', -195) : pictures.button('retryBut', [0.5, 0.5], [-80, 0]),
      ],
      ['quitGameFromPause', pictures.button('quitBut', [0, 1], [50, -30])],
    ],
    hasMuteButton: false,
    moves: false,
    art: (panel) => {
      // Flashes and the lanes' changes of speed continue during the pause.
      race?.tweens.advance(studio.delta);
      panel.veil();
      pictures.centred('pausedPlate', panel.width / 2, panel.height / 2 - 135);
      if (hasFingers) drawChoice(panel);
    },
  });
  addChoice(game);
}
