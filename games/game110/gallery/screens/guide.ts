import type { Texture } from 'pixi.js';
import type { Localization } from '../../../../kits/first-studio/app/localization.ts';
import { BatchCanvas } from '../../../../kits/first-studio/gfx/batch-canvas.ts';
import { Batching } from '../../../../kits/first-studio/gfx/batching.ts';
import { BitmapNumFont } from '../../../../kits/first-studio/gfx/bitmap-num-font.ts';
import { FrameClip } from '../../../../kits/first-studio/gfx/frame-clip.ts';
import { packPictures } from '../../../../kits/first-studio/gfx/packed-pictures.ts';
import { LevelMain } from '../../../../kits/first-studio/levels/level-main.ts';
import type { ClassRecord } from '../../../../kits/first-studio/levels/pack.ts';
import { Menu } from '../../../../kits/first-studio/menus/menu.ts';
import { BestTime } from '../../../../kits/first-studio/modes/best-time.ts';

const WINDOW = { w: 480, h: 500 };
const LIST = { x: 38, y: 84, w: 404, h: 322 };
const FOOTER = 416;
const ROW = 104;
/** Names of the games with their level and a picture. */
const GAMES = [
  ['paint', 1, 'h_brush'],
  ['wash', 2, 'h_sponge'],
  ['build', 3, 'rollo_head'],
  ['fight', 4, 'spike_head'],
  ['snack', 7, 'fries'],
  ['find', 8, 'find2'],
  ['party', 9, 'partyPin'],
  ['spin', 10, 'arms2'],
] as const;
const TEXT = 0x4a3470;
const ROBOT = 0.3;
const SHADE = 0xa0100c38;
const FADE = 0.18;

/**
 * Explains how to play each game of the gallery, and starts the games. The guide is built again when the size of the
 * screen changes.
 */
export class Guide extends Menu {
  static words: Localization;

  private readonly game = LevelMain.current;
  private readonly light = new BatchCanvas();
  private readonly robot: FrameClip;
  private readonly best: BitmapNumFont;

  constructor() {
    super(LevelMain.current.batch);
    const { words } = Guide;
    this.getFillOverlay(SHADE);
    this.getBimap('guideWindow');
    const list = this.getScrollContainer(LIST.h, LIST.w);
    list.position.set(LIST.x, LIST.y);
    GAMES.forEach(([name, level, image], i) => {
      const row = this.getSprite(list.contSprite);
      row.y = i * ROW;
      const picture = this.addBtnWithPivot(image, true, true, 0, 0, 40, ROW / 2, undefined, row, this.sheetOf(image));
      picture.scale.set(Math.min(70 / picture.width, 78 / picture.height));
      const text = this.addText(18, TEXT, 84, 28, row);
      text.anchor.x = 0;
      text.style.align = 'left';
      text.text = words.getString(`guide_${name}`);
      const play = { callBack: (to: number) => this.play(to), params: [level] };
      this.addTwoStatesBtn('play_up', 'play_down', LIST.w - 72, (ROW - 68) / 2, false, false, play, row);
    });
    this.addButton('close', WINDOW.w - 62, 10, false, false, () => this.leave());
    // The two stars twinkle in turn.
    [64, WINDOW.w - 108].forEach((x, i) => {
      this.addMovieClip('twinkle', 0.3, x, 22, true, 600 * i, 600);
    });

    this.addChild(this.light);
    const sheet = new Batching(this.light, this.lightPictures());
    this.robot = new FrameClip(recordOf(this.game.levelsData.classes.rolloDance!), [sheet]);
    Object.assign(this.robot, { x: WINDOW.w / 2, y: 22, scaleX: ROBOT, scaleY: ROBOT });
    // The fastest assembly, in minutes and seconds.
    this.best = Object.assign(new BitmapNumFont(sheet, 'num_'), {
      align: 'RIGHT',
      width: LIST.x + LIST.w - 20,
      y: FOOTER,
    });
    const { seconds } = new BestTime(this.game.saves);
    if (seconds) this.addText(20, TEXT, 180, FOOTER + 9).text = words.getString('guide_best');
    if (seconds) this.best.text = `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

    this.setUpdateFuntion((milliseconds) => this.drawLight(milliseconds));
    this.remakeThisOnResize = true;
    this.fit();
  }

  /** Makes the guide as large as the screen allows, and centres it. */
  private fit(): void {
    const { sWidth, sHeight } = this.main;
    const scale = Math.min(1, sWidth / (WINDOW.w + 10), sHeight / (WINDOW.h + 96));
    this.scale.set(scale);
    this.position.set((sWidth - WINDOW.w * scale) / 2, (sHeight - (WINDOW.h - 80) * scale) / 2);
    this.fitOverlay();
  }

  protected override fitOverlay(): void {
    super.fitOverlay();
    this.fill?.position.set(-this.x / this.scale.x, -this.y / this.scale.y);
    this.fill?.scale.set(1 / this.scale.x);
  }

  /** Fades out a snapshot of the guide, because its parts would shine through each other. */
  private leave(): void {
    this.setSnapShot();
    this.main.tweens.to(this, { alpha: 0 }, FADE, { done: () => this.close() });
  }

  private play(level: number): void {
    this.close();
    this.game.desk.startNewGame(level);
  }

  private drawLight(milliseconds: number): void {
    this.robot.update(milliseconds * 0.4);
    this.light.begin();
    this.robot.render();
    this.best.render();
    this.light.end();
  }

  private sheetOf(name: string): Batching {
    return this.game.getBatchByImName(name)!;
  }

  /** Pictures from several sheets, packed into one sheet. */
  private lightPictures(): Record<string, Texture> {
    const pictureOf = (name: string) => this.sheetOf(name).getTexture(name);
    const parts = ['arm', 'leg', 'torso', 'head'].map((part) => `rollo_${part}`);
    const digits = Array.from({ length: 11 }, (_, i) => {
      return [`num_${String(i + 1).padStart(2, '0')}`, pictureOf(`d${i}`)] as const;
    });
    return packPictures([...parts.map((name) => [name, pictureOf(name)] as const), ...digits], { density: 2 });
  }
}

/** Converts a level's clip to the form that `FrameClip` needs. */
function recordOf({ frames, totalFrames }: ClassRecord): ConstructorParameters<typeof FrameClip>[0] {
  const images = frames.flatMap((frame, f) =>
    Array.from({ length: frame.length / 8 }, (_, k) => {
      const [i, a, b, c, d, tx, ty] = frame.slice(k * 8, k * 8 + 7) as [string, ...number[]];
      return { i, a: a!, b: b!, c: c!, d: d!, tx: tx!, ty: ty!, f };
    }),
  );
  return { framesData: { totalFrames, frames: images }, labels: [] };
}
