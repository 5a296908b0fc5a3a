import type { OwnPage } from '../../../shell/manifest.ts';

export interface StudioPageOptions {
  title: string;
  /** The logical canvas. */
  canvas: { width: number; height: number };
  /** How the device has to be held; without it the page never asks to turn it. */
  hold?: 'portrait' | 'landscape';
  /** Family of the game's texts, in `fonts/` beside the page. */
  font?: string;
  /** Handed to the game's main object. */
  tuning: object;
  /** What the page shows while the host has stopped the game; nothing unless given. */
  stoppedColour?: string;
}

/** The start page of the studio's games: it holds the canvas and the tuning record, and starts the game itself. */
export function studioPage({ title, canvas, hold, font, tuning, stoppedColour }: StudioPageOptions): OwnPage {
  const face = font
    ? `@font-face { font-family: "${font}"; src: url("fonts/${font}.woff2") format("woff2"); font-display: block; }`
    : '';
  const rotate = hold ? `<div id="rotate" data-hold="${hold}">Please rotate your device</div>` : '';
  return {
    kind: 'own',
    title,
    viewport: 'width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1, user-scalable=no',
    style: `${face}
body { background: #0c1034; }
#canvas { position: absolute; left: 0; top: 0; }
#block_game { position: fixed; inset: 0; display: none; background: ${stoppedColour ?? 'transparent'}; }
#rotate { position: fixed; inset: 0; display: none; align-items: center; justify-content: center; padding: 10vmin;
  background: #1a1d42; color: #fff; font: 700 7vmin ${font ? `"${font}", ` : ''}sans-serif; text-align: center; }`,
    body: `<canvas id="canvas" width="${canvas.width}" height="${canvas.height}"></canvas>
${rotate}
<div id="block_game"></div>`,
    ready: `document.addEventListener("dragstart", function (event) { event.preventDefault(); });
document.addEventListener("drop", function (event) { event.preventDefault(); });
new CMain(${JSON.stringify(tuning, null, 2)});`,
  };
}
