import { screenOpened } from '../../platform/pointers.ts';
import { clearButtons, setScreenButton } from './buttons.ts';
import { resetBall } from './rules/ball.ts';
import { cameraForResult, changeCamera, NORMAL_VIEW } from './rules/camera.ts';
import { endSwipe, resetSwipe } from './rules/flick.ts';
import { initKeeper } from './rules/goalkeeper.ts';
import { resetItems } from './rules/items.ts';
import {
  clearLettering,
  GO_PLACE,
  GOAL_PLACE,
  LEVEL_UP_PLACE,
  MISSED_PLACE,
  showLettering,
  updateLettering,
} from './rules/letterings.ts';
import { placeNewBall } from './rules/new-ball.ts';
import { leseZahlensafe, TORE_INDEX } from './rules/number-safe.ts';
import { resetParticles, startGoalParticles } from './rules/particles.ts';
import {
  addDiscPoints,
  addGoalPoints,
  highscore_lesen,
  isRecord,
  level_lesen,
  passTime,
  punkte_lesen,
  resetHud,
  resetScore,
  secondsLeft,
  streak,
  tore_lesen,
  updatePoints,
} from './rules/score.ts';
import { report, state } from './rules/state.ts';
import { resetDisc } from './rules/target-disc.ts';
import { resetTutorial, resetTutorialRound, updateTutorial } from './rules/tutorial.ts';
import { stepWorld } from './rules/world-step.ts';
import { aimPoints, drawHud } from './screens/hud.ts';
import { accuracy, beginResult, countUp, drawResult } from './screens/result.ts';
import { drawStart } from './screens/start-screen.ts';
import { soundButton } from './sound-button.ts';
import {
  sponsor_buttonAbrechnung,
  sponsor_buttonStart,
  sponsor_highscoreEintragen,
  sponsor_levelUp,
  sponsor_liveScore,
  sponsor_trackeGameOver,
  sponsor_trackeSchuesse,
  sponsor_trackeScreen,
  sponsor_trackeSpielstart,
  sponsor_trackeToreGeschossen,
  sponsor_zeigeLogoAbrechnung,
  sponsor_zeigeLogoStart,
} from './sponsor.ts';
import { swingNet, updateNet } from './view/net.ts';
import { currentScreen, setOverlay, setUpdate, type World } from './world.ts';

// The cycle of a round: the start, one shot after the other, the end of its time, the result, and the next round.

export const input_freigeben = (): void => {
  state.input_erlaubt = true;
};
export const input_sperren = (): void => {
  state.input_erlaubt = false;
};

export class Round {
  /** Places the buttons of the current screen. It is called again when the window changes. */
  private placeButtons: () => void = () => undefined;
  /** The clock's last second that was checked for a beep. */
  private second = 0;

  constructor(private readonly world: World) {
    Object.assign(report, this.reactions());
  }

  /**
   * Places the buttons and the target of flying points. Also called when the window has changed or the logo has loaded.
   */
  readonly arrangeButtons = (): void => {
    clearButtons();
    this.placeButtons();
    aimPoints();
  };

  private withButtons(logo: () => void): void {
    this.placeButtons = () => {
      soundButton(this.world);
      logo();
    };
    this.arrangeButtons();
  }

  private withoutButtons(): void {
    this.placeButtons = () => undefined;
    this.arrangeButtons();
  }

  startScreenZeigen(): void {
    this.withButtons(sponsor_buttonStart);
    setScreenButton(() => {
      this.world.sounds.play('click');
      this.spielrundeStart();
    });
    setOverlay((context) => {
      drawStart(context, currentScreen.isPressed);
      sponsor_zeigeLogoStart(context);
    });
    setUpdate(null);
    this.world.shadeBeside(true);
    this.world.sounds.stadium(0.5);
    input_freigeben();
  }

  /** Doesn't set the clock: `resetRoad` has set it for the first round, and `neustart_ingame` for each later one. */
  spielrundeStart(): void {
    sponsor_trackeScreen('SCREEN_LEVEL');
    void sponsor_trackeSpielstart();
    sponsor_liveScore(0);
    state.spielAktiv = true;
    this.world.shadeBeside(false);
    this.withButtons(() => undefined);
    setScreenButton(null);
    setOverlay(drawHud);
    setUpdate(this.ingameUpdate);
    state.schuesseSpielrunde = 0;
    resetScore();
    resetTutorial();
    this.neuerAbschuss();
    showLettering(GO_PLACE);
    this.world.sounds.play('whistle');
    this.world.sounds.stadium(1);
  }

  neuerAbschuss(): void {
    resetSwipe();
    input_freigeben();
    placeNewBall();
    initKeeper();
    resetDisc();
    clearLettering();
    resetParticles();
    resetTutorialRound();
    streak.gained = 0;
  }

  readonly ingameUpdate = (): void => {
    updatePoints();
    updateLettering();
    updateTutorial();
  };

  /** Runs one update of everything. */
  updateAll(dt: number): void {
    if (state.spielAktiv) this.update_zeit();
    stepWorld(dt, this.world.hitTests);
    updateNet();
    currentScreen.updateFunktion?.();
  }

  /** Takes one update off the clock. When time is up, a ball that is still moving is played to the end. */
  update_zeit(): void {
    if (!passTime()) {
      this.lastSeconds();
      return;
    }
    state.zeitAbgelaufen = true;
    if (!state.ballGestartet) this.spielrundeEnde();
  }

  private lastSeconds(): void {
    const second = Math.ceil(secondsLeft());
    if (second === this.second) return;
    this.second = second;
    if (second <= 5) this.world.sounds.play('beep');
  }

  spielrundeEnde(): void {
    state.spielAktiv = false;
    this.withoutButtons();
    state.speedAktuell = 0;
    resetBall();
    cameraForResult(() => this.abrechnungZeigen());
    setOverlay(null);
    setUpdate(null);
    input_sperren();
    void sponsor_trackeGameOver();
    void sponsor_highscoreEintragen(punkte_lesen());
    this.world.sounds.play('whistleEnd');
    this.world.sounds.stadium(0.5);
  }

  abrechnungZeigen(): void {
    sponsor_trackeScreen('SCREEN_GAMERESULT');
    setScreenButton(() => {
      this.world.sounds.play('click');
      this.neustart_ingame();
    });
    const goals = tore_lesen();
    const quote = accuracy(goals, state.schuesseSpielrunde);
    beginResult([punkte_lesen(), goals, quote, level_lesen(), highscore_lesen()]);
    setOverlay((context) => {
      drawResult(context, currentScreen.isPressed);
      sponsor_zeigeLogoAbrechnung(context);
    });
    const { sounds } = this.world;
    setUpdate(() =>
      countUp(
        () => sounds.play('count'),
        () => {
          // The button to restart has just appeared. Quick taps that began earlier don't count for it.
          screenOpened();
          input_freigeben();
          if (isRecord()) sounds.play('record');
        },
      ),
    );
    this.withButtons(sponsor_buttonAbrechnung);
  }

  neustart_ingame(): void {
    this.withoutButtons();
    resetScore();
    placeNewBall();
    changeCamera(NORMAL_VIEW, () => {
      resetItems();
      resetHud();
      this.spielrundeStart();
    });
    resetDisc();
    setOverlay(null);
    setUpdate(null);
    input_sperren();
  }

  private reactions(): Partial<typeof report> {
    const { sounds } = this.world;
    return {
      shot: () => {
        sponsor_trackeSchuesse(state.schuesseSpielrunde);
        sounds.kick(Math.hypot(state.gesteYDelta / state.grenzeYOben, state.gesteXDelta));
      },
      goal: () => {
        addGoalPoints();
        sponsor_trackeToreGeschossen(leseZahlensafe(TORE_INDEX));
        sounds.play('goal');
      },
      goalLettering: () => {
        showLettering(GOAL_PLACE);
        startGoalParticles(false);
      },
      missed: () => {
        showLettering(MISSED_PLACE);
        sounds.play('ooh');
      },
      post: () => sounds.play('post'),
      net: () => {
        swingNet(0.5 + state.ballXPos / state.pfostenX / 2, 1 - state.ballYPos / state.latteY, 1);
        sounds.play('net');
      },
      board: () => sounds.play('bounce'),
      ground: () => sounds.play('bounce', 0.5),
      saved: () => sounds.play('save'),
      disc: () => {
        addDiscPoints();
        startGoalParticles(true);
        sounds.play('disc');
      },
      levelUp: (level) => {
        showLettering(LEVEL_UP_PLACE);
        sponsor_levelUp(level);
        sounds.play('level');
      },
      end: () => {
        endSwipe();
        if (!state.torErzielt) streak.goals = 0;
        // Store the record after each shot, because the player may leave during the round.
        this.world.keepRecord(highscore_lesen());
        if (state.zeitAbgelaufen) this.spielrundeEnde();
        else this.neuerAbschuss();
      },
    };
  }
}
