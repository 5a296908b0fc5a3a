import { missOf } from '../rules/aim.ts';
import { drawSave, drawShot, MARKER_SECONDS, placeOf, theirFlight } from '../rules/opponent.ts';
import type { Adjust } from './adjust.ts';
import type { Play } from './play.ts';

/** Width and height of the marker. A tap has to be on it for a perfect save. */
const MARKER = 44;
/** Up to the power `from`, the marker is below the aim: by `drop` units for each point of power below `full`. */
const WEAK = { from: 38, full: 40, drop: 1.5 };

/** Whether the player's shot goes into a corner that the keeper can't reach. He dives there, but misses the ball. */
const isOutOfReach = (play: Play) =>
  play.shotPoint !== undefined && !missOf(play.shotPoint) && !play.zoneAt(play.shotPoint);

/** Starts the player's shot or the other team's shot, shows its marker, and decides whether the other keeper saves. */
export function ai(play: Play, adjust: Adjust): () => void {
  const { world, screen } = play;
  const { globals } = world;
  let timer = 0.4;

  const setUpTheirs = () => {
    adjust.end();
    Object.assign(globals, drawShot(world.random));
    screen.wait(1, () => {
      if (play.isOurs) return;
      const { x, y } = placeOf(globals.horA, globals.verA);
      play.shotPoint = play.collisionlayer.picture('shotPoint', x, y, 4, 4, { visible: false });
      globals.leaptime = theirFlight(globals.match, globals.powA);
      globals.touch = 3;
    });
  };

  const showMarker = () => {
    const { shotPoint } = play;
    if (!shotPoint) return;
    const drop = globals.powA <= WEAK.from ? (WEAK.full - globals.powA) * WEAK.drop : 0;
    const marker = play.collisionlayer.picture('targetMarker', shotPoint.x, shotPoint.y + drop, MARKER, MARKER, {
      picture: 'hedef',
    });
    play.targetMarkers.push(marker);
    screen.wait(timer, () => {
      for (const one of play.targetMarkers) one.visible = false;
    });
  };

  return () => {
    const { isOurs } = play;
    if (screen.once.now('the player shoots', isOurs)) adjust.begin();
    if (screen.once.now('the other side shoots', !isOurs)) setUpTheirs();
    if (screen.once.now('their shot is set up', !isOurs && globals.touch === 3)) screen.wait(0.2, showMarker);
    const seconds = MARKER_SECONDS[globals.match];
    if (seconds !== undefined && screen.once.now(`match ${globals.match}`)) timer = seconds;
    if (screen.once.now('our kick', isOurs && globals.state === 1)) {
      globals.save = drawSave(globals.match, world.random) ?? globals.save;
      if (globals.save === 1 && isOutOfReach(play)) globals.save = 0;
    }
  };
}
