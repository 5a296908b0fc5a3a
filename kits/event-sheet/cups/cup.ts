import type { Services } from '../services.ts';
import type { FontTable } from '../view/pictures.ts';
import type { Reading } from './data-files.ts';
import type { CupScreen } from './parts/cup-screen.ts';
import type { HostFrame } from './parts/host-frame.ts';
import type { HowToPlay } from './parts/how-to-play.ts';
import { isAfterFinal } from './rules/bracket.ts';
import type { Rules } from './rules/library.ts';
import { afterMatch } from './rules/next-screen.ts';

export type Fonts = Record<'bigtext' | 'titletext' | 'headline', FontTable>;

/** What a game decides for itself on the screens that all cups have. */
export interface CupChoices {
  /** The screen before a match, and the match. */
  intro: string;
  match: string;
  /** Which team file belongs to which league, by `leagueNum`; and the names that its papers use. */
  teams: readonly string[];
  people: readonly string[];
  /** Puts the buttons into a screen's corner that all of them have: a switch for the sound, or a panel of settings. */
  corner(screen: CupScreen): void;
  /** Fills the panel that explains the match. */
  howToPlay: HowToPlay;
  /** Sets what a match begins with, beyond what every match does. */
  prepareMatch?(): void;
  /** Whether one plays the goalkeeper, who wears clothes of his own. */
  isKeeper?: boolean;
  /** Off for a game without newspapers: it has no headlines to load. */
  hasPapers?: boolean;
  /** Pictures that stand on buttons in place of these captions. */
  signs?: Readonly<Record<string, readonly [picture: string, width: number, height: number]>>;
  /** Lines of the credits. */
  credits: readonly string[];
  /** Whether the distribution SDK is there: it hears of the group table, and has a list of other games. */
  hasSdk?: boolean;
  /** Writes down how a cup has ended. */
  endCup(won: boolean): void;
  /** The most points that a cup has ever brought. */
  best(): number;
}

/** What the screens of a cup share. */
export interface Cup
  extends Rules,
    Pick<Services, 'sound' | 'store' | 'adverts' | 'qorvela' | 'loaded' | 'exit' | 'random'> {
  choices: CupChoices;
  fonts: Fonts;
  /** Whether the last cup has come to its end, and was written down. */
  isOver: boolean;
  /** The screen that shows. */
  shown: CupScreen | undefined;
  /** A page of the host on the screen that shows. */
  hostFrame: HostFrame;
  /** The files of the first league, while they are read before its screen shows. */
  early?: Reading;
  /** A data file's text; null when there is none. */
  file(name: string): Promise<string | null>;
  /** Ends this screen and begins the one of that name. */
  go(name: string): void;
}

/** A text of the game in the player's language, where its table of texts has it; marks at its end stay. */
export function say({ state }: Pick<Cup, 'state'>, text: string): string {
  const { gameTextArray: texts, languageID } = state;
  const [, stem = '', end = ''] = /^(.*?)([:. ]*)$/s.exec(text) ?? [];
  for (const [known, rest] of [
    [text, ''],
    [stem, end],
  ] as const) {
    const row = known === '' ? -1 : texts.rowOf(known);
    if (row >= 0) return String(texts.at(row, languageID) || known) + rest;
  }
  return text;
}

/** A team's name as lists show it, in capitals. */
export const teamName = ({ state }: Pick<Cup, 'state'>, team: number, most = state.teamNameLength): string =>
  String(state.teamsArray.at(team)).slice(0, most).toUpperCase();

/** Mutes all sound, or not, as the player's switch says. */
export function soundCheck({ state, sound }: Pick<Cup, 'state' | 'sound'>): void {
  sound.silent = Number(state.soundStatus) === 0;
}

const MUSIC = 'main';
/** The music around the matches goes on from screen to screen. */
export function playMusic({ sound }: Pick<Cup, 'sound'>): void {
  if (sound.isPlaying(MUSIC)) return;
  // What still sounds of a match that was left.
  for (const tag of ['crowd', 'match_music']) sound.stop(tag);
  sound.play('music', { loop: true, tag: MUSIC });
}

const SOUND = 'soundStatus';
export function turnSound(cup: Cup): void {
  cup.state.soundStatus = Number(cup.state.soundStatus) === 0 ? 1 : 0;
  cup.store.write(SOUND, String(cup.state.soundStatus));
  soundCheck(cup);
}
export function readSound({ state, store }: Pick<Cup, 'state' | 'store'>): void {
  const stored = store.read(SOUND);
  if (stored === '0' || stored === '1') state.soundStatus = Number(stored);
}

export const showInterstitial = ({ adverts }: Pick<Cup, 'adverts'>, closed?: () => void): boolean =>
  adverts.showInterstitial(closed);

/** Sets what every match begins with, for `opponentID` and `wePlayHome`. */
export function prepareMatch({ state, choices, adverts }: Cup): void {
  // For its end.
  adverts.prepareInterstitial();
  state.areWeHostsLocal = state.wePlayHome === 'yes' ? 1 : 0;
  state.myOpponentId = state.opponentID;
  Object.assign(state, { tempResultPlayer: 0, tempResultCPU: 0, savesMade: 0 });
  choices.prepareMatch?.();
}

/** Writes down how the cup has ended, once. */
export function endCup(cup: Pick<Cup, 'choices' | 'isOver'>, won: boolean): void {
  if (!cup.isOver) cup.choices.endCup(won);
  cup.isOver = true;
}

/**
 * Counts a finished match, and names the screen that follows. A cup that it ends is written down at once: an advert may
 * lie before the trophy, and the player may close the game under it.
 */
export function endMatch(cup: Pick<Cup, 'state' | 'choices' | 'isOver'>) {
  const { state } = cup;
  state.COMPETITION_ROUND++;
  const next = afterMatch(state);
  const hasWon = isAfterFinal(state) && state.tempResultPlayer > state.tempResultCPU;
  if (hasWon || next === 'gameOver') endCup(cup, hasWon);
  return next;
}
