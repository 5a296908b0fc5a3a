import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Converts a place in the game (1920 × 1080 pixels, or 1080 × 1920 upright) to pixels of the page. */
export async function placeOf(game: OpenGame, x: number, y: number): Promise<[number, number]> {
  const { w, h, width, height } = await game.read<Record<'w' | 'h' | 'width' | 'height', number>>(
    '({ w: innerWidth, h: innerHeight, width: game.width, height: game.height })',
  );
  const scale = Math.min(w / width, h / height);
  return [(w - width * scale) / 2 + x * scale, (h - height * scale) / 2 + y * scale];
}

const tapAt = async (game: OpenGame, x: number, y: number) => game.tap(...(await placeOf(game, x, y)));

type Place = readonly [number, number];
/** Places of the menu's buttons, with the device on its side (lying) or upright. */
const BUTTONS: Record<'lying' | 'upright', { start: Place; modes: Record<1 | 2, Place> }> = {
  lying: { start: [960, 900], modes: { 1: [960, 590], 2: [960, 815] } },
  upright: { start: [540, 1450], modes: { 1: [540, 900], 2: [540, 1200] } },
};

/** Starts a match from the menu. */
export async function choose(game: OpenGame, mode: 1 | 2): Promise<void> {
  const { start, modes } = BUTTONS[(await game.read('game.width < game.height')) ? 'upright' : 'lying'];
  await tapAt(game, ...start);
  // The files for these buttons, and then for the match, may still be loading.
  const buttons = 'game.states.get("mainMenu").versusComputer';
  await game.until(`${buttons}.visible && ${buttons}.alpha === 1`, 60);
  await tapAt(game, ...modes[mode]);
  await game.until('window.gameInfo && gameInfo.gameRunning', 60);
  await game.wait(1.6);
}

/** Points the mouse at a place of the table, in table units, and strikes. `pull` is a share of the full pull. */
export async function strikeAt(game: OpenGame, to: { x: number; y: number }, pull: number): Promise<void> {
  const ball = await game.read<{ x: number; y: number }>(
    '({ x: gameInfo.ballArray[0].position.x, y: gameInfo.ballArray[0].position.y })',
  );
  const long = Math.hypot(to.x - ball.x, to.y - ball.y);
  const [dx, dy] = [(to.x - ball.x) / long, (to.y - ball.y) / long];
  // Begin away from the ball. Otherwise the press would pick up the ball.
  const at = (far: number) => placeOf(game, 960 + ball.x / 100 + dx * far, 465 + ball.y / 100 + dy * far);
  await game.page.mouse.move(...(await at(100)));
  await game.wait(0.1);
  await game.page.mouse.down();
  await game.wait(0.1);
  await game.page.mouse.move(...(await at(100 - 180 * pull)));
  await game.wait(0.1);
  await game.page.mouse.up();
}

export default {
  ready:
    'window.game && game.state.current === "mainMenu" && game.stage.children[0]?.children.every(({ alpha }) => alpha > 0.9)',
  async toPlay(game) {
    await choose(game, 1);
  },
  async play(game) {
    // The computer may have the break. After a foul, a new rack follows.
    await game.until('gameInfo.shotReset && (gameInfo.turn === "p1" || gameInfo.shotNum > 0)', 60);
    if (await game.read('gameInfo.turn === "p1"')) await strikeAt(game, { x: 34500, y: 0 }, 1);
    await game.wait(3);
  },
} satisfies Way;
