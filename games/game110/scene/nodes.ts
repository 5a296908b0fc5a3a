import { Group, type Material, type Mesh, Object3D, type ShaderMaterial } from 'three';

// The objects of the scene that the game finds by name. They use the coordinates of the lane: z runs towards the pins.

/** Plays the animations of an object by their names. */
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

/** Adds `alpha` to the material of a mesh, because level data uses this name for its opacity. */
export function fading(mesh: Mesh): void {
  const material = mesh.material as ShaderMaterial;
  Object.defineProperty(material, 'alpha', {
    get: () => material.opacity,
    set: (alpha: number) => {
      material.transparent = alpha < 1;
      material.opacity = alpha;
      // Our own shaders don't know the material's `opacity`.
      if (material.uniforms?.alpha) material.uniforms.alpha.value = alpha;
    },
  });
}

/** An invisible object for a pin or a ball. The hall draws the pin or the ball at its position. */
export const marker = (name: string, x = 0, y = 0, z = 0): Node3D => {
  const node = named(new Object3D(), name);
  node.position.set(x, y, z);
  return node as Node3D;
};

export const container = (level: number): Group => named(new Group(), `level${level}`);
