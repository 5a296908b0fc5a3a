import { buttonPicture, circle, ICONS, type Paper, roundRect, solid, TONES } from '../../../../art/ui/index.ts';
import { buttonFrames } from '../parts/buttons.ts';
import { type Drawn, file, sheet } from '../parts/files.ts';

/** Draws a switch. Its knob is on the right when the switch is on. */
function toggle(paper: Paper, on: boolean, w: number, h: number): void {
  solid(paper, roundRect(-w / 2 + 6, -h / 2 + 5, w - 12, h - 14, (h - 14) / 2), {
    at: [w / 2, h / 2],
    fill: on ? [TONES.green.low, TONES.green.light] : ['#20255a', '#343a80'],
    inkWidth: 4,
    edge: 5,
    high: 0.3,
    shadow: 0.25,
  });
  solid(paper, circle(0, 0, 21), {
    at: [on ? w - 30 : 30, h / 2 - 3],
    fill: on ? ['#FFFFFF', '#F3FBE8', '#D2EFC0'] : ['#E4E9F5', '#C3CBDF', '#A3AECA'],
    wall: on ? TONES.green.wall : '#5E6A8E',
    depth: 4,
    inkWidth: 4,
    edge: 8,
    shadow: 0.2,
  });
}

export default [
  file('playButton', buttonFrames('playButton', { icon: ICONS.play })),
  file('playButtonSmall', buttonFrames('playButtonSmall', { icon: ICONS.play })),
  file('quitButton', buttonFrames('quitButton', { icon: ICONS.home, tone: TONES.blue })),
  // The first two frames are for a button beside other buttons, the last two for the main button after a game.
  file('replayButton', [
    ...buttonFrames('replayButton', { icon: ICONS.restart, tone: TONES.amber }),
    ...buttonFrames('replayButton', { icon: ICONS.restart }),
  ]),
  file('helpButton', buttonFrames('helpButton', { label: '?', labelSize: 0.66, tone: TONES.blue })),
  file('statsButton', buttonFrames('statsButton', { icon: ICONS.trophy, tone: TONES.amber })),
  file('settingsButton', buttonFrames('settingsButton', { icon: ICONS.settings, tone: TONES.blue })),
  file('menuButton', buttonFrames('menuButton', { icon: ICONS.pause, tone: TONES.amber })),
  file('muteButton', [
    ...buttonFrames('muteButton', { icon: ICONS.sound, tone: TONES.blue }),
    ...buttonFrames('muteButton', { icon: ICONS.mute, tone: TONES.indigo }),
  ]),
  file('plusButton', buttonFrames('plusButton', { icon: ICONS.plus, tone: TONES.blue })),
  file('minusButton', buttonFrames('minusButton', { icon: ICONS.minus, tone: TONES.blue })),
  file('moreGames', buttonPicture(200, 200, { icon: ICONS.more, tone: TONES.indigo })),
  sheet('switch', 2, (paper, frame, { w, h }) => toggle(paper, frame === 0, w, h)),
] satisfies Drawn[];
