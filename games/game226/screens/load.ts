import { Container, type Texture } from 'pixi.js';
import { type Load, loadInTurn } from '../../../platform/loading.ts';
import { loadTexture } from '../../../platform/sheet.ts';
import { loadEffects } from '../../../platform/sound-files.ts';
import soundTable from '../assets/tables/sounds.json';
import { State } from '../engine/state.ts';
import { PICTURES, type PictureName, pictureInfo } from '../picture-list.ts';
import { sprite } from './sprite.ts';

/** A full bar is so long; it begins so far inside its picture. */
const BAR = { left: 12, length: 375 };

/** The title, the racked balls, and a bar that fills while everything else is loaded. */
export class LoadState extends State {
  private canvas!: Container;
  private title!: Container;
  private rack!: Container;
  private bar!: Container;
  private filled!: Texture;

  override init(): void {
    const { pictures, stage, tweens } = this.game;
    this.filled = pictures.part('loaderFill');
    this.title = sprite(pictures, 'title');
    this.rack = sprite(pictures, 'rack');
    const top = { x: 0.5, y: 0 };
    const fill = sprite(pictures, 'loaderFill', -pictureInfo('loaderFill').w / 2, 0, 0);
    fill.texture = this.filled;
    this.bar = new Container();
    this.bar.addChild(sprite(pictures, 'loaderBase', 0, 0, top), fill, sprite(pictures, 'loaderHighlight', 0, 0, top));
    this.canvas = new Container({ alpha: 0 });
    this.canvas.addChild(this.title, this.rack, this.bar);
    stage.addChild(this.canvas);
    this.updateProgressBar(0);
    this.resizeGame();
    tweens.to(this.canvas, { alpha: 1 }, 1, { delay: 0.5 });
  }

  override resizeGame(): void {
    const { width, height, upright } = this.game;
    this.canvas.position.set(width / 2, height / 2);
    this.title.y = (upright ? -0.25 : -0.3) * height;
    this.rack.y = 0.05 * height;
    this.bar.y = 0.3 * height;
  }

  override preload(): Promise<void> {
    const { pictures, sounds, sdk } = this.game;
    const address = sdk.moreGamesImage();
    const moreGames: Load = async () => {
      const take = (texture: Texture) => pictures.replace('moreGames', texture);
      const texture = await loadTexture(address, take);
      if (texture.width > 1) take(texture);
    };
    return loadInTurn(
      [
        (Object.keys(PICTURES) as PictureName[]).map(pictures.load),
        loadEffects(sounds, 'assets/audio/', ['mp3', 'wav'], soundTable),
        address ? [moreGames] : [],
      ],
      (part) => this.updateProgressBar(100 * part),
    );
  }

  override create(): void {
    const { tweens, projectInfo, state } = this.game;
    tweens.to(this.canvas, { alpha: 0 }, 1, {
      delay: 2,
      done: () => {
        projectInfo.levelComplete = false;
        state.start('mainMenu');
      },
    });
  }

  /** In percent. */
  private updateProgressBar(progress: number): void {
    this.filled.frame.width = Math.max(1, BAR.left + (BAR.length * progress) / 100);
    this.filled.update();
  }
}
