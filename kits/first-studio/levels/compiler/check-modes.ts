/*
 * Checks the special modes of a level against its elements, sounds and animations. `checkModes`
 * goes through the flags of the setup and runs the matching check only if the mode is on and its
 * data is there. The checks add their faults to the shared `LevelFacts` and go on after a fault.
 * They read the setup without testing its values, so `checkForm` must have accepted it before.
 */
import { weaponsOf } from '../../modes/fight/fighting-data.ts';
import { readSetup } from '../setup.ts';
import type { LevelFacts } from './level-facts.ts';

/** Checks whether a level contains everything that its modes need. */
export function checkModes(facts: LevelFacts): void {
  const { setup } = facts;
  const modes = [
    ['isAssemblingLevel', 'assembleData', checkAssembly],
    ['isFightingLevel', 'fightingData', checkFight],
    ['isFightTable', 'fightLevel', checkFightTable],
    ['cheatingMode', 'cheatingModeData', checkCheating],
    ['isHiddenObjectSimpleMode', 'hiddenObjectSimpleConfig', checkHidden],
  ] as const;
  // A flag without its data is reported and its check is skipped. The checks rely on this where
  // they read their data with `!`.
  for (const [flag, data, check] of modes)
    if (setup[flag] && setup[data] === undefined) facts.fault(`${flag} needs ${data}`);
    else if (setup[flag]) check(facts);
  // This mode has no data of its own in the setup, so only its element is checked.
  if (setup.isSpinnMode) facts.need('spinner', 'the spinner', { folder: 'SpinnerParts' });
}

function checkAssembly(facts: LevelFacts): void {
  const { targets, cellsTarget, timerTfIndex } = facts.setup.assembleData!;
  // Counts the names that contain `cellsTarget` followed by digits, in upper or lower case. With
  // "cell", both "Cell1" and "cell12" count, but "cell" alone doesn't.
  const cells = facts.elements.filter(({ name }) => new RegExp(`${cellsTarget}\\d+`, 'i').test(name)).length;
  if (!targets.length) facts.fault('an assembly needs targets');
  for (const target of targets) {
    const parts = facts.targets(target);
    if (!parts.length) facts.fault(`the assembly finds no parts "${target}"`);
    // Each target is compared with the full number of cells, not with a sum over the targets: with
    // 6 cells, two targets of 6 parts each pass.
    if (parts.length > cells) facts.fault(`"${target}" has ${parts.length} parts for ${cells} cells`);
    // The outline is named like the part behind the colon: "folder:car" needs an element "car". A
    // target without a colon is used whole.
    const outline = target.split(':').pop();
    // One of the parts can't serve as the outline, even if it has the right name.
    if (!facts.elements.some((element) => element.name === outline && !parts.includes(element)))
      facts.fault(`the assembly needs an outline "${outline}"`);
  }
  if (!facts.elements.some(({ layer }) => layer === `TextLayer${timerTfIndex}`))
    facts.fault(`the assembly's clock needs the layer TextLayer${timerTfIndex}`);
  for (const sound of ['TakePart', 'PutPart', 'CompleteGroup', 'AssembleComplete'])
    facts.needSound(sound, 'the assembly');
}

function checkFight(facts: LevelFacts): void {
  const data = facts.setup.fightingData!;
  const { humanData, botsData, robotsNames, numBatles } = data;
  // The set makes sure that a robot which is also in `robotsNames` is searched only once.
  for (const name of new Set(['robot1', 'robot2', ...robotsNames])) facts.need(name, 'a fight');
  for (const bar of ['progressLifes1', 'progressLifes2']) facts.need(bar, 'a fight');
  if (botsData.length < numBatles) facts.fault(`${numBatles} fights need as many botsData`);
  // The list has no gaps, so if place 5 is taken, place 4 is too.
  if (!facts.pack.levels[5]) facts.fault('a fight leads to the levels at places 4 and 5');
  for (const side of [humanData, ...botsData]) {
    const weapons = weaponsOf(data, side);
    // The human side needs at least one weapon, each bot at least four.
    if (weapons.length < (side === humanData ? 1 : 4)) facts.fault(`too few weapons in "${side.mainWeaponsData}"`);
    // `robotIndex` counts from 1: the number 1 stands for `robotsNames[0]`, and 0 is reported as a
    // missing robot.
    for (const number of side.robotIndex) if (!robotsNames[number - 1]) facts.fault(`there is no robot ${number}`);
    for (const sound of weapons.flatMap((weapon) => weapon.sound ?? [])) facts.needSound(sound.name, 'a weapon');
  }
  // Robots that aren't found are skipped in the inner loop, because `need` has already reported
  // them above.
  for (const robot of robotsNames.map((name) => facts.find(name)))
    for (const label of ['idlle1', 'attack1', 'dammage1', 'dead', 'winner1'])
      if (robot && !facts.plays(robot, label)) facts.fault(`"${robot.name}" can't play "${label}"`);
  for (const sound of ['BreakRobot', 'RobotOhYeah', 'RobotDance']) facts.needSound(sound, 'a fight');
}

function checkFightTable(facts: LevelFacts): void {
  const { levels } = facts.pack;
  const fight = levels[facts.setup.fightLevel!];
  // `fightLevel` is a place in the list of levels, not the number in a level's name. If that level
  // or its `fightingData` is missing, `bots` is undefined and the fault says "no opponents".
  const bots = fight && readSetup(fight.levelSetup).fightingData?.botsData.length;
  const tables = facts.elements.filter(({ name }) => /^table\d+$/.test(name)).length;
  facts.need('tableFrame', 'a table of fights');
  // There may be fewer tables than bots but not more: with 4 bots, 1 to 4 tables pass.
  if (!bots || !tables || tables > bots) facts.fault(`${tables} tables, but ${bots ?? 'no'} opponents`);
}

function checkCheating(facts: LevelFacts): void {
  for (const name of ['character1', 'character2', 'character3', 'Warning']) facts.need(name, 'cheating');
  for (const name of ['FillLine', 'HeartFill', 'minutes', 'hours'])
    facts.need(name, 'cheating', { folder: 'ProgressBar' });
  // Each of the three windows needs its own button, since a button on another layer doesn't count.
  for (const layer of ['WinWindow', 'LoseWindow', 'TimeoutWindow']) {
    const window = facts.elements.filter((element) => element.layer === layer);
    if (!window.some(({ name }) => /^(nextLevel|restartLevel|restartGame)Btn$/.test(name)))
      facts.fault(`no button leads out of ${layer}`);
  }
  // If the watcher is missing, `need` has reported it, so its animations aren't checked.
  const watcher = facts.find('character1');
  for (const label of ['iddle1', 'turn', 'angry'])
    if (watcher && !facts.plays(watcher, label)) facts.fault(`the watcher can't play "${label}"`);
  facts.needSound(facts.setup.cheatingModeData!.cheatingSound?.name, 'cheating');
}

function checkHidden(facts: LevelFacts): void {
  const { iconName, numHiddenObjects, tutor3DTarget, tutorIconTarget } = facts.setup.hiddenObjectSimpleConfig!;
  const icons = facts.elements.filter(({ name }) => name === iconName).length;
  // For 5 hidden objects, 1 to 5 elements may have the name of the icon.
  if (!icons || icons > numHiddenObjects) facts.fault(`${icons} icons for ${numHiddenObjects} hidden objects`);
  if (!facts.setup.has3DScene) facts.fault('hidden objects need has3DScene');
  // The hint is optional, so its elements are only needed if `tutor3DTarget` is set.
  if (tutor3DTarget) for (const name of [tutor3DTarget, tutorIconTarget ?? '']) facts.need(name, 'the hint');
}
