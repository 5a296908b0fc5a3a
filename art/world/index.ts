// Places, balls, vehicles and things. Every function returns a finished picture of exactly the requested size.
//
// This file exports the functions that many games draw with. The other ones are in modules of their own:
//   places/            stadium, arena, hall, ballpark …; `country/` open land, `pieces/` parts of places
//   track/             race tracks from above, with their walls and roadsides
//   vehicles/          `traffic/` and `motorbike/` from behind, `side/` from the side, `racers/` cars that turn
//   props/             tables, targets, trees, goals …
//   effects/           smoke, flashes, flames
// Each kind of lorry, tree or land (`lorry`, `pine`, `meadow`, `hills`) is a separate export that is passed as a value.
// So if you add a kind, only pictures that use it count as out of date.
//
// Balls: ball(football(), size, { rotation, floor, pitch, light }) fills a square from edge to edge. Skins take colours:
//   football({ white, black }), basketball({ skin }), tennis, tableTennis, baseball, volleyball, beachBall, golf, bowling,
//   billiard(number | colour). rolled(angle, heading) returns the rotation of a rolling ball. ballShadow(w, h) and
//   drawBallShadow(context, …) draw its shadow.
//
// Places: stadium(w, h, { night, goal }), hall(w, h, { table, bat }), arena(w, h, { hoop }), airHockey(w, h, { pieces }),
//   all with { eye, at, fov }. They return { canvas, camera }. camera.project(x, y, z) returns where a point of the
//   place is in the picture, and how many pixels a metre has there (metres; x right, y up, z towards the viewer).
//
// Things: trophy(w, h, { metal }), tree(w, h, { kind: pine, seed }), motorbike(w, h, { colour, suit, lean }), all with
//   { turn, above, border, noShadow, steady }. They are scaled to fit the picture. `steady` keeps the scale the same
//   while a thing turns.
//
// Own scenes: parts (paddle(), basket(), die(), mallet() …, or a mesh with a material) → buildModel → view or render.
//   planView(parts, w, h, { unit }) shows boards and tables from above, at a fixed scale.
//   standing(model, w, h, { unit, foot, turn }) shows a model from the side, at a fixed scale: for sprites in a game.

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
