/*
 * Builds the panel that is shown while the match is paused: the level's number, its leading
 * monster, a sound button and three ways to go on. The play button closes the panel itself, while
 * going home and restarting are left to the caller's callbacks. The panel is returned without
 * being opened here.
 */
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { VEIL } from '../../../platform/veil.ts';
import { leaderOf } from '../rules/levels.ts';
import { say, TEXT } from '../texts.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';
import { write } from './lettering.ts';
import { MonsterThing } from './monster-thing.ts';

/** The panel that pauses the match. */
export function pausePanel(
  world: World,
  screen: GameScreen,
  buttons: Buttons,
  { toMenu, restart }: { toMenu(): void; restart(): void },
): Panel {
  const { globals } = world;
  const panel = new Panel(screen, 'pause_panel', { dark: 100 * VEIL.alpha, colour: VEIL.colour });
  const { layer } = panel;
  layer.picture('panel', 225, 400, 380, 330);
  layer.picture('plate', 225, 250, 270, 84);
  write(layer, 'bigtext', 225, 246, () => say(TEXT.paused, globals.languageId), { scale: 1.24, most: 182 });
  // Nothing here calls `live` for this monster, so it stands still in its first pose.
  layer.add(new MonsterThing(leaderOf(globals.levelToPlay), 172, 436, 1.25));
  // Levels count from 0, so a `levelToPlay` of 0 reads as level 1.
  const level = () => `${say(TEXT.level, globals.languageId)}\n${globals.levelToPlay + 1}`;
  write(layer, 'bigtextdark', 286, 362, level, { scale: 1.2, most: 130 });
  buttons.addSound([layer, 286, 438, 72]);
  buttons.add('play', [layer, 'play', 327, 524, 110], () => panel.close());
  buttons.add('back_to_menu', [layer, 'home', 110, 528, 84], toMenu);
  buttons.add('restart_level', [layer, 'again', 212, 528, 84], restart);
  return panel;
}
