// Places, balls, vehicles and things. Every function returns a finished picture of exactly the size asked for.
//
// Balls: ball(kind, size, { rotation, floor, pitch, light }) fills a square from edge to edge.
//   kind: a name ('football', 'basketball', 'tennis' …) or a skin in colours of your own: football({ white, black }),
//   basketball({ skin }), tennis, tableTennis, baseball, volleyball, beachBall, golf, bowling, billiard(number | colour).
//   rolled(angle, heading) gives the rotation of a rolling ball; ballShadow(w, h) and drawBallShadow(context, …) its shadow.
//
// Places: stadium(w, h, { night, goal }), hall(w, h, { table, bat }), arena(w, h, { hoop }), airHockey(w, h, { pieces }),
//   all with { eye, at, fov }. They return { canvas, camera }: camera.project(x, y, z) tells where a point of the place lies
//   in the picture (metres; x right, y up, z towards the viewer) and how many pixels a metre has there.
//
// Vehicles and things: sportsCar(w, h, { colour, stripe, wing }), motorbike(w, h, { colour, suit, lean }),
//   trophy(w, h, { metal }), tree(w, h, { kind, seed }), target(w, h, { arrows }), all with { turn, above, border, noShadow,
//   steady }: they fit the picture; `steady` keeps the scale while a thing turns.
//
// Own scenes: parts (paddle(), basket(), die(), mallet() …, or a mesh with a material) → buildModel → view or render;
//   planView(parts, w, h, { unit }) looks from above and keeps measures: for boards and tables;
//   standing(model, w, h, { unit, foot, turn }) does so from the side: for frames that a game sets on its ground.

export { AT_REST, type BallName, type BallOptions, ball, rolled } from './balls/ball.ts';
export { football } from './balls/football.ts';
export { billiard, bowling } from './balls/heavy.ts';
export { ballPart } from './balls/material.ts';
export { ballShadow, drawBallShadow } from './balls/shadow.ts';
export type { BallSkin } from './balls/skin.ts';
export { baseball, basketball, beachBall, golf, tableTennis, tennis, volleyball } from './balls/sports.ts';
export { COAT, DAY, HALL, type Light, NEON, NIGHT } from './light.ts';
export { type Cover, clay, felt, grass, ice, lacquer, leather, marble, planks, timber } from './materials.ts';
export { type Mesh, plane, quad } from './mesh/mesh.ts';
export { meshOf } from './mesh/skin.ts';
export { box, lathe, sphere, tube } from './mesh/solids.ts';
export { type AirHockeyOptions, airHockey } from './places/air-hockey.ts';
export { type ArenaOptions, arena } from './places/arena.ts';
export { type HallOptions, hall } from './places/hall.ts';
export { bloom, flare, spotlights, vignette } from './places/lens.ts';
export { pitchLines } from './places/pitch.ts';
export type { Place, View } from './places/place.ts';
export { type StadiumOptions, stadium } from './places/stadium.ts';
export { BASKET, basket, basketStand } from './props/basket.ts';
export { footballGoal, type GoalLook, goalPicture } from './props/football-goal.ts';
export { airPuck, icePuck, mallet } from './props/hockey.ts';
export { type CheckerLook, checker, DIE_UP, die, dieShowing } from './props/table-games.ts';
export { paddle, TABLE, tableTennisTable } from './props/table-tennis.ts';
export { arrow, FACE, target, targetParts } from './props/target.ts';
export { type TreeKind, tree, treeParts } from './props/tree.ts';
export { type Metal, trophy, trophyParts } from './props/trophy.ts';
export { buildCamera, type Camera } from './renderer/camera.ts';
export { chain, type Matrix, move, size, turnX, turnY, turnZ } from './renderer/matrix.ts';
export { buildModel, type Model, type Part, placed } from './renderer/model.ts';
export { type PlanOptions, planView } from './renderer/plan.ts';
export { render } from './renderer/render.ts';
export { FAR_AWAY, standing } from './renderer/standing.ts';
export { shadowGround, type ViewOptions, view } from './renderer/view.ts';
export type { Material, Surface } from './surface.ts';
export { type CarLook, sportsCar, sportsCarParts } from './vehicles/car.ts';
export { type BikeLook, motorbike, motorbikeParts } from './vehicles/motorbike.ts';
