import type { ClassRecord, ElementRecord, LevelPack, LevelRecord } from '../pack.ts';
import { type LevelSetup, readSetup } from '../setup.ts';
import type { Surroundings } from './source.ts';

/** What the checks of a level ask. */
export class LevelFacts {
  readonly faults: string[] = [];
  readonly setup: LevelSetup;
  /** As the player's device finds them. */
  readonly elements: readonly ElementRecord[];

  constructor(
    readonly pack: LevelPack,
    readonly level: LevelRecord,
    readonly around: Surroundings,
  ) {
    this.setup = readSetup(level.levelSetup);
    this.elements = [...level.elements].reverse();
  }

  fault(text: string): void {
    this.faults.push(`${this.level.name}: ${text}`);
  }

  find(name: string): ElementRecord | undefined {
    return this.elements.find((element) => element.name === name);
  }

  clipOf(element: ElementRecord | undefined): ClassRecord | undefined {
    return element && this.pack.classes[element.element.libName];
  }

  /** "layer:NAME", "folder:NAME" or one name. */
  targets(target: string): readonly ElementRecord[] {
    const [kind, name] = target.split(':');
    if (name !== undefined && kind === 'layer') return this.elements.filter(({ layer }) => layer === name);
    if (name !== undefined && kind === 'folder') return this.elements.filter(({ folder }) => folder === name);
    return this.elements.filter((element) => element.name === target).slice(0, 1);
  }

  /** Whether the element has an animation of that name. */
  plays(element: ElementRecord | undefined, label: string): boolean {
    const own = (this.clipOf(element)?.labels ?? []).filter(({ name }) => name.startsWith(`${label}_`));
    return own.some(({ name }) => name.includes('_end')) && own.some(({ name }) => !name.includes('_end'));
  }

  /** Says what is missing: an element, or one in a folder or on a layer. */
  need(
    name: string,
    whatFor: string,
    where: Partial<Pick<ElementRecord, 'folder' | 'layer'>> = {},
  ): ElementRecord | undefined {
    const { folder, layer } = where;
    const found = this.elements.find(
      (element) =>
        element.name === name &&
        (folder === undefined || element.folder === folder) &&
        (layer === undefined || element.layer === layer),
    );
    const place = folder ? ` in folder ${folder}` : layer ? ` on layer ${layer}` : '';
    if (!found) this.fault(`${whatFor} needs an element "${name}"${place}`);
    return found;
  }

  needSound(name: string | undefined, whatFor: string): void {
    const { sounds } = this.around;
    if (name && sounds && !sounds.includes(name)) this.fault(`${whatFor}: no sound "${name}"`);
  }
}
