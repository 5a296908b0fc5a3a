// People. A person (PEOPLE, or data of your own) in a kit (shirt, PATTERNS, number …) makes a `Who`; a pose is joint angles.
//
// figure({ pose, yaw, who, mood, px }) draws a whole figure. Its `foot` tells where in the picture it stands, and
//   shadow(context, joints, x, y, px) lays its shadow on the ground, always a layer of its own.
// Many kits on one pose: geometry(…) once, which is slow, then dress(…) for each kit, which is fast.
// A movement is a few key poses: penalty.at(1.2), frames(sway, 12). film(camera, { movement, who, count, part }) draws it
//   where it happens in a place. Feet that stand stay where they are, and hands keep hold (`standL`, `holdL` in pose.ts).
// portrait({ who, mood, px }) shows head and shoulders; freeHead and freeBoot are an arcade player in two pictures.
// ownEyes(gloves(), who, { w, h, span }) shows hands as their owner sees them.
//
// New people, moods, hair, hats, patterns and poses are single exports: one more changes nobody else's pictures.
//
// `body/` builds a body from joints, `render/` turns soft shapes into pixels, `movements/` has what bodies do, `own-eyes/`
// hands before the eye, `jointed/` figures that a game hangs together itself: limbs of people, creatures, monsters.

export type { Pose } from './body/pose.ts';
export { castShadow } from './cast-shadow.ts';
export { dress, type Figure, figure, geometry, type Shape, shadow } from './figure.ts';
export { type Actor, type Film, film, type Scene, spotOf, standIn, startFor } from './film.ts';
export { freeBoot, freeHead } from './free-head.ts';
export * as HAIR from './hair.ts';
export * as HATS from './hats.ts';
export * as MOODS from './moods.ts';
export { diveHigh, diveLow, jump, scoop, sway } from './movements/goalkeeper.ts';
export { frames, inPlace, type Key, type Movement, mirrored, movement, toOtherSide } from './movements/movement.ts';
export { PENALTY, penalty } from './movements/penalty.ts';
export { gloves } from './own-eyes/gloves.ts';
export { ownEyes } from './own-eyes/own-eyes.ts';
export type { Pattern } from './patterns.ts';
export * as PATTERNS from './patterns.ts';
export * as PEOPLE from './people.ts';
export { type Post, placedFigure } from './placed.ts';
export { portrait } from './portrait.ts';
export { BALL_UNDER_FOOT, onTheBall, stand } from './poses.ts';
export type { Kit, Mood, Person, Who } from './who.ts';
