import { Group, type Material, type Mesh, Object3D, type ShaderMaterial } from 'three';

// Everything in the scene that others find by name. Its places are the lane's: z runs towards the pins.

/** Plays an object's movements by name; `move` gets the seconds since its start. */
export interface Animator {
  readonly names: readonly string[];
  play(name: string): void;
  update(milliseconds: number): void;
}

export type Node3D = Object3D & { material?: Material & { alpha: number }; animator?: Animator };
export type MeshNode = Node3D & Mesh;

export const isMesh = (node: object): node is MeshNode => (node as Mesh).isMesh === true;

export function isSeen(node: Object3D | null): boolean {
  for (; node; node = node.parent) if (!node.visible) return false;
  return true;
}

export function named<Node extends Object3D>(node: Node, name: string): Node {
  node.name = name;
  return node;
}

/** Its material fades by `alpha`, as level data knows it. */
export function fading(mesh: Mesh): void {
  const material = mesh.material as ShaderMaterial;
  Object.defineProperty(material, 'alpha', {
    get: () => material.opacity,
    set: (alpha: number) => {
      material.transparent = alpha < 1;
      material.opacity = alpha;
      // Our own programs know nothing of the material's field.
      if (material.uniforms?.alpha) material.uniforms.alpha.value = alpha;
    },
  });
}

/** A pin or a ball: the hall draws it where this stands. */
export const marker = (name: string, x = 0, y = 0, z = 0): Node3D => {
  const node = named(new Object3D(), name);
  node.position.set(x, y, z);
  return node as Node3D;
};

export const container = (level: number): Group => named(new Group(), `level${level}`);
