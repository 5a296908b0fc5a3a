/*
 * Checks the tools of a level in both directions: an element named like a tool needs a record, and
 * a record needs its element. Each matched record is then checked by its action, which decides the
 * keys, targets and animations it needs. Scripts inside a record go through `checkActions`, and
 * faults end up in the shared `LevelFacts`.
 */
import type { ToolRecord } from '../setup.ts';
import { checkActions } from './check-actions.ts';
import type { LevelFacts } from './level-facts.ts';

/** Checks whether a level contains everything that its tools need. */
export function checkTools(facts: LevelFacts): void {
  const { tools = {} } = facts.setup;
  // Finds "tool" with a number anywhere in a name, in upper or lower case. Names with "_shaddow"
  // are left out, so they need no record.
  const elements = facts.elements.filter(({ name }) => /tool\d+/i.test(name) && !name.includes('_shaddow'));
  const names = elements.map(({ name }) => name);
  for (const name of names) if (!tools[name]) facts.fault(`the tool "${name}" has no record`);
  for (const [name, record] of Object.entries(tools))
    if (names.includes(name)) checkTool(facts, name, record);
    else facts.fault(`no element is the tool "${name}"`);
}

function checkTool(facts: LevelFacts, name: string, record: ToolRecord): void {
  const { action, target = [], label = [], sequenceIndex = [1], dragSound, removeSound } = record;
  // `target` and `label` can be one text or a list. After `flat`, both are lists and can be
  // matched by place.
  const targets = [target].flat();
  const labels = [label].flat();
  // Reports either that the record lacks the key or that the level lacks the element, so a missing
  // key isn't searched as a name.
  const element = (called: string | undefined, whatFor: string) =>
    called === undefined ? facts.fault(`${name} has no ${whatFor}`) : facts.need(called, `${name}, ${whatFor},`);
  for (const key of ['initActions', 'endActions', 'mainAction', 'completeAction'] as const)
    checkActions(facts, record[key], `${name}.${key}`);
  for (const sound of [dragSound, removeSound]) facts.needSound(sound?.name, name);
  if (record.tutorName) element(record.tutorName, 'tutorName');
  if (action === 'ACTION') {
    if (!record.mainAction) facts.fault(`${name} has no mainAction`);
    // An ACTION tool works through its script alone, so the checks of targets below don't apply to
    // it.
    return;
  }
  if (!targets.length) facts.fault(`${name} has no target`);
  // These actions need a target for each step. Without `sequenceIndex` there is one step; with [1,
  // 2, 3], two targets are too few.
  const perStep = ['MASK_DRAW', 'MASK_ERASE', 'HIT_HITZONE_ANIMATION'].includes(action);
  if (perStep && targets.length < sequenceIndex.length) facts.fault(`${name} has fewer targets than steps`);
  for (const [i, called] of targets.entries()) {
    if (called.startsWith('3D:') || called === 'PREVIOUS') continue;
    if (action === 'OBJECTS_REMOVE') {
      // Here the target is only the start of names: "nut" fits "nut_1" but not "nut" itself.
      if (!facts.elements.some((each) => new RegExp(`${called}_.+`, 'i').test(each.name)))
        facts.fault(`${name}: nothing is called "${called}_…"`);
    } else if (action === 'HIT_HITZONE_ANIMATION') {
      // A label belongs to the target at the same place in the list. If the target is a layer or a
      // folder, one element that can play the label is enough.
      if (!facts.targets(called).some((each) => facts.plays(each, labels[i] ?? '')))
        facts.fault(`${name}: nothing of "${called}" plays "${labels[i] ?? ''}"`);
    } else element(called, 'target');
  }
  if (action === 'MASK_DRAW' || action === 'MASK_ERASE') {
    element(record.brushObject, 'brushObject');
    element(record.dragingObject, 'dragingObject');
    // The target with the fewest frames sets the limit: with clips of 3 and 5 frames, `maskIndex`
    // can be 1 to 3. A missing target counts as 0 frames, so no index fits.
    const frames = Math.min(
      ...targets
        .filter((called) => called !== 'PREVIOUS')
        .map((called) => facts.clipOf(facts.find(called))?.totalFrames ?? 0),
    );
    // If each target is PREVIOUS, no clip is known here and `maskIndex` isn't checked. Otherwise a
    // missing index counts as 0 and is a fault.
    if (
      targets.some((called) => called !== 'PREVIOUS') &&
      !((record.maskIndex ?? 0) >= 1 && record.maskIndex! <= frames)
    )
      facts.fault(`${name}: maskIndex is no frame of its target`);
  }
  if (action === 'HIT_HITZONE') {
    element(record.dragingObject, 'dragingObject');
    // A count of 0 is reported like a missing one.
    if (!record.hitCounter) facts.fault(`${name} has no hitCounter`);
    if (record.noHitTutor) element(record.noHitTutor, 'noHitTutor');
    const bar = record.progressBar;
    // The bar itself isn't searched, only its fill under either of two names.
    if (bar && !facts.find(`${bar}_fill`) && !facts.find(`${bar}_fill_hidden`))
      facts.fault(`${name}: "${bar}" has no fill`);
  }
}
