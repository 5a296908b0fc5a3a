import type { Desk } from './desk.ts';

const BLINK = { least: 2, most: 5 };

/** What a level's elements do by themselves: the layers "Animate" and "RandPlay", and the element "blink". */
export function playIdly(desk: Desk): void {
  const { tweens, main } = desk;
  for (const element of desk.getElementsByLayerName('Animate')) element.play();
  for (const element of desk.getElementsByLayerName('RandPlay')) {
    const wait = (least: number) => tweens.after(least + main.random() * 15, run);
    const run = () => {
      element.playThrough();
      wait(5);
    };
    wait(0);
  }
  const eyes = desk.getElementByName('blink');
  const blinkLater = () =>
    tweens.after(BLINK.least + main.random() * (BLINK.most - BLINK.least), () => {
      eyes?.gotoAndStop(0);
      eyes?.playLabel('blink');
      blinkLater();
    });
  if (eyes) blinkLater();
}
