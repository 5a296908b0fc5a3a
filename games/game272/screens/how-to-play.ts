import type { HowToPlay } from '../../../kits/event-sheet/cups/parts/how-to-play.ts';
import { Field, SAVE, SHOT } from './field.ts';

const GOLD = 0xffd23c;
const SMALL = 0.62;

/** Explains a shot in three steps, and a save in two. */
export const howToPlay: HowToPlay = (screen, layer, panel) => {
  const write = (x: number, y: number, text: string, scale = 0.6) =>
    screen.write(layer, 'bigtext', x, y, text, { scale, most: 540 });
  const section = (y: number, title: string, text: string) => {
    layer.picture('', 400, y, 552, 30, { tint: 0x12154a, opacity: 55 });
    screen.write(layer, 'bigtext', 136, y, text, { align: 'left', scale: 0.6, most: 350 });
    screen.write(layer, 'bigtext', 664, y, title, { align: 'right', scale: 0.74, tint: GOLD });
  };
  screen.write(layer, 'titletext', 400, 59, 'HOW TO PLAY', { scale: 0.54 });

  section(93, 'SHOOTING', 'CLICK / TAP TO CONTROL');
  const steps = [
    ['DIRECTION', 0, SHOT.aimed],
    ['HEIGHT', SHOT.aimed, SHOT.risen],
    ['SPEED', SHOT.risen, SHOT.over],
  ] as const;
  const shots = steps.map(([text, from, to], i) => {
    const x = 212 + 188 * i;
    const show = new Field(layer, x, 158, SMALL).shot();
    write(x, 214, text, 0.66);
    return (time: number) => show(Math.min(to, Math.max(from, time)));
  });

  section(240, 'GOALKEEPING', 'TIME YOUR CLICK TO BLOCK THE SHOT');
  const saves = [SAVE.struck - 0.5, SHOT.over].map((to, i) => {
    const show = new Field(layer, 302 + 196 * i, 305, SMALL).save();
    return (time: number) => show(Math.min(to, time));
  });
  write(400, 361, 'CLICK THE TARGET WHEN THE STRIKER KICKS');
  write(400, 381, 'CLICK ANYWHERE TO CLOSE', 0.5);
  panel.closesByTap();

  let time = 0;
  return (seconds) => {
    time = (time + seconds) % SHOT.over;
    for (const show of [...shots, ...saves]) show(time);
  };
};
