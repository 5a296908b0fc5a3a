import { Container, type Texture } from 'pixi.js';
import { loadInTurn } from '../../../platform/loading.ts';
import { soundLoads } from '../../../platform/sound-files.ts';
import soundTable from '../assets/tables/sounds.json';
import { SOUND_FILES } from '../engine/sound.ts';
import { State } from '../engine/state.ts';
import { pictureInfo } from '../picture-list.ts';
import { sprite } from './sprite.ts';

/** Where the bar begins in its picture, and the length of a full bar, in pixels. */
const BAR = { left: 12, length: 375 };

/**
 * The title, the racked balls, and a bar. It is shown while the menu loads, and when a player starts a match before its
 * files have loaded.
 */
export class LoadState extends State {
  private canvas!: Container;
  private title!: Container;
  private rack!: Container;
  private bar!: Container;
  private filled!: Texture;
  private next: 'mainMenu' | 'play' = 'mainMenu';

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
    tweens.to(this.canvas, { alpha: 1 }, 0.3);
  }

  override resizeGame(): void {
    const { width, height, upright } = this.game;
    this.canvas.position.set(width / 2, height / 2);
    this.title.y = (upright ? -0.25 : -0.3) * height;
    this.rack.y = 0.05 * height;
    this.bar.y = 0.3 * height;
  }

  override preload(): Promise<void> {
    const { pictures, sounds, later } = this.game;
    if (this.next === 'play') return later.want('play');
    return loadInTurn([[pictures.load('menu'), ...soundLoads(sounds, ...SOUND_FILES, soundTable).first]], (part) =>
      this.updateProgressBar(100 * part),
    );
  }

  override update(): void {
    if (this.next === 'play') this.updateProgressBar(100 * this.game.playLoaded);
  }

  /** The menu shows the title and the balls in the same places, so only the bar fades out. */
  override create(): void {
    const { game, next } = this;
    this.canvas.alpha = 1;
    game.tweens.to(this.bar, { alpha: 0 }, 0.2, {
      done: () => {
        this.next = 'play';
        game.projectInfo.levelComplete = false;
        game.state.start(next);
      },
    });
  }

  /** `progress` is in percent. */
  private updateProgressBar(progress: number): void {
    this.game.loaderInfo.loaderProgress = progress;
    this.filled.frame.width = Math.max(1, BAR.left + (BAR.length * progress) / 100);
    this.filled.update();
  }
}
