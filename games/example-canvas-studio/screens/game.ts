import { Pictures } from '../../../kits/canvas-studio/pictures.ts';
import { numberRecord, SaveDataHandler } from '../../../kits/canvas-studio/save-data.ts';
import type { Studio } from '../../../kits/canvas-studio/studio.ts';
import { TextDisplay } from '../../../kits/canvas-studio/text-display.ts';
import { elastic } from '../../../platform/ease.ts';
import { sheets } from '../assets.ts';

/** A ball to hit, the number of hits, and a button that resets it. */
export function initGame(studio: Studio): void {
  const { audio, ctx, tweens } = studio;
  const pictures = new Pictures(studio, sheets);
  const texts = new TextDisplay(studio);
  const ball = pictures.button('ball', [0.5, 0.5], [0, 0]);
  const record = new SaveDataHandler('exampleHits', studio.store, numberRecord([{ first: 0, within: [0, 1e6] }]));
  const count = (hits: number) => {
    record.aLevelStore = [hits];
    record.saveData();
  };

  studio.butEventHandler = (id) => {
    audio.playSound(id === 'ball' ? 'hit' : 'click');
    if (id === 'mute') studio.toggleMute();
    if (id === 'again') count(0);
    if (id !== 'ball') return;
    count(record.aLevelStore[0]! + 1);
    ball.scale = 0.7;
    tweens.to(ball, { scale: 1 }, 0.6, { ease: elastic.out });
  };
  studio.openScreen({
    state: 'game',
    report: 'SCREEN_LEVEL',
    buttons: [
      ['again', pictures.button('againBut', [0.5, 1], [0, -70])],
      ['ball', ball],
    ],
    under: () => {
      ctx.fillStyle = '#2b5cc4';
      ctx.fillRect(0, 0, ctx.canvas.width, ctx.canvas.height);
    },
    art: (panel) => {
      const middle = panel.width / 2;
      panel.write(String(record.aLevelStore[0]), middle, 90, 'center', 'bold 80px arial');
      const maxWidth = panel.width - 60;
      texts.renderText({ text: 'hint', x: middle, y: 122, alignX: 'centre', alignY: 'centre', maxWidth, anim: true });
    },
  });
}
