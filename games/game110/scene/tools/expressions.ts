import type { Random } from '../../../../platform/random.ts';
import type { Node3D } from '../nodes.ts';

const OPEN = { least: 1000, most: 5000 };
const SHUT = 300;
const SMILE = 1500;
/** 1/60 second counts as 17 milliseconds. */
const FRAME = 17;
const SIXTIETH = 1000 / 60;

interface Blinker {
  /** The meshes of the face with closed eyes, and with open eyes. */
  mesh1: Node3D[];
  mesh2: Node3D[];
  timeToBlink: number;
  state: 0 | 1;
}

/** Faces that blink now and then, and smile after a success. */
export class Expressions {
  readonly blinkers = new Map<string, Blinker>();
  readonly smileMeshes: Node3D[] = [];
  isSmile = false;
  timeToEndSmile = 0;

  constructor(private readonly random: Random) {}

  /** Adds a mesh to its face. Returns whether the name of the mesh belongs to a face. */
  take(mesh: Node3D): boolean {
    if (mesh.name.endsWith('_smile')) {
      mesh.visible = false;
      this.smileMeshes.push(mesh);
      return true;
    }
    const [, name, which] = /^(.*)_blink_([12])$/.exec(mesh.name) ?? [];
    if (name === undefined) return false;
    const blinker = this.blinkers.get(name) ?? { mesh1: [], mesh2: [], timeToBlink: 0, state: 1 };
    this.blinkers.set(name, blinker);
    blinker[which === '1' ? 'mesh1' : 'mesh2'].push(mesh);
    return true;
  }

  begin(): void {
    for (const blinker of this.blinkers.values()) {
      for (const mesh of blinker.mesh2) mesh.visible = false;
      blinker.timeToBlink = this.openTime();
    }
  }

  reset(): void {
    this.endSmile();
    this.updateBlinkers(0, true);
  }

  smile(): void {
    this.timeToEndSmile = SMILE;
    if (this.isSmile) return;
    this.isSmile = true;
    for (const mesh of this.smileMeshes) mesh.visible = true;
    this.updateBlinkers(0, true);
  }

  frame(milliseconds = SIXTIETH): void {
    const time = (FRAME * milliseconds) / SIXTIETH;
    if (this.isSmile) this.timeToEndSmile -= time;
    const isOver = this.isSmile && this.timeToEndSmile <= 0;
    if (isOver) this.endSmile();
    this.updateBlinkers(time, isOver);
  }

  private endSmile(): void {
    this.isSmile = false;
    for (const mesh of this.smileMeshes) mesh.visible = false;
  }

  updateBlinkers(time: number, force = false): void {
    for (const blinker of this.blinkers.values()) {
      blinker.timeToBlink -= time;
      const flips = blinker.timeToBlink <= 0;
      if (flips) {
        blinker.state = blinker.state === 1 ? 0 : 1;
        blinker.timeToBlink = blinker.state === 1 ? this.openTime() : SHUT;
      }
      if (!flips && !force) continue;
      for (const mesh of blinker.mesh1) mesh.visible = !this.isSmile && blinker.state === 0;
      for (const mesh of blinker.mesh2) mesh.visible = !this.isSmile && blinker.state === 1;
    }
  }

  private openTime(): number {
    return OPEN.least + this.random() * (OPEN.most - OPEN.least);
  }
}
