import type { Sprite } from 'pixi.js';
import { NumFontFromBatch } from '../../../kits/first-studio/board-games/num-font-from-batch.ts';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { Menu } from '../../../kits/first-studio/menus/menu.ts';
import { quad } from '../../../platform/ease.ts';

const COINS = 'coins';
const HOP = 90;

/** A button that gives coins, and the number of coins, which is stored. */
export class Purse extends Menu {
  coins = Number(this.main.saves.getVar(COINS)) || 0;
  private readonly coin: Sprite;
  private readonly number: NumFontFromBatch;

  constructor(pictures: Batching) {
    super(pictures);
    this.coin = this.addButton('coin', 0, 100, true);
    this.addAfterLastButton('plus', () => this.add(), true, 130);
    this.number = this.addChild(new NumFontFromBatch(pictures, 'dig_')).centerIn(0);
    this.number.position.set(this.sWidth / 2, 320);
    this.number.scale.set(2);
    this.moveThisOnResize = true;
    this.show();
  }

  private add(): void {
    const { main, coin } = this;
    this.coins++;
    main.saves.setVar(COINS, this.coins);
    main.playSpriteSound('coin');
    main.tweens.stop(coin, true);
    main.tweens.to(coin, { y: coin.y - HOP }, 0.2, { ease: quad.out, repeat: 1, reflect: true });
    this.show();
  }

  private show(): void {
    this.number.text = String(this.coins);
  }
}
