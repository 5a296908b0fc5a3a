import { renderBackground } from '../../../kits/canvas-studio/background.ts';
import type { Picture } from '../../../kits/canvas-studio/frames.ts';
import { BOARDS, ROOF, STRETCH } from '../hall-shape.ts';
import type { TableTennis } from '../world.ts';

const WALLS = ['tableBg0', 'tableBg1', 'tableBg2', 'tableBg3', 'tableBg4'] as const;
const SHADOW = 'rgba(46, 10, 40, 0.6)';

/** The background of a screen: the menu picture, or the hall in which a cup is played. */
export class Background {
  readonly wallId: number;
  private wall: { picture: HTMLCanvasElement; from: Picture } | undefined;

  constructor(private readonly game: TableTennis) {
    this.wallId = game.oGameData.cupId % WALLS.length;
  }

  renderMenu(): void {
    const { ctx, assetLib } = this.game.studio;
    renderBackground(ctx, assetLib.getImg('background'));
  }

  /** The hall moves with the camera, half as far as the table. A narrow screen shows only the middle of the wall. */
  renderGame(): void {
    const { studio, pictures, match } = this.game;
    const { width, height } = studio.canvas;
    const { offsetY } = match!.tableTop;
    studio.ctx.fillStyle = ROOF;
    studio.ctx.fillRect(0, 0, width, height);
    const floorTop = height / 4 - 27 + 25 * offsetY;
    pictures.at('tableBgBottom', 0, floorTop, width, (height - floorTop) * (1 + offsetY / 3) * 1.1);
    const wall = this.getWall();
    const seen = Math.min(wall.width, width / STRETCH);
    const top = height / 4 - 220 + 25 * offsetY;
    studio.ctx.drawImage(wall, (wall.width - seen) / 2, 0, seen, wall.height, 0, top, width, wall.height);
  }

  /** The wall without its floor. It is cut out again when the real sheet replaces a blank one. */
  private getWall(): HTMLCanvasElement {
    const from = this.game.pictures.sheet(WALLS[this.wallId]!).img;
    if (this.wall?.from !== from) this.wall = { picture: this.cutWall(from), from };
    return this.wall!.picture;
  }

  /** Cuts the floor off the wall, and adds the shadow of the boards. */
  private cutWall(sheet: Picture): HTMLCanvasElement {
    const { x, y, width, height } = this.game.pictures.frame(WALLS[this.wallId]!);
    const wall = Object.assign(document.createElement('canvas'), { width, height });
    const context = wall.getContext('2d')!;
    const { foot, half, nearest } = BOARDS;
    context.beginPath();
    context.moveTo(0, 0);
    context.lineTo(width, 0);
    context.lineTo(width, nearest);
    context.lineTo(width / 2 + half, foot);
    context.lineTo(width / 2 - half, foot);
    context.lineTo(0, nearest);
    Object.assign(context, { shadowColor: SHADOW, shadowBlur: 10, shadowOffsetY: 7 });
    context.fill();
    context.shadowColor = 'transparent';
    context.clip();
    context.drawImage(sheet, x, y, width, height, 0, 0, width, height);
    return wall;
  }
}
