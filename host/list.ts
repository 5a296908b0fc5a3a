import type { Manifest } from '../shell/manifest.ts';

const STYLE = `
@font-face { font-family: "Baloo 2"; src: url("/font.woff2"); }
* { box-sizing: border-box; -webkit-tap-highlight-color: transparent; }
body { margin: 0; min-height: 100vh; padding: 20px 16px 32px; color: #fff; font: 700 16px/1.2 "Baloo 2", system-ui, sans-serif;
  background: radial-gradient(120% 90% at 20% 0, #3f5fd8 0, #26307f 55%, #12174a 100%) fixed; }
main { display: grid; gap: 16px; max-width: 1080px; margin: 0 auto; grid-template-columns: repeat(auto-fit, minmax(clamp(132px, 25vmin, 190px), 1fr)); }
h2 { max-width: 1080px; margin: 32px auto 16px; font-size: 20px; }
a { display: block; color: inherit; text-decoration: none; text-align: center; border-radius: 22px; padding: 8px 8px 10px;
  background: linear-gradient(#7c83f0, #5358cf 55%, #3c3da6); border: 3px solid #1a1d42; box-shadow: 0 6px 0 #262473, 0 14px 20px #0b0e3366; }
a:active { transform: translateY(4px); box-shadow: 0 2px 0 #262473, 0 6px 10px #0b0e3366; }
a:focus-visible { outline: 4px solid #ffd426; outline-offset: 3px; }
img { display: block; width: 100%; aspect-ratio: 1; object-fit: cover; border-radius: 13px; background: #262a62; margin-bottom: 8px; }
`;

/** A game in the making may have no picture yet: its place stays plain. */
const NO_PICTURE = `this.onerror = null; this.src = 'data:image/svg+xml,<svg xmlns=%22http://www.w3.org/2000/svg%22/>'`;

const tiles = (games: readonly Manifest[]) =>
  games
    .map(
      ({ folder, name }) =>
        `<a href="${folder}/"><img src="${folder}/icon.png" alt="" onerror="${NO_PICTURE}">${name}</a>`,
    )
    .join('\n');

/** The page that lists the games, those in the making apart. */
export function listPage(games: readonly Manifest[]): string {
  const inMaking = games.filter(({ unfinished }) => unfinished);
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>Small games</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${STYLE}</style>
</head>
<body>
<main>
${tiles(games.filter(({ unfinished }) => !unfinished))}
</main>
${inMaking.length ? `<h2>In the making</h2>\n<main>\n${tiles(inMaking)}\n</main>` : ''}
</body>
</html>
`;
}
