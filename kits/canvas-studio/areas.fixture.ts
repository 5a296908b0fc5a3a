import type { OpenGame } from '../../tools/bed/open-game.ts';

/** In a browser: waits for the first area with this name, and taps its middle. */
export async function tapArea(game: OpenGame, name: string): Promise<void> {
  const area = `window.userInput?.aHitAreas.find(({ id }) => id === "${name}")`;
  // While a screen waits for its pictures, it isn't visible and ignores taps.
  await game.until(`!window.isWaiting && ${area}`, 30);
  const [x, y] = await game.read<[number, number]>(`${area}.middle(canvas)`);
  const [scale, left, top] = await game.read<[number, number, number]>('[canvasScale, canvasX, canvasY]');
  await game.tap(x / scale + left, y / scale + top);
}
