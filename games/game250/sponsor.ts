import { loadImage } from '../../platform/images.ts';
import { Sdk } from '../../shell/sdk.ts';
import { addButton } from './buttons.ts';
import { state } from './rules/state.ts';
import { loadedPictures } from './view/pictures.ts';

// Everything that the game reports to the distribution SDK, and the distributor's logo. The game never waits for an
// answer. If a part of the SDK is missing, the game works without it.

interface SponsorPage {
  qorvela?: unknown;
  qorvela_analytics?: unknown;
  QORVELA?: unknown;
  QORVELA_ANALYTICS?: unknown;
  QORVELA_BILD?: unknown;
}
const page = window as SponsorPage;

/** The host may provide its objects for this game alone. Otherwise the game uses those for all games. */
export const sdk = new Sdk({
  get qorvela() {
    return page.QORVELA ?? page.qorvela;
  },
  get qorvela_analytics() {
    return page.QORVELA_ANALYTICS ?? page.qorvela_analytics;
  },
});

const isThere = (): boolean => Boolean(page.QORVELA ?? page.qorvela);

export const sponsor_trackeScreen = (name: 'SCREEN_LEVEL' | 'SCREEN_GAMERESULT') => void sdk.trackScreen(name);
export const sponsor_trackeSpielstart = () => sdk.trackEvent('EVENT_LEVELSTART', { levelName: '' });
export const sponsor_trackeGameOver = () => sdk.trackEvent('EVENT_LEVELFAIL', { levelName: '', reason: 'dead' });
export const sponsor_liveScore = (liveScore: number) => void sdk.trackEvent('EVENT_LIVESCORE', { liveScore });
export const sponsor_highscoreEintragen = (totalScore: number) => sdk.trackEvent('EVENT_TOTALSCORE', { totalScore });
export const sponsor_levelUp = (level: number) =>
  void sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_LEVELUP', levelName: String(level) });
export const sponsor_trackeSchuesse = (shots: number) =>
  void sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_SHOT', shots });
export const sponsor_trackeToreGeschossen = (goals: number) =>
  void sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_GOAL', goals });

const isPicture = (value: unknown): value is HTMLImageElement => value instanceof HTMLImageElement;

/** The logo that the host provides, or its address. */
export function sponsor_waehlelogo(): HTMLImageElement | string | null {
  const own = page.QORVELA_BILD;
  if (isPicture(own) || (typeof own === 'string' && own)) return own;
  return sdk.moreGamesImage() || null;
}

/** Loads the logo, and calls `late` when it has loaded. */
export async function loadLogo(late: () => void): Promise<void> {
  const logo = sponsor_waehlelogo();
  const take = (image: HTMLImageElement | null) => {
    loadedPictures.sponsorPNG = image;
    if (image) late();
  };
  take(typeof logo === 'string' ? await loadImage(logo, take) : logo);
}

const SCALE = 0.2;
type Corner = readonly [x: number, y: number];
const size = (): Pick<HTMLImageElement, 'width' | 'height'> => loadedPictures.sponsorPNG ?? { width: 0, height: 0 };
/** Keeps the logo at the lower edge. */
const qorvelaLogoStart_VersatzY = (): number => state.MINDEST_HEIGHT - 8 - SCALE * size().height - state.MINDEST_WIDTH;
const startPlace = (): Corner => [
  (state.MINDEST_WIDTH - SCALE * size().width) / 2,
  state.MINDEST_WIDTH + qorvelaLogoStart_VersatzY(),
];
const RESULT_PLACE: Corner = [10, 405];

function drawLogo(context: CanvasRenderingContext2D, [x, y]: Corner): void {
  const { sponsorPNG } = loadedPictures;
  if (!isThere() || !sponsorPNG) return;
  const k = state.resolutionC;
  const [w, h] = [sponsorPNG.width * SCALE * k, sponsorPNG.height * SCALE * k];
  context.drawImage(sponsorPNG, Math.trunc(x * k), Math.trunc(y * k), w, h);
}

function logoButton([x, y]: Corner): void {
  const { width: w, height: h } = size();
  if (isThere() && w) addButton({ w, h }, [x, y, SCALE], sponsor_buttonKlick);
}

export const sponsor_buttonKlick = (): void => sdk.moreGames();
export const sponsor_zeigeLogoStart = (context: CanvasRenderingContext2D): void => drawLogo(context, startPlace());
export const sponsor_buttonStart = (): void => logoButton(startPlace());
export const sponsor_zeigeLogoAbrechnung = (context: CanvasRenderingContext2D): void => drawLogo(context, RESULT_PLACE);
export const sponsor_buttonAbrechnung = (): void => logoButton(RESULT_PLACE);
