import { pageClass } from '../../platform/page-names.ts';
import { Main } from './root/Main.ts';
import type { SoundName } from './root/SoundManager.ts';
import { FootyLeague } from './rules/FootyLeague.ts';
import { fixString, getAngleRad, getRad, getRand, getXRad, getYRad } from './rules/maths.ts';
import { DisplayWorld } from './sprites/DisplayWorld.ts';
import { DText } from './sprites/DText.ts';
import { BASE_FRAME_GUI_TEXT_NUMS, FRAME_GROUPS, getBase } from './sprites/frame-groups.ts';
import { TO_Object } from './sprites/TO_Object.ts';

const JMath = {
  getRand: (n: number) => getRand(Math.random, n),
  getHyp: (x1: number, y1: number, x2: number, y2: number) => Math.hypot(x1 - x2, y1 - y2),
  getRad,
  getXRad,
  getYRad,
  getAngleRad,
  increaseWithLimit: (value: number, step: number, limit: number) => (value + step > limit ? 0 : value + step),
  increaseWithLimitAndStick: (value: number, step: number, limit: number) =>
    Math.abs(value + step) > Math.abs(limit) ? limit : value + step,
  fixString,
};

const frameCount = FRAME_GROUPS.reduce((sum, [, columns, rows]) => sum + columns * rows, 0);

/** The game's classes and functions that scripts of the page can use. */
export const pageNames = {
  Main,
  JMath,
  TO_Object,
  DisplayWorld,
  /** Scripts may pass several values. Only the sprite that the text follows is used. */
  DText: pageClass(DText, (...values: unknown[]) => {
    const anchor = values.find((value) => value instanceof TO_Object) ?? new TO_Object(0, 0, 0, 0, getBase('blank'));
    return new DText(Main.instance.displayWorld, anchor);
  }),
  MasterTileCreator: { getBase, BASE_FRAME_GUI_TEXT_NUMS, frameCount },
  FootyLeague: Object.assign(
    pageClass(FootyLeague, () => Main.instance.readSeason()),
    { newTeamList: FootyLeague.newTeamList, fixture_list: FootyLeague.fixture_list },
  ),
  SoundManager: {
    playSound: (name: SoundName) => Main.instance.playSound(name),
    stopSound: (name: SoundName) => Main.instance.stopSound(name),
  },
};
