// People. A person (PEOPLE, or data of your own) in a kit (shirt, pattern, number …) makes a `Who`; a pose is joint angles.
//
// figure({ pose, yaw, who, mood, px }) draws a whole figure. Its `foot` tells where in the picture it stands, and
//   shadow(context, joints, x, y, px) lays its shadow on the ground, always a layer of its own.
// Many kits on one pose: geometry(…) once, which is slow, then dress(…) for each kit, which is fast.
// portrait({ who, mood, px }) shows head and shoulders, bigHead({ who, mood, px, swing }) an arcade player.
// ownEyes(gloves() or archer(draw), who, { w, h, span }) shows hands as their owner sees them.
// A movement is a few key poses: poseAt(penalty, time), frames(sway, 12). film(camera, { movement, who, count, part }) draws
//   it where it happens in a place. Feet that stand stay where they are, and hands keep hold (`standL`, `holdL` in pose.ts).
// New poses and people are data: see poses.ts and people.ts.

export { archer } from './archer.ts';
export { bigHead } from './big-head.ts';
export { dress, type Figure, figure, geometry, type Shape, shadow } from './figure.ts';
export { type Actor, type Film, film, type Scene, spotOf, standIn, startFor } from './film.ts';
export { BALL_UNDER_FOOT, diveHigh, diveLow, jump, onTheBall, PENALTY, penalty, scoop, sway } from './football.ts';
export { gloves } from './gloves.ts';
export { frames, inPlace, type Key, lengthOf, type Movement, mirrored, poseAt, toOtherSide } from './movement.ts';
export { ownEyes } from './own-eyes.ts';
export { PATTERNS, type PatternName } from './patterns.ts';
export { MOODS, PEOPLE } from './people.ts';
export { portrait } from './portrait.ts';
export type { Pose } from './pose.ts';
export { batHit, batReady, jumpShot, keeper, kick, stand } from './poses.ts';
export type { Kit, Mood, Person, Who } from './who.ts';
