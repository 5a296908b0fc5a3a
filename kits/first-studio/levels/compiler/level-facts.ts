import type { ClassRecord, ElementRecord, LevelPack, LevelRecord } from '../pack.ts';
import { type LevelSetup, readSetup } from '../setup.ts';
import type { Surroundings } from './source.ts';

/** The data of one level, with the searches that its checks need. */
export class LevelFacts {
  readonly faults: string[] = [];
  readonly setup: LevelSetup;
  /** In the order in which the running game searches them. */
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

  /** Returns the elements for a target: "layer:NAME", "folder:NAME" or the name of one element. */
  targets(target: string): readonly ElementRecord[] {
    const [kind, name] = target.split(':');
    if (name !== undefined && kind === 'layer') return this.elements.filter(({ layer }) => layer === name);
    if (name !== undefined && kind === 'folder') return this.elements.filter(({ folder }) => folder === name);
    return this.elements.filter((element) => element.name === target).slice(0, 1);
  }

  /** Whether the element has an animation with that name. */
  plays(element: ElementRecord | undefined, label: string): boolean {
    const own = (this.clipOf(element)?.labels ?? []).filter(({ name }) => name.startsWith(`${label}_`));
    return own.some(({ name }) => name.includes('_end')) && own.some(({ name }) => !name.includes('_end'));
  }

  /**
   * Returns the element with this name, on this layer and in this folder if they are given. Reports a fault if it is
   * missing.
   */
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
