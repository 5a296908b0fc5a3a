import type { Manifest, OwnPage } from './manifest.ts';
import { NO_FULLSCREEN, startLoaded, startScript, TOUCH_GUARD } from './page-scripts.ts';
import type { SdkPage } from './sdk-pages.ts';
import { waitingRing } from './waiting-ring.ts';

// Adverts and the host's own code load files from anywhere and use `eval`. The games do neither.
const POLICY =
  "default-src * data: blob: 'unsafe-inline'; script-src * data: blob: 'unsafe-inline' 'unsafe-eval'; " +
  "style-src * data: blob: 'unsafe-inline'; img-src * data: blob:; connect-src * data: blob: ws: wss:";

const BASE_STYLE = `html, body { margin: 0; padding: 0; width: 100%; height: 100%; overflow: hidden; }
body { -webkit-user-select: none; user-select: none; -webkit-touch-callout: none; -webkit-tap-highlight-color: transparent; }
canvas { touch-action: none; }`;

const WRAPPER = '#canvas-wrapper { position: absolute; width: 100%; height: 100%; overflow: hidden; }';
const CONTAINER = '#content { width: 100%; height: 100%; }';
const GAME_SANS = `@font-face { font-family: "GameSans-Regular"; src: url("fonts/GameSans.woff") format("woff"), url("fonts/GameSans.ttf") format("truetype"); }`;

const SURFACES: Record<SdkPage['surface'], { style: string; body: string }> = {
  canvas: { style: WRAPPER, body: '<div id="canvas-wrapper"><canvas id="canvas"></canvas></div>' },
  container: { style: CONTAINER, body: '<div id="content"></div>' },
  'wrapped container': {
    style: `${WRAPPER}\n${CONTAINER}`,
    body: '<div id="canvas-wrapper"><div id="content"></div></div>',
  },
  mygame: { style: '#mygame { margin: 0 auto; }', body: '<div id="mygame"></div>' },
  none: {
    style: 'body { touch-action: none; }\n#canvas { position: absolute; width: 100%; height: 100%; }',
    body: '',
  },
};

const escapeHtml = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');
const script = (code: string) => `<script>\n${code}\n</script>`;

const POLICY_TAG = `<meta http-equiv="Content-Security-Policy" content="${escapeHtml(POLICY)}">`;

function document(title: string, viewport: string, head: string[], body: string): string {
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>${escapeHtml(title)}</title>
<meta name="viewport" content="${escapeHtml(viewport)}">
${head.filter(Boolean).join('\n')}
</head>
<body>
${body}
</body>
</html>
`;
}

function sdkPage(page: SdkPage): string {
  const { style, body } = SURFACES[page.surface];
  const styles = [
    BASE_STYLE,
    style,
    page.around ? `body { background: ${page.around}; }` : '',
    page.waiting ? waitingRing('#content:empty') : '',
    page.gameSans ? GAME_SANS : '',
  ];
  return document(
    page.title,
    page.viewport,
    [
      page.leavesPolicy ? '' : POLICY_TAG,
      `<style>\n${styles.filter(Boolean).join('\n')}\n</style>`,
      page.guardTouch ? script(TOUCH_GUARD) : '',
      page.startInBody ? '' : script(startScript(page)),
      'hooks' in page.start ? script(NO_FULLSCREEN) : '',
    ],
    page.startInBody ? `${body}\n${script(startScript(page))}` : body,
  );
}

function ownPage(page: OwnPage): string {
  return document(
    page.title,
    page.viewport,
    [
      POLICY_TAG,
      page.head ?? '',
      `<style>\n${BASE_STYLE}\n${page.style ?? ''}\n</style>`,
      '<script src="js/all.js"></script>',
      script(startLoaded(page.ready)),
    ],
    page.body,
  );
}

/** The start page of a game, as HTML. */
export const pageOf = ({ page }: Pick<Manifest, 'page'>): string =>
  page.kind === 'sdk' ? sdkPage(page) : ownPage(page);
