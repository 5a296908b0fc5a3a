// Places, balls, vehicles and things. Every function returns a finished picture of exactly the size asked for.
//
//   ball(kind, size, { rotation, floor, pitch, light })   a ball from edge to edge; `rolled(angle, heading)` turns it
//   ballShadow(w, h), drawBallShadow(context, x, y, size, { height })
//   skins for `kind`: football({ white, black }), basketball({ skin }), tennis, tableTennis, baseball, volleyball,
//     beachBall, golf, bowling, billiard(number or colour): all take colours
//
//   stadium(w, h, { night, goal, eye, at, fov }), hall(w, h, { table, bat }), arena(w, h, { hoop }):
//     places; they return { canvas, camera }, and camera.project(x, y, z) tells where a point of the place lies in the
//     picture (metres; x right, y up, z towards the viewer) and how many pixels a metre has there.

export { AT_REST, type BallName, type BallOptions, ball, rolled } from './balls/ball.ts';
export { football } from './balls/football.ts';
export { billiard, bowling } from './balls/heavy.ts';
export { ballShadow, drawBallShadow } from './balls/shadow.ts';
export type { BallSkin } from './balls/skin.ts';
export { baseball, basketball, beachBall, golf, tableTennis, tennis, volleyball } from './balls/sports.ts';
export { COAT, DAY, HALL, type Light, NEON, NIGHT } from './light.ts';
export { type ArenaOptions, arena } from './places/arena.ts';
export { type HallOptions, hall } from './places/hall.ts';
export type { Place, View } from './places/place.ts';
export { type StadiumOptions, stadium } from './places/stadium.ts';
export { chain, type Matrix, move, size, turnX, turnY, turnZ } from './renderer/matrix.ts';
