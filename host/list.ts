/*
 * Builds the host's start page as one HTML string. Each manifest becomes a tile and each tile a
 * link with a picture; finished games fill the first grid, while unfinished ones and the gallery
 * go under a second heading. All addresses are relative, which works because the server sends this
 * page at the root path.
 */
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

/** Leaves the picture empty for a new game that has no icon yet. */
const NO_PICTURE = `this.onerror = null; this.src = 'data:image/svg+xml,<svg xmlns=%22http://www.w3.org/2000/svg%22/>'`;

interface Tile {
  address: string;
  picture: string;
  name: string;
}

/** Shows all that levels of the first-studio kit can do. It belongs to game110, whose bowling hall it uses. */
const GALLERY: Tile = {
  address: 'game110/?pack=gallery',
  picture: 'game110/gallery/icon.png',
  name: 'Gallery: levels of the first-studio kit',
};

/**
 * The slash at the end matters: the server answers a folder address without it with a redirect to
 * the one that has it.
 */
const tileOf = ({ folder, name }: Manifest): Tile => ({ address: `${folder}/`, picture: `${folder}/icon.png`, name });

/**
 * `NO_PICTURE` lands inside a double-quoted attribute here, so it may hold single quotes only, and
 * its SVG writes double quotes as %22. It clears `onerror` first, so a replacement that fails
 * can't start the handler again.
 */
const html = (tiles: readonly Tile[]) =>
  tiles
    .map(
      ({ address, picture, name }) =>
        `<a href="${address}"><img src="${picture}" alt="" onerror="${NO_PICTURE}">${name}</a>`,
    )
    .join('\n');

/** The page with the list of games, and the examples below them. */
export function listPage(games: readonly Manifest[]): string {
  const examples = games.filter(({ unfinished }) => unfinished).map(tileOf);
  // The gallery's page and icon lie in the folder of game110, so its tile appears only when that
  // game is listed. It comes last, and is enough to show the Examples heading when no game is
  // unfinished.
  if (games.some(({ folder }) => folder === 'game110')) examples.push(GALLERY);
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
${html(games.filter(({ unfinished }) => !unfinished).map(tileOf))}
</main>
${examples.length ? `<h2>Examples</h2>\n<main>\n${html(examples)}\n</main>` : ''}
</body>
</html>
`;
}
