import type { Container } from 'pixi.js';

/** Whether anything in it looks other than when it was last drawn. */
export function hasChanged({ parentRenderGroup: group }: Container): boolean {
  // The first drawing makes the group.
  if (!group || group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  return Object.values(group.childrenToUpdate).some(({ index }) => index > 0);
}
