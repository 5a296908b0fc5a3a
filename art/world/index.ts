// Places, balls, vehicles and things. Every function returns a finished picture of exactly the size asked for.
//
// This file has what many games draw with. What is of one kind or one game stands in a module of its own:
//   places/            stadium, arena, hall, ballpark …; `country/` open land, `pieces/` what places are built of
//   track/             race tracks from above, with their walls and roadsides
//   vehicles/          `traffic/` and `motorbike/` from behind, `side/` cars and trucks from the side, `racers/` that turn
//   props/             tables, targets, trees, goals …
//   effects/           smoke, flashes, flames
// What grows is a single export (`lorry`, `pine`, `meadow`, `hills`), given as a value: a new one marks no picture that
// doesn't use it as out of date.
//
// Balls: ball(football(), size, { rotation, floor, pitch, light }) fills a square from edge to edge. Skins take colours:
//   football({ white, black }), basketball({ skin }), tennis, tableTennis, baseball, volleyball, beachBall, golf, bowling,
//   billiard(number | colour). rolled(angle, heading) gives the rotation of a rolling ball; ballShadow(w, h) and
//   drawBallShadow(context, …) its shadow.
//
// Places: stadium(w, h, { night, goal }), hall(w, h, { table, bat }), arena(w, h, { hoop }), airHockey(w, h, { pieces }),
//   all with { eye, at, fov }. They return { canvas, camera }: camera.project(x, y, z) tells where a point of the place lies
//   in the picture (metres; x right, y up, z towards the viewer) and how many pixels a metre has there.
//
// Things: trophy(w, h, { metal }), tree(w, h, { kind: pine, seed }), motorbike(w, h, { colour, suit, lean }), all with
//   { turn, above, border, noShadow, steady }: they fit the picture; `steady` keeps the scale while a thing turns.
//
// Own scenes: parts (paddle(), basket(), die(), mallet() …, or a mesh with a material) → buildModel → view or render;
//   planView(parts, w, h, { unit }) looks from above and keeps measures: for boards and tables;
//   standing(model, w, h, { unit, foot, turn }) does so from the side: for frames that a game sets on its ground.

export { AT_REST, type BallOptions, ball, rolled } from './balls/ball.ts';
export { football } from './balls/football.ts';
export { billiard, bowling } from './balls/heavy.ts';
export { ballPart } from './balls/material.ts';
export { ballShadow, drawBallShadow } from './balls/shadow.ts';
export type { BallSkin } from './balls/skin.ts';
export { baseball, basketball, beachBall, golf, tableTennis, tennis, volleyball } from './balls/sports.ts';
export { COAT, DAY, HALL, type Light, NEON, NIGHT } from './light.ts';
export { type Cover, felt, grass, ice, lacquer, leather, marble, planks, timber } from './materials.ts';
export { type Mesh, plane, quad } from './mesh/mesh.ts';
export { meshOf } from './mesh/skin.ts';
export { box, lathe, sphere, tube } from './mesh/solids.ts';
export { type AirHockeyOptions, airHockey } from './places/air-hockey.ts';
export { type ArenaOptions, arena } from './places/arena.ts';
export { type HallOptions, hall } from './places/hall.ts';
export { bloom, flare, spotlights, vignette } from './places/pieces/lens.ts';
export { pitchLines } from './places/pitch.ts';
export type { Place, View } from './places/place.ts';
export { type StadiumOptions, stadium } from './places/stadium.ts';
export { airPuck, mallet } from './props/air-hockey.ts';
export { BASKET, basket, basketStand } from './props/basket.ts';
export { footballGoal, type GoalLook, goalPicture } from './props/football-goal.ts';
export { type CheckerLook, checker, DIE_UP, die, dieShowing } from './props/table-games.ts';
export { paddle, TABLE, tableTennisTable } from './props/table-tennis.ts';
export { autumnTree, blossomTree, broadleaf, bush } from './props/trees/broadleaf.ts';
export { cypress } from './props/trees/cypress.ts';
export { palm } from './props/trees/palm.ts';
export { pine, snowyPine } from './props/trees/pine.ts';
export { poplar } from './props/trees/poplar.ts';
export { type TreeKind, tree, treeParts } from './props/trees/tree.ts';
export { type Metal, trophy, trophyParts } from './props/trophy.ts';
export { buildCamera, type Camera } from './renderer/camera.ts';
export { chain, type Matrix, move, size, turnX, turnY, turnZ } from './renderer/matrix.ts';
export { buildModel, type Model, type Part, placed } from './renderer/model.ts';
export { type PlanOptions, planView } from './renderer/plan.ts';
export { render } from './renderer/render.ts';
export { FAR_AWAY, standing } from './renderer/standing.ts';
export { shadowGround, type ViewOptions, view } from './renderer/view.ts';
export type { Material, Surface } from './surface.ts';
export { type BikeLook, motorbike, motorbikeParts } from './vehicles/motorbike/motorbike.ts';
