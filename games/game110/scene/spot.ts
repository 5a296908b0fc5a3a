import { AdditiveBlending, Mesh, PlaneGeometry, ShaderMaterial } from 'three';
import { BALL_RADIUS } from './measures.ts';
import { ORDER } from './order.ts';

/** A ring of light on the boards beneath a ball that waits to be thrown: it shows where the ball hangs. */
export const spot = (): Mesh => {
  const mesh = new Mesh(
    new PlaneGeometry(5 * BALL_RADIUS, 5 * BALL_RADIUS).rotateX(-Math.PI / 2),
    new ShaderMaterial({
      vertexShader: `
        varying vec2 vUv;
        void main() {
          vUv = uv * 2.0 - 1.0;
          gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
        }`,
      fragmentShader: `
        varying vec2 vUv;
        void main() {
          float away = length(vUv);
          float rim = exp(-pow((away - 0.6) / 0.07, 2.0));
          float glow = 0.34 * smoothstep(1.0, 0.2, away);
          gl_FragColor = vec4(vec3(1.0, 0.86, 0.48) * (rim + glow), 1.0);
        }`,
      blending: AdditiveBlending,
      transparent: true,
      depthWrite: false,
    }),
  );
  mesh.position.y = 0.5;
  mesh.renderOrder = ORDER.light;
  return mesh;
};
