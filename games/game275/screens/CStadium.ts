import { type Container, Sprite } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { getSprite, globals, hasSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { settings, visit } from '../globals.ts';
import { AREA, landingOf } from '../rules/landing.ts';
import type { StadiumView } from '../rules/Match.ts';
import type { CGame } from './CGame.ts';
import { CPanel } from './CPanel.ts';
import { CStadiumBall } from './CStadiumBall.ts';

/**
 * Pictures of the areas, in the order of `AREA`: `crowd_left` shows the stands on the right. Windows can be wider than
 * the canvas, and so are these pictures.
 */
const PICTURES = ['area_bottom', 'area_top', 'crowd_left', 'crowd_right'];
const PLACE = { x: -480, y: 300, fine: 0.75 };
const PALE = 0.5;
const FLASH = 0.3;
/** Smallest distance between a ball that lands and the edge of the visible area. */
const IN_SIGHT = 42;

const areThere = () => ['air_view', 'air_around', ...PICTURES].every(hasSprite);

/** The view of the stadium from above. It shows where a hit lands, and the points for it. */
export class CStadium implements StadiumView {
  _iArea = 0;
  _bUpdate = false;
  _oBall: CStadiumBall | null = null;
  private readonly layer: Layer;
  private areas: Sprite[] = [];
  private sparks: Sparks | undefined;
  /** Whether the view was built with all its pictures. */
  private isWhole = false;

  constructor(parent: Container) {
    visit.s_oStadium = this;
    this.layer = new Layer(parent);
    // The pictures may still be loading. They aren't needed yet, because nobody can hit a ball in the first seconds.
    if (areThere()) this.build();
    this.setInvisible();
  }

  private build(): void {
    const { layer } = this;
    this.isWhole = areThere();
    for (const older of layer.removeChildren()) older.destroy({ children: true });
    addBackground(layer, 'air_view', 'air_around');
    this.areas = PICTURES.map((name) => {
      const area = layer.addChild(new Sprite({ texture: getSprite(name), scale: 1 / PLACE.fine }));
      area.position.set(PLACE.x, PLACE.y);
      area.alpha = PALE;
      return area;
    });
    this.sparks = new Sparks(layer, layer.tweens, { hasLight: false });
  }

  setVisible(): void {
    // On a slow connection, the pictures may have arrived after the constructor ran.
    if (!this.isWhole) this.build();
    this.layer.visible = true;
  }

  setInvisible(): void {
    this.layer.visible = false;
    this._oBall?.unload();
    this._oBall = null;
  }

  viewAndGetScore(value: number, end: Spot): void {
    const { area, ...landing } = landingOf(settings, value, end.x);
    const [at, bounce] = [landing.at, landing.bounce].map((spot) => this.inSight(spot, landing.at)) as [Spot, Spot];
    if (area === AREA.right || area === AREA.left) visit.s_bBounce = false;
    this._iArea = area;
    const plate = { x: settings.START_POINT_STADIUM_X, y: settings.START_POINT_STADIUM_Y };
    this._oBall?.unload();
    this._oBall = new CStadiumBall(plate, at, bounce, this.layer, area, value);
    this._bUpdate = true;
  }

  update(): void {
    if (this._bUpdate) this._oBall?.update();
  }

  /** Phones crop the sides of the field. This moves a point inwards, as far as `landing` must move to be visible. */
  private inSight({ x, y }: Spot, landing: Spot): Spot {
    const { left, right } = seenArea();
    return { x: x + Math.max(left + IN_SIGHT, Math.min(right - IN_SIGHT, landing.x)) - landing.x, y };
  }

  draw(between: number): void {
    this._oBall?.draw(between);
  }

  /** Flashes the area twice, then shows the points. */
  viewAreaEffect(area: number, points: number): void {
    const { layer, sparks } = this;
    const at = this._oBall?._pEndPoint;
    if (at && area >= AREA.right) sparks?.fly(at, true);
    layer.tweens.to(this.areas[area]!, { alpha: 1 }, FLASH, {
      repeat: 3,
      reflect: true,
      done: () => {
        new CPanel(points);
        (globals.s_oGame as CGame)._setScore(points);
      },
    });
  }
}
