import type { TableTennis } from '../world.ts';

/** The dark under the roof, as the pictures of the walls have it at their top. */
const ROOF = '#0d1440';
/** The walls are stored narrower than they are shown. An upright phone sees their middle. */
const STRETCH = 1.7;
const WALLS = ['tableBg0', 'tableBg1', 'tableBg2', 'tableBg3', 'tableBg4'] as const;

/** What lies behind a screen: the picture of the menus, or the hall in which a cup is played. */
export class Background {
  readonly wallId: number;

  constructor(private readonly game: TableTennis) {
    this.wallId = game.oGameData.cupId % WALLS.length;
  }

  /** Stretched over the canvas. */
  renderMenu(): void {
    const { ctx, canvas, assetLib } = this.game.studio;
    ctx.drawImage(assetLib.getImg('background'), 0, 0, canvas.width, canvas.height);
  }

  /** The hall moves with the camera, half as far as the table. */
  renderGame(): void {
    const { studio, pictures, match } = this.game;
    const { width, height } = studio.canvas;
    const { offsetY } = match!.tableTop;
    const wall = WALLS[this.wallId]!;
    studio.ctx.fillStyle = ROOF;
    studio.ctx.fillRect(0, 0, width, height);
    const floorTop = height / 4 - 27 + 25 * offsetY;
    pictures.at('tableBgBottom', 0, floorTop, width, (height - floorTop) * (1 + offsetY / 3) * 1.1);
    const frame = pictures.frame(wall);
    const seen = Math.min(1, width / STRETCH / frame.width);
    pictures.middle(wall, seen, 0, height / 4 - 220 + 25 * offsetY, width, frame.height);
  }
}
