import { cupFrames } from '../../../art/cups/interface.ts';
import { atlas, type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { hand } from '../../../art/ui/hand.ts';
import { type ButtonLook, buttonPicture, drawing, ICONS, TONES } from '../../../art/ui/index.ts';
import { cuePicture } from '../../../art/world/props/billiards/cue.ts';
import { ballPicture, STANDING, standingBall } from './parts/balls.ts';
import { captions, SCORE_TITLE } from './parts/captions.ts';
import {
  blackSlot,
  clockPlate,
  FOULS,
  forceBar,
  forceFrame,
  foulMarks,
  GROUP,
  groupSign,
  longTray,
  PANEL,
  playerPanel,
  playerSign,
  SIGN,
} from './parts/hud.ts';
import { ballShadow, ghostBall, lineTile, placingMark, pocketMark } from './parts/marks.ts';
import { logo, MODE, modeButton, notes, wholeScreen } from './parts/menu.ts';
import { pauseWindow, SIGNS, volumeFrame, volumeKnob, volumeLine, volumeSign, WINDOW } from './parts/pause.ts';
import { BALL } from './parts/plan.ts';
import { POINTER, pointer } from './parts/pointer.ts';
import { bubble, globe, people } from './parts/share.ts';

type Frame = { w: number; h: number; draw: Draw };
const frame = (w: number, h: number, draw: Draw): Frame => ({ w, h, draw });
const ball = (n: number) => frame(BALL, BALL, () => ballPicture(n, BALL));

const onTable: Record<string, Frame> = {
  ...Object.fromEntries(Array.from({ length: 15 }, (_, i) => [`balls/${String(i).padStart(2, '0')}`, ball(i + 1)])),
  cue_ball: ball(0),
  cue: frame(1024, 24, () => cuePicture(1024, 24)),
  aim: frame(BALL, BALL, ghostBall),
  place: frame(120, 120, placingMark),
  shadow: frame(72, 72, ballShadow),
  hand: frame(
    110,
    128,
    drawing(110, 128, (paper) => hand(paper, 38, 10)),
  ),
  'pocket_line_pool_table/Ready/00': frame(32, 29, pocketMark('Ready')),
  'pocket_line_pool_table/Balls/00': frame(32, 29, pocketMark('Balls')),
  'pocket_line_pool_table/Cue_Ball/00': frame(32, 29, pocketMark('Cue_Ball')),
};

const lines: Record<string, Frame> = {
  cue_direction: frame(16, 16, () => lineTile('cue')),
  ball_direction: frame(16, 16, () => lineTile('ball')),
};

const headUp: Record<string, Frame> = {
  ...Object.fromEntries(
    [1, 2].flatMap((player) =>
      [0, 1].map((turn) => [
        `gui_player_${player}/0${turn}`,
        frame(PANEL.w, PANEL.h, playerPanel(player === 2, turn === 1)),
      ]),
    ),
  ),
  'gui_players_type/Player_1/00': frame(SIGN.w, SIGN.h, playerSign('P1')),
  'gui_players_type/Player_2/00': frame(SIGN.w, SIGN.h, playerSign('P2')),
  'gui_players_type/Computer/00': frame(SIGN.w, SIGN.h, playerSign('CPU')),
  'gui_indicator/Whole/00': frame(GROUP, GROUP, groupSign(false)),
  'gui_indicator/Striped/00': frame(GROUP, GROUP, groupSign(true)),
  ...Object.fromEntries(
    [0, 1, 2, 3].map((count) => [`gui_fouls/0${count}`, frame(FOULS.w, FOULS.h, foulMarks(count))]),
  ),
  gui_force_frame: frame(168, 350, forceFrame),
  'gui_impact_force/Inactive/00': frame(120, 18, forceBar()),
  'gui_impact_force/Active/00': frame(120, 18, forceBar('low')),
  'gui_impact_force/Active/01': frame(120, 18, forceBar('middle')),
  'gui_impact_force/Active/02': frame(120, 18, forceBar('high')),
  gui_time: frame(488, 68, clockPlate),
  gui_single_player: frame(826, 68, longTray),
  gui_black: frame(68, 68, blackSlot),
};

/** Frame 0 is the pressed button. For a switch, it shows that the switch is off. */
const BUTTONS: Record<string, ButtonLook> = {
  button_menu: { tone: TONES.blue, icon: ICONS.home },
  button_reload: { tone: TONES.amber, icon: ICONS.restart },
  button_restart: { tone: TONES.green, icon: ICONS.restart },
  button_return: { tone: TONES.green, icon: ICONS.play },
  button_facebook: { tone: TONES.blue, icon: people },
  button_twitter: { tone: TONES.blue, icon: bubble },
  button_google_plus: { tone: TONES.blue, icon: globe },
};
const SWITCHES: Record<string, ButtonLook> = {
  button_fullscreen: { tone: TONES.blue, icon: wholeScreen },
  button_music: { tone: TONES.blue, icon: notes },
  button_sound: { tone: TONES.blue, icon: ICONS.sound },
};
const key = (w: number, h: number, look: ButtonLook) => frame(w, h, buttonPicture(w, h, look));
const pressed = (name: string, look: ButtonLook): [string, Frame][] => [
  [`${name}/00`, key(160, 140, { ...look, state: 'down' })],
  [`${name}/01`, key(160, 140, look)],
];

const title: Record<string, Frame> = {
  game_icon: frame(1024, 437, logo),
  ...Object.fromEntries(pressed('button_start', { tone: TONES.green, icon: ICONS.play })),
  rotate: cupFrames.rotate!,
};

const menu: Record<string, Frame> = Object.fromEntries([
  ...pressed('button_exit', { tone: TONES.red, icon: ICONS.close }),
  ...pressed('button_more_games', { tone: TONES.amber, icon: ICONS.more }),
  ...Object.entries(SWITCHES).flatMap(([name, look]) => [
    [`${name}/00`, key(160, 140, { ...look, tone: TONES.grey })],
    [`${name}/01`, key(160, 140, look)],
  ]),
  ...(['clock', 'two'] as const).flatMap((mode) => {
    // These names are misleading, but the menu uses them.
    const name = mode === 'clock' ? 'button_player_vs_player' : 'button_player_vs_computer';
    return [
      [`${name}/00`, frame(MODE.w, MODE.h, modeButton(mode, true))],
      [`${name}/01`, frame(MODE.w, MODE.h, modeButton(mode))],
    ];
  }),
]);

const buttons: Record<string, Frame> = Object.fromEntries([
  ...Object.entries(BUTTONS).flatMap(([name, look]) => pressed(name, look)),
  ['button_pause/00', key(80, 70, { tone: TONES.amber, icon: ICONS.pause, state: 'down' })],
  ['button_pause/01', key(80, 70, { tone: TONES.amber, icon: ICONS.pause })],
]);

/** The fifteen balls of a cleared table, side by side. */
const result: Record<string, Frame> = {
  ...Object.fromEntries(
    Array.from({ length: 15 }, (_, i) => [
      `won/${String(i).padStart(2, '0')}`,
      frame(STANDING.w, STANDING.h, () => standingBall(i + 1)),
    ]),
  ),
  text_you_score: frame(SCORE_TITLE.w, SCORE_TITLE.h, SCORE_TITLE.draw),
};

const pause: Record<string, Frame> = {
  window: frame(WINDOW.w, WINDOW.h, pauseWindow),
  frame_audio: frame(1024, 64, volumeFrame),
  audio_line_green: frame(16, 24, volumeLine(true)),
  audio_line_red: frame(16, 24, volumeLine(false)),
  ...Object.fromEntries(
    ['slider_music', 'slider_sound'].flatMap((name) =>
      [false, true].map((on) => [`${name}/0${Number(on)}`, frame(160, 140, volumeKnob(on))]),
    ),
  ),
  ...Object.fromEntries(
    (['music', 'sound'] as const).flatMap((what) =>
      (['on', 'off'] as const).map((end) => {
        const { w, h } = SIGNS[what][end];
        return [`gui_${what}_${end}`, frame(w, h, volumeSign(what, end))];
      }),
    ),
  ),
};

const sheet = (name: string, frames: Record<string, Frame>) =>
  atlas({ file: `images/${name}.webp`, quality: 88, frames });

export default [
  sheet('table', onTable),
  // These pictures are tiles. Without their transparent borders, the pattern would repeat too soon.
  atlas({ file: 'images/lines.webp', trim: false, quality: 92, frames: lines }),
  picture('images/cursor.png', POINTER.w, POINTER.h, pointer(false)),
  picture('images/cursor_pressed.png', POINTER.w, POINTER.h, pointer(true)),
  sheet('gui', headUp),
  sheet('title', title),
  sheet('menu', menu),
  sheet('buttons', buttons),
  sheet('result', result),
  sheet('pause', pause),
  sheet('captions', Object.fromEntries(captions.map(({ name, ...rest }) => [name, rest]))),
] satisfies Recipe[];
