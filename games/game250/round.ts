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
  streak,
  tore_lesen,
  updatePoints,
  zeit_lesen,
} from './rules/score.ts';
import { report, spiel } from './rules/state.ts';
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

// The cycle of a round: start, one shot after the other, the end of its time, the result, and again.

export const input_freigeben = (): void => {
  spiel.input_erlaubt = true;
};
export const input_sperren = (): void => {
  spiel.input_erlaubt = false;
};

export class Round {
  /** Puts the buttons of this screen where they belong: anew when the window changes. */
  private stelleButtons: () => void = () => undefined;
  /** Second of the clock that was heard last. */
  private sekunde = 0;

  constructor(private readonly world: World) {
    Object.assign(report, this.meldungen());
  }

  /** Also for when the window has changed, or the logo has arrived. */
  readonly ordneButtons = (): void => {
    clearButtons();
    this.stelleButtons();
    aimPoints();
  };

  private mitButtons(logo: () => void): void {
    this.stelleButtons = () => {
      soundButton(this.world);
      logo();
    };
    this.ordneButtons();
  }

  private ohneButtons(): void {
    this.stelleButtons = () => undefined;
    this.ordneButtons();
  }

  startScreenZeigen(): void {
    this.mitButtons(sponsor_buttonStart);
    setScreenButton(() => {
      this.world.klang.play('click');
      this.spielrundeStart();
    });
    setOverlay((context) => {
      drawStart(context, currentScreen.gedrueckt);
      sponsor_zeigeLogoStart(context);
    });
    setUpdate(null);
    this.world.shadeBeside(true);
    this.world.klang.stadium(0.5);
    input_freigeben();
  }

  /** The clock of the first round was set with the pitch, that of later ones by the restart. */
  spielrundeStart(): void {
    sponsor_trackeScreen('SCREEN_LEVEL');
    void sponsor_trackeSpielstart();
    sponsor_liveScore(0);
    spiel.spielAktiv = true;
    this.world.shadeBeside(false);
    this.mitButtons(() => undefined);
    setScreenButton(null);
    setOverlay(drawHud);
    setUpdate(this.ingameUpdate);
    spiel.schuesseSpielrunde = 0;
    resetScore();
    resetTutorial();
    this.neuerAbschuss();
    showLettering(GO_PLACE);
    this.world.klang.play('whistle');
    this.world.klang.stadium(1);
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
    streak.gewinn = 0;
  }

  readonly ingameUpdate = (): void => {
    updatePoints();
    updateLettering();
    updateTutorial();
  };

  /** One update of everything. */
  updateAll(dt: number): void {
    if (spiel.spielAktiv) this.update_zeit();
    stepWorld(dt, this.world.proben);
    updateNet();
    currentScreen.updateFunktion?.();
  }

  /** One step of the clock. A ball that is under way is played out. */
  update_zeit(): void {
    if (!passTime()) {
      this.letzteSekunden();
      return;
    }
    spiel.zeitAbgelaufen = true;
    if (!spiel.ballGestartet) this.spielrundeEnde();
  }

  private letzteSekunden(): void {
    const second = Math.ceil(zeit_lesen());
    if (second === this.sekunde) return;
    this.sekunde = second;
    if (second <= 5) this.world.klang.play('beep');
  }

  spielrundeEnde(): void {
    spiel.spielAktiv = false;
    this.ohneButtons();
    spiel.speedAktuell = 0;
    resetBall();
    cameraForResult(() => this.abrechnungZeigen());
    setOverlay(null);
    setUpdate(null);
    input_sperren();
    void sponsor_trackeGameOver();
    void sponsor_highscoreEintragen(punkte_lesen());
    this.world.klang.play('whistleEnd');
    this.world.klang.stadium(0.5);
  }

  abrechnungZeigen(): void {
    sponsor_trackeScreen('SCREEN_GAMERESULT');
    setScreenButton(() => {
      this.world.klang.play('click');
      this.neustart_ingame();
    });
    const goals = tore_lesen();
    const quote = accuracy(goals, spiel.schuesseSpielrunde);
    beginResult([punkte_lesen(), goals, quote, level_lesen(), highscore_lesen()]);
    setOverlay((context) => {
      drawResult(context, currentScreen.gedrueckt);
      sponsor_zeigeLogoAbrechnung(context);
    });
    const { klang } = this.world;
    setUpdate(() =>
      countUp(
        () => klang.play('count'),
        () => {
          input_freigeben();
          if (isRecord()) klang.play('record');
        },
      ),
    );
    this.mitButtons(sponsor_buttonAbrechnung);
  }

  neustart_ingame(): void {
    this.ohneButtons();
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

  private meldungen(): Partial<typeof report> {
    const { klang } = this.world;
    return {
      schuss: () => {
        sponsor_trackeSchuesse(spiel.schuesseSpielrunde);
        klang.kick(Math.hypot(spiel.gesteYDelta / spiel.grenzeYOben, spiel.gesteXDelta));
      },
      tor: () => {
        addGoalPoints();
        sponsor_trackeToreGeschossen(leseZahlensafe(TORE_INDEX));
        klang.play('goal');
      },
      torSchrift: () => {
        showLettering(GOAL_PLACE);
        startGoalParticles(false);
      },
      daneben: () => {
        showLettering(MISSED_PLACE);
        klang.play('ooh');
      },
      pfosten: () => klang.play('post'),
      netz: () => {
        swingNet(0.5 + spiel.ballXPos / spiel.pfostenX / 2, 1 - spiel.ballYPos / spiel.latteY, 1);
        klang.play('net');
      },
      bande: () => klang.play('bounce'),
      boden: () => klang.play('bounce', 0.5),
      gehalten: () => klang.play('save'),
      scheibe: () => {
        addDiscPoints();
        startGoalParticles(true);
        klang.play('disc');
      },
      aufstieg: (level) => {
        showLettering(LEVEL_UP_PLACE);
        sponsor_levelUp(level);
        klang.play('level');
      },
      ende: () => {
        endSwipe();
        if (!spiel.torErzielt) streak.tore = 0;
        // Kept at once: a player may leave in the middle of a round.
        this.world.merke(highscore_lesen());
        if (spiel.zeitAbgelaufen) this.spielrundeEnde();
        else this.neuerAbschuss();
      },
    };
  }
}
