/*
 * Collects the faults of a built pack as texts and throws nothing for them; `compilePack` turns
 * the list into an error. Clips are checked first, then each level with its own `LevelFacts`. The
 * form of a setup is checked before its meaning, because the later checks read its values without
 * testing their types.
 */
import { type LevelPack, SELECTION_LEVEL } from '../pack.ts';
import { checkActions } from './check-actions.ts';
import { checkModes } from './check-modes.ts';
import { checkTools } from './check-tools.ts';
import { checkForm } from './form.ts';
import { LevelFacts } from './level-facts.ts';
import { SETUP } from './setup-form.ts';
import type { Surroundings } from './source.ts';

/** Returns all faults of a pack that players would notice. */
export function checkPack(pack: LevelPack, around: Surroundings): string[] {
  // A frame holds eight values per picture, so the names are at places 0, 8, 16 and so on. Frames
  // count from 0, so a label at frame 10 of a clip with 10 frames is a fault.
  const faults = Object.entries(pack.classes).flatMap(([name, { frames, labels, totalFrames }]) => [
    ...frames
      .flatMap((frame) => frame.filter((_, i) => i % 8 === 0))
      .filter((image) => !around.pictures[image])
      .map((image) => `clip ${name}: no picture "${image}"`),
    ...labels
      .filter(({ frame }) => frame >= totalFrames)
      .map((label) => `clip ${name}: "${label.name}" lies behind its end`),
  ]);
  pack.levels.forEach((level, i) => {
    const number = /^level(\d+)$/.exec(level.name)?.[1];
    // Only names such as "level3" are tied to a place, here place 3. Levels with other names can
    // stand anywhere.
    if (number !== undefined && Number(number) !== i) faults.push(`${level.name} stands at place ${i}`);
    const facts = new LevelFacts(pack, level, around);
    const wrong = checkForm(facts.setup, SETUP, 'setup');
    for (const fault of wrong) facts.fault(fault);
    // Further checks need a setup in which all values have the right form.
    if (!wrong.length) checkLevel(facts);
    faults.push(...facts.faults);
  });
  if (!pack.levels.some(({ name }) => name === 'level0' || name === SELECTION_LEVEL)) faults.push('there is no level0');
  // Different checks can find the same fault, for example a sound that two tools share, so equal
  // texts are listed once.
  return [...new Set(faults)];
}

function checkLevel(facts: LevelFacts): void {
  const { level, setup, around, elements, pack } = facts;
  if (!around.backgrounds.includes(level.bg.i)) facts.fault(`no background "${level.bg.i}"`);
  for (const { name, element } of elements)
    if (!pack.classes[element.libName]) facts.fault(`"${name}" has no clip "${element.libName}"`);
  for (const element of elements) {
    // Only texts that show digits are checked here: names that contain "_edit" and everything on
    // the layer Simple_Nums.
    if (!element.name.includes('_edit') && element.layer !== 'Simple_Nums') continue;
    const { frames = [] } = facts.clipOf(element) ?? {};
    if (frames.length < 10) facts.fault(`the text "${element.name}" hasn't all digits`);
    // Picks the sixth value of a frame, the tx of its first picture. A centred picture that is 40
    // wide has -20 there, while `fromCorner` gives 0 if no x is set.
    if (frames.some(([, , , , , x]) => Number(x) < 0))
      facts.fault(`the digits of "${element.name}" don't lie fromCorner`);
  }
  facts.needSound(setup.fonSound, 'music');
  checkActions(facts, setup.initAction, 'initAction');
  checkActions(facts, setup.completeAction, 'completeAction');
  for (const [name, lines] of Object.entries(setup.actionBtns ?? {})) {
    facts.need(name, 'actionBtns', { layer: 'ActionBtn' });
    checkActions(facts, lines, `actionBtns.${name}`);
  }
  // A choice button must also be listed in `actionBtns`, where `need` has checked its element.
  for (const name of setup.choiceBtns ?? [])
    if (!setup.actionBtns?.[name]) facts.fault(`choiceBtns: "${name}" has no actions`);
  // Names that start with "3D:" aren't searched among the elements.
  for (const { name } of setup.setsForStars ?? []) if (!name.startsWith('3D:')) facts.need(name, 'setsForStars');
  checkTools(facts);
  checkModes(facts);
}
