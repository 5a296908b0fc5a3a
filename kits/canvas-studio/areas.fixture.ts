import type { OpenGame } from '../../tools/bed/open-game.ts';

/** In a browser: taps the first area of this name as soon as it is there, wherever it lies. */
export async function tapArea(game: OpenGame, name: string): Promise<void> {
  const area = `window.userInput?.aHitAreas.find(({ id }) => id === "${name}")`;
  // A screen that still waits for its pictures isn't seen, and hears nothing.
  await game.until(`!window.isWaiting && ${area}`, 30);
  const [x, y] = await game.read<[number, number]>(`${area}.middle(canvas)`);
  const [scale, left, top] = await game.read<[number, number, number]>('[canvasScale, canvasX, canvasY]');
  await game.tap(x / scale + left, y / scale + top);
}
