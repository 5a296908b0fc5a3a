import { bounce } from '../../../../platform/ease.ts';
import { Flash } from '../../behaviours/simple.ts';
import type { Layer } from '../../scene/layer.ts';
import type { Thing } from '../../scene/thing.ts';
import { teamName } from '../cup.ts';
import type { CupScreen } from '../parts/cup-screen.ts';
import type { Edge } from '../parts/menu-button.ts';
import { seenOn } from '../parts/upright.ts';
import { KICKS, type ShootOut } from './state.ts';

const GOLD = 0xffd23c;
/** Distance between these displays and the window's lower edge. */
const MARGIN = 9;

/** A layer that keeps its distance from the given edges of the window. */
export function edgeLayer(screen: CupScreen, name: string, edges: readonly Edge[]): Layer {
  const layer = screen.layer(name, { parallax: 0 });
  screen.enlarge(560, layer);
  const keep = () => {
    const { zoom } = layer;
    const { x, y, w, h } = seenOn(screen, layer);
    if (edges.includes('left')) layer.x = x * zoom;
    if (edges.includes('right')) layer.x = (x + w - screen.width) * zoom;
    if (edges.includes('top')) layer.y = y * zoom;
    if (edges.includes('bottom')) layer.y = (y + h - screen.height - MARGIN) * zoom;
  };
  layer.picture('', 0, 0, 0, 0).follows(keep);
  return layer;
}

/** Names, goals and kicks of both teams, the home side above. The kicks of each team are next to its name. */
export function scoreboard(screen: CupScreen, match: ShootOut): void {
  const { state } = screen.cup;
  const layer = edgeLayer(screen, 'HUD', ['right', 'bottom']);
  layer.picture('scoreboard', 695, 390, 210, 140);
  const isHome = state.areWeHostsLocal === 1;
  const row = (isMine: boolean, y: number) => {
    const team = () => (isMine ? state.myTeamID : state.myOpponentId);
    screen.write(layer, 'bigtext', 612, y, () => teamName(screen.cup, team()), {
      align: 'left',
      scale: 0.78,
      most: 130,
      tint: isMine ? GOLD : 0xffffff,
    });
    const goals = () => String(isMine ? state.tempResultPlayer : state.tempResultCPU);
    screen.write(layer, 'bigtext', 768, y, goals, { scale: 0.95 });
  };
  row(isHome, 376);
  row(!isHome, 401);
  for (let kick = 0; kick < KICKS; kick++) {
    const isAbove = (kick % 2 === 0) === isHome;
    const mark = layer.picture('shotstatus', 623 + 36 * Math.floor(kick / 2), isAbove ? 351 : 426, 26, 26);
    const isNow = kick === (match.shotNumber - 1) % KICKS;
    mark.follows(() => {
      mark.frame = Number(match.shotResultsArray.at(kick));
      mark.zoom = isNow && mark.frame === 0 ? 1.16 : 1;
    });
  }
}

/** The points of the cup. Call the returned function with 1 to make them flash. */
export function pointsDisplay(screen: CupScreen): (flash: number) => void {
  const { state, functions } = screen.cup;
  const layer = edgeLayer(screen, 'points', ['left', 'bottom']);
  layer.picture('points', 108, 420, 200, 44);
  screen.write(layer, 'bigtext', 24, 417, 'POINTS:', { align: 'left', scale: 0.66, most: 84 });
  const value = screen.write(layer, 'bigtext', 116, 417, () => functions.thsndSeparator(state.totalPointsInTheCup), {
    align: 'left',
    scale: 0.84,
    most: 72,
    tint: GOLD,
  });
  const flashing = value.does(new Flash(value));
  return (flash) => {
    if (flash) flashing.start(1);
  };
}

/** Shows the result of a kick in large words, which drop in and fade. With `isSudden` they appear at once. */
export function announce(screen: CupScreen, layer: Layer, text: string, isSudden: boolean): Thing {
  const words = screen.write(layer, 'titletext', 400, isSudden ? 150 : -120, text, { scale: 1.7 });
  const fades = () => screen.time.to(words, { opacity: 0 }, 0.8, { delay: 0.5 });
  if (isSudden) fades();
  else screen.time.to(words, { y: 150 }, 0.55, { ease: bounce.out, done: fades });
  return words;
}
