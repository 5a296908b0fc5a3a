import { Container } from 'pixi.js';
import { Button, sheetButton } from '../engine/button.ts';
import { Digits } from '../engine/digits.ts';
import type { Game } from '../engine/game.ts';
import type { PictureName } from '../picture-list.ts';
import { keep } from '../project-info.ts';
import { sprite } from './sprite.ts';

const WEAKEST = 1;
const STRONGEST = 5;

/** The window for settings: the aiming guide, the computer's strength, and the sound. */
export class SettingsWindow extends Container {
  private readonly rating: Digits;

  constructor(
    private readonly game: Game,
    close: () => void,
  ) {
    super();
    const { pictures, projectInfo, store, sound, sdk } = game;
    this.rating = new Digits(pictures, 56);
    this.rating.position.set(-5, 20);
    this.rating.text = String(projectInfo.aiRating);
    sdk.log(projectInfo.guideOn ? `guideOn: ${projectInfo.guideOn}` : 'setting switch off');
    this.addChild(
      sprite(pictures, 'panel4'),
      this.button('quitButton', 0, 188, close),
      this.toggle(-295, projectInfo.guideOn === 1, () => {
        keep(projectInfo, store, 'guideOn', projectInfo.guideOn ? 0 : 1);
        return projectInfo.guideOn === 1;
      }),
      this.toggle(295, sound.on, () => {
        sound.on = !sound.on;
        void sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: 0, sfxVolume: sound.on ? 1 : 0 });
        return sound.on;
      }),
      this.button('minusButton', -100, 12, () => this.rate(-1)),
      this.rating,
      this.button('plusButton', 100, 12, () => this.rate(1)),
    );
  }

  private rate(by: number): void {
    const { projectInfo, store } = this.game;
    const rating = projectInfo.aiRating + by;
    if (rating < WEAKEST || rating > STRONGEST) return;
    keep(projectInfo, store, 'aiRating', rating);
    this.rating.text = String(rating);
  }

  private button(name: PictureName, x: number, y: number, act: () => void): Button {
    const made = sheetButton(this.game.pictures, name, act);
    made.position.set(x, y);
    return made;
  }

  /** `turn` switches the setting and returns whether it is on now. */
  private toggle(x: number, on: boolean, turn: () => boolean): Button {
    const look = (isOn: boolean) => {
      const texture = this.game.pictures.get('switch', isOn ? 0 : 1);
      return { out: texture, over: texture };
    };
    const made = new Button(look(on), () => {
      made.frames = look(turn());
    });
    made.position.set(x, 12);
    return made;
  }
}
