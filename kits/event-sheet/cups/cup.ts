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

/** Options that each game sets for the screens that all cups have. */
export interface CupChoices {
  /** Names of the screen before a match, and of the match's own screen. */
  intro: string;
  match: string;
  /** Names of data files by `leagueNum`: teams, and people for the newspapers. */
  teams: readonly string[];
  people: readonly string[];
  /** Adds the buttons in the corner of most screens: a switch for the sound, or a panel of settings. */
  corner(screen: CupScreen): void;
  /** Fills the panel that explains the match. */
  howToPlay: HowToPlay;
  /** Called before each match. It resets the game's own state. */
  prepareMatch?(): void;
  /** Whether the player is a goalkeeper, whose clothes don't have the team's colours. */
  isKeeper?: boolean;
  /** False for a game without newspapers. It has no headlines to load. */
  hasPapers?: boolean;
  /** Pictures that buttons show in place of these captions. */
  signs?: Readonly<Record<string, readonly [picture: string, width: number, height: number]>>;
  /** Lines of the credits. */
  credits: readonly string[];
  /** Whether the game uses the distribution SDK, which counts views of the group table and offers other games. */
  hasSdk?: boolean;
  /** Stores the result of a cup. */
  endCup(won: boolean): void;
  /** The most points that the player has ever reached in a cup. */
  best(): number;
}

/** State and services that all screens of a cup share. */
export interface Cup
  extends Rules,
    Pick<Services, 'sound' | 'store' | 'adverts' | 'qorvela' | 'loaded' | 'exit' | 'random'> {
  choices: CupChoices;
  fonts: Fonts;
  /** Whether the last cup has ended, and its result is stored. */
  isOver: boolean;
  /** The current screen. */
  shown: CupScreen | undefined;
  /** A frame on the current screen in which the host can show a page. */
  hostFrame: HostFrame;
  /** Progress of the first league's files, if they were requested before the first screen. */
  early?: Reading;
  /** The text of a data file, or null if there is none. */
  file(name: string): Promise<string | null>;
  /** Ends this screen and opens the one with this name. */
  go(name: string): void;
}

/** Translates a text into the player's language, if `gameTextArray` has it. Colons, dots and spaces at its end stay. */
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

/** A team's name for lists: in capitals, and cut off after `most` letters. */
export const teamName = ({ state }: Pick<Cup, 'state'>, team: number, most = state.teamNameLength): string =>
  String(state.teamsArray.at(team)).slice(0, most).toUpperCase();

/** Mutes or unmutes all sound, as the player's switch says. */
export function soundCheck({ state, sound }: Pick<Cup, 'state' | 'sound'>): void {
  sound.silent = Number(state.soundStatus) === 0;
}

const MUSIC = 'main';
/** Starts the music of the menus, unless it is already playing. */
export function playMusic({ sound }: Pick<Cup, 'sound'>): void {
  if (sound.isPlaying(MUSIC)) return;
  // Stop the sounds of a match that the player has left.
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

/** Prepares a match against `opponentID`; `wePlayHome` sets the home side. */
export function prepareMatch({ state, choices, adverts }: Cup): void {
  // The advert is shown when the match has ended.
  adverts.prepareInterstitial();
  state.areWeHostsLocal = state.wePlayHome === 'yes' ? 1 : 0;
  state.myOpponentId = state.opponentID;
  Object.assign(state, { tempResultPlayer: 0, tempResultCPU: 0, savesMade: 0 });
  choices.prepareMatch?.();
}

/** Stores the result of the cup, only once. */
export function endCup(cup: Pick<Cup, 'choices' | 'isOver'>, won: boolean): void {
  if (!cup.isOver) cup.choices.endCup(won);
  cup.isOver = true;
}

/**
 * Counts a finished match, and returns the name of the next screen. If the match ends the cup, the result is stored at
 * once, because the player may close the game during an advert before the trophy appears.
 */
export function endMatch(cup: Pick<Cup, 'state' | 'choices' | 'isOver'>) {
  const { state } = cup;
  state.COMPETITION_ROUND++;
  const next = afterMatch(state);
  const hasWon = isAfterFinal(state) && state.tempResultPlayer > state.tempResultCPU;
  if (hasWon || next === 'gameOver') endCup(cup, hasWon);
  return next;
}
