import type { Container } from 'pixi.js';

/** Whether anything in it looks other than when it was last drawn. */
export function hasChanged({ parentRenderGroup: group }: Container): boolean {
  // The first drawing makes the group.
  if (!group || group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth]!.index > 0) return true;
  return false;
}
