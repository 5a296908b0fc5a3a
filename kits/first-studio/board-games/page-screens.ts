import type { Container, Text } from 'pixi.js';
import { pageClass, publish, publishCalls } from '../../../platform/page-names.ts';
import { Menu } from '../menus/menu.ts';
import type { BoardMain } from './board-main.ts';
import { InformWindow } from './inform-window.ts';
import { MainMenu } from './main-menu.ts';
import { PauseMenu } from './pause-menu.ts';
import { PlayMenu } from './play-menu.ts';
import { SaveLoadWindow } from './save-load-window.ts';

const SIDES: Record<string, number> = { LEFT: 0, CENTER: 0.5, RIGHT: 1 };

/** Adds a text to a menu, for scripts of the page. The parameters that begin with `_` have no effect. */
function addTextField(
  menu: Menu,
  font = 'Arial',
  size = 20,
  color = 0,
  isBold = false,
  align = 'LEFT',
  x = 0,
  y = 0,
  width = 0,
  _height?: number,
  _1?: unknown,
  _2?: unknown,
  _3?: unknown,
  parent: Container = menu,
  fitsParent = false,
  isMultiline = false,
  leading = 0,
): Text {
  const room = fitsParent ? parent.width : width;
  const side = SIDES[align] ?? 0;
  const text = menu.addText(size, color, x + room * side, y, parent);
  text.anchor.x = side;
  const wrap = { wordWrap: isMultiline && room > 0, wordWrapWidth: room };
  const fontWeight = isBold ? 'bold' : 'normal';
  Object.assign(text.style, { fontFamily: font, fontWeight, align: align.toLowerCase(), leading, ...wrap });
  return text;
}

/**
 * Publishes the screens as global classes, so that scripts of the page can open them: `new` also shows the screen.
 * `Notice` is the class that the game uses for its notices.
 */
export function publishScreens(main: BoardMain, Notice = InformWindow): void {
  const put = (open: () => void) => {
    open();
    // `openMenus` also contains menus inside a screen, such as its choosers.
    return main.openMenus.filter(({ parent }) => parent === main).pop()!;
  };
  const made = pageClass(Notice, (...values: ConstructorParameters<typeof Notice>) =>
    main.addChild(new Notice(...values)),
  );
  publish(Notice, ['isActive'], made);
  Object.assign(window, {
    MainMenu: pageClass(MainMenu, () => put(() => main.openHome())),
    PlayMenu: pageClass(PlayMenu, (isOnePLayer: boolean) => put(() => main.openSetup(isOnePLayer))),
    PauseMenu: pageClass(PauseMenu, (isFromMainMenu?: boolean) => put(() => main.openPause(isFromMainMenu ?? false))),
    SaveLoadWindow: pageClass(SaveLoadWindow, (isFromMainMenu?: boolean) =>
      main.addChild(new SaveLoadWindow(isFromMainMenu)),
    ),
    InformWindow: made,
  });
  publishCalls(Menu.prototype, { addTextField });
  publishCalls(PlayMenu.prototype, {
    minDiff: ({ difficulty }) => difficulty.step(-1),
    plusDiff: ({ difficulty }) => difficulty.step(1),
    randColorClick: ({ colours }) => colours.choose('random'),
    whiteColorClick: ({ colours }) => colours.choose('white'),
    blackColorClick: ({ colours }) => colours.choose('black'),
    amatorModeClick: ({ hints }) => hints.choose(false),
    clearModeClick: ({ hints }) => hints.choose(true),
  });
  publishCalls(SaveLoadWindow.prototype, {
    set_curSelection: (window, slot: number) => {
      window.curSelection = slot;
    },
  });
}
