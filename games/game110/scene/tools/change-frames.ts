import type { Node3D } from '../nodes.ts';

interface Group {
  curFrame: number;
  /** The objects of each version, by its number. A version without objects shows nothing. */
  objects: (Node3D[] | undefined)[];
}

const ENDING = '_changeFrame';

/**
 * Groups of objects of which only one version is visible at a time. An object's name consists of the group's name, the
 * version's number and "_changeFrame".
 */
export class ChangeFrames {
  private readonly groups = new Map<string, Group>();

  constructor(nodes: readonly Node3D[]) {
    for (const node of nodes) {
      if (!node.name.endsWith(ENDING)) continue;
      node.name = node.name.slice(0, -ENDING.length);
      const parts = /^(.*?)(\d+)$/.exec(node.name);
      if (!parts) continue;
      const [, text = '', number] = parts;
      const group = this.groups.get(text) ?? { curFrame: 0, objects: [] };
      this.groups.set(text, group);
      (group.objects[Number(number)] ??= []).push(node);
    }
    this.reset();
  }

  /** Shows the next version. Returns the first object of the group, or null if the group is unknown. */
  next(name: string): Node3D | null {
    const group = this.groups.get(name);
    if (!group) return null;
    group.curFrame = (group.curFrame + 1) % group.objects.length;
    show(group);
    return this.firstOf(name);
  }

  firstOf(name: string): Node3D | null {
    return this.groups.get(name)?.objects.find((objects) => objects?.length)?.[0] ?? null;
  }

  frameOf(name: string): number {
    return this.groups.get(name)?.curFrame ?? 0;
  }

  reset(): void {
    for (const group of this.groups.values()) {
      group.curFrame = 0;
      show(group);
    }
  }
}

function show({ curFrame, objects }: Group): void {
  objects.forEach((nodes, frame) => {
    for (const node of nodes ?? []) node.visible = frame === curFrame;
  });
}
