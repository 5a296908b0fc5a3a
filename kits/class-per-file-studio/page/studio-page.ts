import { WHOLE_WINDOW } from '../../../platform/whole-window.ts';
import type { OwnPage } from '../../../shell/manifest.ts';

interface StudioPageOptions {
  title: string;
  /** Size of the canvas, in the game's own units. */
  canvas: { width: number; height: number };
  /** How the player has to hold the device. Without it, the page never asks to turn the device. */
  hold?: 'portrait' | 'landscape';
  /** Font families with files in `fonts/` beside the page. The page itself uses the first one. */
  fonts?: readonly string[];
  /** Passed to the game's main object. */
  tuning: object;
  /** Colour that covers the page while the host has paused the game. Default: transparent. */
  stoppedColour?: string;
}

/** The start page of the studio's games. It contains the canvas and the tuning record, and starts the game. */
export function studioPage({ title, canvas, hold, fonts = [], tuning, stoppedColour }: StudioPageOptions): OwnPage {
  const faces = fonts.map(
    (font) =>
      `@font-face { font-family: "${font}"; src: url("fonts/${font}.woff2") format("woff2"); font-display: block; }`,
  );
  const rotate = hold ? `<div id="rotate" data-orientation="${hold}">Please rotate your device</div>` : '';
  // The phone in the message turns from the wrong position to the right one.
  const held = hold === 'portrait' ? 90 : 0;
  return {
    kind: 'own',
    title,
    viewport: 'width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1, user-scalable=no',
    style: `${faces.join('\n')}
body { background: #0c1034; }
#canvas { position: absolute; left: 0; top: 0; }
#block_game { ${WHOLE_WINDOW} display: none; background: ${stoppedColour ?? 'transparent'}; }
#rotate { ${WHOLE_WINDOW} display: none; flex-direction: column; align-items: center; justify-content: center;
  background: #1a1d42; color: #fff; font: 7vmin ${fonts[0] ? `"${fonts[0]}", ` : ''}sans-serif; text-align: center; }
#rotate::before { content: ""; box-sizing: border-box; width: 20vmin; height: 34vmin; margin-bottom: 9vmin; border: solid #ffb422;
  border-width: 4vmin 1.6vmin; border-radius: 4vmin; animation: turn 2.4s ease-in-out infinite; }
@keyframes turn { 0%, 20% { transform: rotate(${held}deg); } 60%, 100% { transform: rotate(${held - 90}deg); } }`,
    body: `<canvas id="canvas" width="${canvas.width}" height="${canvas.height}"></canvas>
${rotate}
<div id="block_game"></div>`,
    ready: `document.addEventListener("dragstart", function (event) { event.preventDefault(); });
document.addEventListener("drop", function (event) { event.preventDefault(); });
new CMain(${JSON.stringify(tuning, null, 2)});`,
  };
}
