import { type BoardBed, boardBed } from '../../../kits/first-studio/board-games/board-bed.fixture.ts';
import { InformWindow } from '../../../kits/first-studio/board-games/inform-window.ts';
import { MainMenu } from '../../../kits/first-studio/board-games/main-menu.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import { openBackgammon } from '../start.ts';
import type { Desk } from './desk.ts';
import { CHIP } from './geometry.ts';

/** Sizes of the pictures that are tapped, or that determine the layout. */
const SIZES: Record<string, readonly [number, number]> = {
  logo: [560, 120],
  InformPlashka: [237, 87],
  plashka_A: [420, 300],
  plashka_B: [460, 440],
  RollDiceBtn: [120, 120],
  chip_white_1: [CHIP, CHIP],
  chip_black_1: [CHIP, CHIP],
  chip_highlight: [CHIP + 6, CHIP + 6],
  bar_vert_1: [83, 222],
  bar_hor_1: [222, 83],
};
const BUTTONS =
  'one_plaier 2_plaiers MENU-002 play resume Back-001 home_copy yes no menu_1 undo_1 x2Btn x2Switch a2 a3 plaier_a hints_off brain cup sound sounds_off';
const ARROWS = 'arrowBot1_copy arrowUp1_copy';
for (const name of `${BUTTONS} ${ARROWS}`.split(' ')) SIZES[name] = [60, 60];

/** Backgammon without a browser, and functions that play it by taps. */
export interface PlayedGame extends BoardBed {
  desk: Desk;
  /** Plays for all humans until the game is over, or until `stop` returns true. */
  play(stop?: () => boolean): Promise<void>;
  /** Taps a spot of the board. */
  tapBoard(x: number, y: number): void;
  /** Taps the checker of a step, and then its destination. */
  step(move: Move): void;
  roll(): Promise<void>;
  legalMoves(): Move[];
}

export function playedGame(options: Parameters<typeof boardBed>[1] = {}): PlayedGame {
  const bed = boardBed(SIZES, options);
  MainMenu.isFirstInit = true;
  let desk!: Desk;
  bed.main.start(() => {
    desk = openBackgammon(bed.main);
  });
  const tapBoard = (x: number, y: number) => bed.tap(desk.view.x + x, desk.view.y + y);
  const legalMoves = () => desk.play.possibleMoves();

  const step = (move: Move) => {
    const chip = desk.view.getChipByStone(move.stone)!;
    tapBoard(chip.x + CHIP / 2, chip.y + CHIP / 2);
    if (move.isBearOff) {
      const tray = desk.view.trayImage(move.player.index);
      tapBoard(tray.x + 20, tray.y + 20);
    } else {
      const { x, y } = desk.view.pointEnd(move.destIndex);
      tapBoard(x, y < 300 ? y + 30 : y - 30);
    }
  };
  const roll = async () => {
    const { rollBtn } = desk.view;
    tapBoard(rollBtn.x, rollBtn.y);
    await bed.run(1.8, 0.1);
  };

  const play = async (stop = () => false) => {
    for (let i = 0; i < 5000 && !desk.gameFinished && !stop(); i++) {
      const isHuman = desk.isDeal || desk.playersType[desk.game.currentPlayer.index - 1] === 'human';
      if (InformWindow.isActive || desk.isBusy || !isHuman) await bed.run(0.2, 0.05);
      else if (desk.view.rollBtn.visible) await roll();
      else step(legalMoves()[0]!);
    }
  };
  return { ...bed, desk, play, tapBoard, step, roll, legalMoves };
}
