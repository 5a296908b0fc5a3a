/** A line of a level's scripts: "SEQUENCE.TARGET.KIND(VALUES).onEnd(STEP, STEP)". */
export interface ActionLine {
  seqName: string;
  target: string;
  kind: string;
  values: string;
  /** Steps that run when the action has ended. Null if the line has no `onEnd`. */
  onEnd: string[] | null;
}

/** Throws an error if the line can't be read. */
export function readLine(line: string): ActionLine {
  const [seqName = '', target = '', call = '', ...rest] = line.split('.');
  const [, kind, values] = /^([\s\S]*)\(([^)]*)\)/.exec(call) ?? [];
  if (kind === undefined || values === undefined) throw new Error(`Action: can't read '${line}'`);
  const end = rest.map((piece) => /onEnd\s*\(([^)]*)\)/i.exec(piece)?.[1]).find((steps) => steps !== undefined);
  return {
    seqName,
    target,
    kind: kind.trim(),
    values: values.trim(),
    onEnd: end === undefined ? null : end.split(',').map((step) => step.trim()),
  };
}

/** A frame number, or the name of an animation. */
export function frameOrLabel(text: string): number | string {
  const frame = Number.parseInt(text, 10);
  return String(frame) === text ? frame : text;
}

/** Steps in `onEnd` that the kit itself handles. All other steps are names of sequences. */
const OWN_STEPS = ['activate', 'hideLastMask', 'nextTool', 'unblockTool'] as const;
export type OwnStep = (typeof OWN_STEPS)[number];
export const isOwnStep = (step: string): step is OwnStep => (OWN_STEPS as readonly string[]).includes(step);
