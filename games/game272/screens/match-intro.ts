import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { prepareMatch } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { takeMatch } from '../../../kits/event-sheet/cups/rules/draw.ts';
import type { LeagueCup } from '../league-cup.ts';
import { Field, SHOT } from './field.ts';
import { pairHeading } from './pair-heading.ts';

const GOLD = 0xffd23c;

/** The screen before a knockout match: who plays at home, and how to shoot and save. */
export function matchIntro(cup: LeagueCup): CupScreen {
  const screen = new CupScreen(cup, 'matchIntro');
  const { state, draw, choices } = cup;
  screen.layer('instructionsPanelBckg').picture('panel', 400, 225, 740, 446, { frame: 1 });
  const teams = screen.layer('teams');
  const heading = `${state.phrasesArray.at(state.roundNum)}:`;
  screen.write(teams, 'titletext', 400, 42, heading, { scale: 0.5 });
  pairHeading(screen, teams, 84, () => draw.areWeHosts === 1, 'VS');

  const shown = screen.layer('Instructions');
  const demonstrations = (['TO SHOOT:', 'TO DEFEND:'] as const).map((text, i) => {
    const x = 232 + 336 * i;
    screen.write(shown, 'bigtext', x, 122, text, { scale: 0.78, tint: GOLD });
    const field = new Field(shown, x, 214, 1.06);
    return i ? field.save() : field.shot();
  });
  let time = 0;
  screen.rule((seconds) => {
    time = (time + seconds) % SHOT.over;
    for (const show of demonstrations) show(time);
  });

  const buttons = screen.layer('buttons');
  const start = screen.button(1, [buttons, 400, 348], { look: 'start', isMain: true }, () =>
    screen.leave(() => {
      takeMatch(cup);
      prepareMatch(cup);
      cup.go(choices.match);
    }),
  );
  Object.assign(start, { width: 311, height: 93 });
  start.does(new Sine(start, 'size', { period: 1.4, magnitude: 5 }));
  screen.write(buttons, 'bigtext', 400, 344, 'TAP HERE TO START', { scale: 1.05, most: 250 });
  screen.button(6, [buttons, 40, 42], { picture: 'home', edges: ['left', 'top'] }, () => screen.goTo('mainMenu'));
  screen.back = () => screen.goTo('mainMenu');
  return screen;
}
