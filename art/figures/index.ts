// Draws people. A `Who` is a person (one of `PEOPLE`, or your own data) in a kit (shirt, one of `PATTERNS`, number …).
// A pose is a set of joint angles.
//
// figure({ pose, yaw, who, mood, px }) draws a whole figure. Its `foot` is the point of the picture on which it stands.
// shadow(context, joints, x, y, px) draws its shadow on the ground, which isn't part of the figure's picture.
// To draw one pose in many kits, call geometry(…) once, which is slow, then dress(…) for each kit, which is fast.
// A movement is a few key poses: penalty.at(1.2) returns one pose, frames(sway, 12) returns twelve.
// film(camera, { movement, who, count, part }) draws a movement at its position in a place from `art/world`.
// Feet can keep their place on the ground, and hands on what they hold: see `standL` and `holdL` in pose.ts.
// portrait({ who, mood, px }) draws head and shoulders. freeHead and freeBoot draw an arcade player in two pictures.
// ownEyes(gloves(), who, { w, h, span }) draws a player's own hands, as the player sees them.
//
// People, moods, hair, hats, patterns and poses are separate exports: a new one changes no existing picture.
//
// Folders: `body/` builds a body from joints, `render/` turns its shapes into pixels, `movements/` has the movements,
// `own-eyes/` has hands as the player sees them, and `jointed/` has people, creatures and monsters in separate pieces,
// which a game joins and moves itself.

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
