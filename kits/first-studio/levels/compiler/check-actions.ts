/*
 * Checks the lines of one script without running them. Lines are parsed first, then the names of
 * sequences are compared with the steps that lead to them, and at last each line is checked by its
 * target, kind and values. Faults are collected in the `LevelFacts` of the level, so a wrong line
 * doesn't hide the faults of later ones.
 */
import { EVENTS, SCREENS } from '../../../../shell/sdk-names.ts';
import { type ActionLine, frameOrLabel, isOwnStep, readLine } from '../action-line.ts';
import type { LevelFacts } from './level-facts.ts';

const ELEMENT_KINDS = ['fade', 'gotoAndPlay', 'gotoAndPlayIfNot', 'gotoAndStop', 'hide', 'show', 'play', 'stop'];
/** Sequences that the kit starts by itself. */
const CALLED = ['onWinner1', 'onWinner2'];

/** Checks whether a script can run to its end. */
export function checkActions(facts: LevelFacts, lines: readonly string[] | undefined, where: string): void {
  const read: ActionLine[] = [];
  for (const line of lines ?? [])
    try {
      read.push(readLine(line));
    } catch {
      // The line is left out of `read`, so its sequence and its `onEnd` steps are unknown to the
      // checks below and can cause further faults.
      facts.fault(`${where}: can't read "${line}"`);
    }
  const names = new Set(read.map(({ seqName }) => seqName));
  // The called sequences count as wanted, so they aren't reported as unreachable. They may also be
  // missing, which is why the next loop skips them.
  const wanted = new Set([...CALLED, ...read.flatMap(({ onEnd }) => onEnd ?? [])]);
  for (const step of wanted)
    if (!isOwnStep(step) && !names.has(step) && !CALLED.includes(step)) facts.fault(`${where}: no sequence "${step}"`);
  // Sequences called "now", in upper or lower case, need no step that leads to them. A lone
  // `late.delay.delay(1)` is a fault, because no `onEnd` names "late".
  for (const name of names)
    if (name.toLowerCase() !== 'now' && !wanted.has(name)) facts.fault(`${where}: nothing leads to "${name}"`);
  for (const line of read) checkLine(facts, line, `${where}, ${line.seqName}`);
}

/**
 * The order of the branches matters: special targets such as "delay" or "sound" must be sorted out
 * before the target is searched among the elements, where they would be reported as missing.
 */
function checkLine(facts: LevelFacts, line: ActionLine, where: string): void {
  const { target, kind, values } = line;
  const [first = ''] = values.split(/[\s,]+/);
  const expect = (isRight: boolean, fault: string) => isRight || facts.fault(`${where}: ${fault}`);
  // Fractions are written with a comma because `readLine` splits a line at its dots: `delay(0,5)`
  // passes, but `delay(0.5)` can't be read at all.
  const isNumber = /^-?\d+(,\d+)?$/.test(values);
  if (target === 'delay') expect(kind.toLowerCase() === 'delay' && isNumber, 'a delay takes seconds');
  else if (target === 'sound') {
    expect(kind === 'play' || kind === 'stop', `a sound can't ${kind}`);
    facts.needSound(first, where);
  } else if (target === 'score') expect(kind === 'count', `a score can't ${kind}`);
  else if (target === 'config') checkConfig(facts, kind.toLowerCase(), values, expect);
  else if (target === 'assemblerConfig')
    expect(/^(restartlastassemblerlevel|start(one|two)playerfight)$/i.test(kind), `no kind "${kind}"`);
  else if (/^3danim$/i.test(target) || target === 'rewardedVideo' || /3d:/i.test(target)) return;
  else if (!facts.targets(target).length) facts.fault(`${where}: no element "${target}"`);
  else if (kind === 'scale' || kind === 'move') expect(/^-?\d+(\s*,\s*-?\d+)*$/.test(values), `${kind} takes numbers`);
  else {
    expect(ELEMENT_KINDS.includes(kind), `no kind "${kind}"`);
    const frame = frameOrLabel(values);
    // The other kinds name no frame, so their values aren't checked.
    if (!kind.startsWith('gotoAnd')) return;
    for (const element of facts.targets(target)) {
      // Frames count from 0: in a clip of 10 frames, 9 passes and 10 is a fault. An element
      // without a known clip has 0 frames. A name must belong to an animation with both a start
      // and an end.
      const has =
        typeof frame === 'number' ? frame < (facts.clipOf(element)?.totalFrames ?? 0) : facts.plays(element, frame);
      expect(has, `"${element.name || target}" has no frame "${values}"`);
    }
  }
}

function checkConfig(
  facts: LevelFacts,
  kind: string,
  values: string,
  expect: (isRight: boolean, fault: string) => unknown,
): void {
  const [first = ''] = values.split(',').map((value) => value.trim());
  const { levels } = facts.pack;
  // Levels are found by name and not by place: `gotolevel(7)` needs a level called "level7".
  if (kind === 'gotolevel' || kind === 'setnextbtnlevel')
    expect(
      levels.some(({ name }) => name === `level${first}`),
      `no level ${first}`,
    );
  else if (kind === 'call') expect(facts.around.functions?.includes(first) === true, `no function "${first}"`);
  else if (kind === 'track')
    expect(([...EVENTS, ...SCREENS] as string[]).includes(first), `the host knows no "${first}"`);
  else expect(kind === 'makescreenshot', `no kind "${kind}"`);
}
