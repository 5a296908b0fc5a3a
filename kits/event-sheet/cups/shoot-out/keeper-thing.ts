import type { Layer } from '../../scene/layer.ts';
import type { Thing } from '../../scene/thing.ts';
import type { Keeper, KeeperPose } from './keeper.ts';

/** Size of the keeper's pictures, and the position of the hips in them. */
const FRAME = { width: 230, height: 210, originX: 0.5, originY: 112 / 210 };
/** Number of frames of each pose, and frames a second while the keeper waits and while he dives. */
const FRAMES: Record<KeeperPose, number> = { Idle: 10, MidParade: 14, HighParade: 14, MidCatch: 12, LowCatch: 10 };
const IDLE = 8;
const DIVE = 26;
/** Each dive begins with this frame, because the frames before it only show how the keeper gets ready. */
const FIRST = 3;

/** Colours of the two shirts: the first one is for the computer's keeper, the second one for the player's. */
const SHIRTS = { goalkeepershirtcyan: 0x5fe0ee, goalkeepershirtorange: 0xff8a2a };

/** Draws a keeper in the shirt of the computer's or the player's keeper. Call the returned function on each step. */
export function showKeeper(layer: Layer, keeper: Keeper, isPlayer: boolean): (seconds: number) => void {
  const shadow = layer.picture('ballshadow', keeper.x, 184, 96, 22);
  const body = layer.picture('goalkeepernoshirt', keeper.x, keeper.y, 0, 0, FRAME);
  const shirts = Object.entries(SHIRTS).map(([name, tint]): Thing => {
    const isWorn = (name === 'goalkeepershirtorange') === isPlayer;
    const options = { ...FRAME, picture: 'goalkeepershirt', tint, opacity: isWorn ? 100 : 0 };
    const shirt = layer.picture(name, keeper.x, keeper.y, 0, 0, options);
    return shirt;
  });
  let frame = 0;
  let pose: KeeperPose = 'Idle';
  return (seconds) => {
    if (pose !== keeper.pose) {
      pose = keeper.pose;
      frame = FIRST;
    }
    const last = FRAMES[pose];
    frame = pose === 'Idle' ? (frame + IDLE * seconds) % last : Math.min(last - 1, frame + DIVE * seconds);
    for (const thing of [body, ...shirts]) {
      thing.animation = pose;
      thing.frame = frame;
      thing.x = keeper.x;
      thing.y = keeper.y;
      thing.mirrored = keeper.mirrored;
    }
    shadow.x = keeper.x;
    shadow.opacity = 80 - Math.max(0, 136 - keeper.y) * 0.5;
  };
}
