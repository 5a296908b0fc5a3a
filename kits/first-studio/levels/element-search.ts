import type { MovieClipExt } from './movie-clip-ext.ts';

/** Finds elements of a level by their names, layers and folders. Results are in the order of the level's list. */
export class ElementSearch {
  constructor(private readonly elements: readonly MovieClipExt[]) {}

  byName(name: string): MovieClipExt | null {
    return this.elements.find((element) => element.name === name) ?? null;
  }

  allByName(name: string): MovieClipExt[] {
    return this.elements.filter((element) => element.name === name);
  }

  inFolder(folder: string): MovieClipExt[] {
    return this.elements.filter(({ groupName }) => groupName === folder);
  }

  onLayer(layer: string): MovieClipExt[] {
    return this.elements.filter(({ layerName }) => layerName === layer);
  }

  /** Finds elements whose names contain a match of this pattern. Upper and lower case are the same. */
  matching(pattern: string): MovieClipExt[] {
    const form = new RegExp(pattern, 'i');
    return this.elements.filter(({ name }) => form.test(name));
  }

  /** Returns the elements for a target: "layer:NAME", "folder:NAME" or the name of one element. */
  targets(target: string): MovieClipExt[] {
    const [kind, name] = target.split(':');
    if (name !== undefined && kind === 'layer') return this.onLayer(name);
    if (name !== undefined && kind === 'folder') return this.inFolder(name);
    const element = this.byName(target);
    return element ? [element] : [];
  }
}
