import { buttonsLoeschen, setzeVollbildButton } from './buttons.ts';
import { ballReset } from './rules/ball.ts';
import { auto_wechsel, fahrer_normal, kameraAbrechnung } from './rules/camera.ts';
import { gesteBeendet, gesten_reset } from './rules/flick.ts';
import { initTorwart } from './rules/goalkeeper.ts';
import { resetItems } from './rules/items.ts';
import {
  resetSchriftzuege,
  schrift_AufstiegPos,
  schrift_DanebenPos,
  schrift_GoPos,
  schrift_TorPos,
  schriftzugEin,
  updateSchriftzuege,
} from './rules/letterings.ts';
import { ballNeuSetzen } from './rules/new-ball.ts';
import { leseZahlensafe, TORE_INDEX } from './rules/number-safe.ts';
import { reset_partikel, starte_PartikelAnimTor } from './rules/particles.ts';
import {
  highscore_lesen,
  istRekord,
  level_lesen,
  punkte_lesen,
  punkteUpdate,
  reset_scoreUndLevel,
  resetAnzeigen,
  serie,
  tore_lesen,
  torPunkteDazu,
  zeit_lesen,
  zeitSchritt,
  zielscheibenPunkte,
} from './rules/score.ts';
import { meldung, spiel } from './rules/state.ts';
import { reset_zielscheibe } from './rules/target-disc.ts';
import { reset_tutorial, reset_tutorial_runde, update_tutorial } from './rules/tutorial.ts';
import { weltSchritt } from './rules/world-step.ts';
import { render_anzeigenIngame, richteFlugAus } from './screens/hud.ts';
import { abrechnungBeginnen, erfolgsquote, render_anzeigeabrechnung, zaehlen } from './screens/result.ts';
import { render_startScreen } from './screens/start-screen.ts';
import { tonButton } from './sound-button.ts';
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
import { netzSchwingt, netzUpdate } from './view/net.ts';
import { bild, setze_anzeige, setze_updateFunktion, type World } from './world.ts';

// The cycle of a round: start, one shot after the other, the end of its time, the result, and again.

const input_freigeben = () => {
  spiel.input_erlaubt = true;
};
const input_sperren = () => {
  spiel.input_erlaubt = false;
};

export class Round {
  /** Puts the buttons of this screen where they belong: anew when the window changes. */
  private stelleButtons: () => void = () => undefined;
  /** Second of the clock that was heard last. */
  private sekunde = 0;

  constructor(private readonly world: World) {
    Object.assign(meldung, this.meldungen());
  }

  /** Also for when the window has changed, or the logo has arrived. */
  readonly ordneButtons = (): void => {
    buttonsLoeschen();
    this.stelleButtons();
    richteFlugAus();
  };

  private mitButtons(logo: () => void): void {
    this.stelleButtons = () => {
      tonButton(this.world);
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
    setzeVollbildButton(() => {
      this.world.klang.play('click');
      this.spielrundeStart();
    });
    setze_anzeige((context) => {
      render_startScreen(context, bild.gedrueckt);
      sponsor_zeigeLogoStart(context);
    });
    setze_updateFunktion(null);
    this.world.klang.stadium(0.5);
    input_freigeben();
  }

  /** The clock of the first round was set with the pitch, that of later ones by the restart. */
  private spielrundeStart(): void {
    sponsor_trackeScreen('SCREEN_LEVEL');
    void sponsor_trackeSpielstart();
    sponsor_liveScore(0);
    spiel.spielAktiv = true;
    this.mitButtons(() => undefined);
    setzeVollbildButton(null);
    setze_anzeige(render_anzeigenIngame);
    setze_updateFunktion(this.ingameUpdate);
    spiel.schuesseSpielrunde = 0;
    reset_scoreUndLevel();
    reset_tutorial();
    this.neuerAbschuss();
    schriftzugEin(schrift_GoPos);
    this.world.klang.play('whistle');
    this.world.klang.stadium(1);
  }

  private neuerAbschuss(): void {
    gesten_reset();
    input_freigeben();
    ballNeuSetzen();
    initTorwart();
    reset_zielscheibe();
    resetSchriftzuege();
    reset_partikel();
    reset_tutorial_runde();
    serie.gewinn = 0;
  }

  private readonly ingameUpdate = (): void => {
    punkteUpdate();
    updateSchriftzuege();
    update_tutorial();
  };

  /** One update of everything. */
  updateAll(dt: number): void {
    if (spiel.spielAktiv) this.update_zeit();
    weltSchritt(dt, this.world.proben);
    netzUpdate();
    bild.updateFunktion?.();
  }

  /** One step of the clock. A ball that is under way is played out. */
  private update_zeit(): void {
    if (!zeitSchritt()) {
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

  private spielrundeEnde(): void {
    spiel.spielAktiv = false;
    this.ohneButtons();
    spiel.speedAktuell = 0;
    ballReset();
    kameraAbrechnung(() => this.abrechnungZeigen());
    setze_anzeige(null);
    setze_updateFunktion(null);
    input_sperren();
    void sponsor_trackeGameOver();
    void sponsor_highscoreEintragen(punkte_lesen());
    this.world.klang.play('whistleEnd');
    this.world.klang.stadium(0.5);
  }

  private abrechnungZeigen(): void {
    sponsor_trackeScreen('SCREEN_GAMERESULT');
    setzeVollbildButton(() => {
      this.world.klang.play('click');
      this.neustart_ingame();
    });
    const goals = tore_lesen();
    const quote = erfolgsquote(goals, spiel.schuesseSpielrunde);
    abrechnungBeginnen([punkte_lesen(), goals, quote, level_lesen(), highscore_lesen()]);
    setze_anzeige((context) => {
      render_anzeigeabrechnung(context, bild.gedrueckt);
      sponsor_zeigeLogoAbrechnung(context);
    });
    const { klang } = this.world;
    setze_updateFunktion(() =>
      zaehlen(
        () => klang.play('count'),
        () => {
          input_freigeben();
          if (istRekord()) klang.play('record');
        },
      ),
    );
    this.mitButtons(sponsor_buttonAbrechnung);
  }

  private neustart_ingame(): void {
    this.ohneButtons();
    reset_scoreUndLevel();
    ballNeuSetzen();
    auto_wechsel(fahrer_normal, () => {
      resetItems();
      resetAnzeigen();
      this.spielrundeStart();
    });
    reset_zielscheibe();
    setze_anzeige(null);
    setze_updateFunktion(null);
    input_sperren();
  }

  private meldungen(): Partial<typeof meldung> {
    const { klang } = this.world;
    return {
      schuss: () => {
        sponsor_trackeSchuesse(spiel.schuesseSpielrunde);
        klang.kick(Math.hypot(spiel.gesteYDelta / spiel.grenzeYOben, spiel.gesteXDelta));
      },
      tor: () => {
        torPunkteDazu();
        sponsor_trackeToreGeschossen(leseZahlensafe(TORE_INDEX));
        klang.goal();
      },
      torSchrift: () => {
        schriftzugEin(schrift_TorPos);
        starte_PartikelAnimTor(false);
      },
      daneben: () => {
        schriftzugEin(schrift_DanebenPos);
        klang.play('ooh');
      },
      pfosten: () => klang.play('post'),
      netz: () => {
        netzSchwingt(0.5 + spiel.ballXPos / spiel.pfostenX / 2, 1 - spiel.ballYPos / spiel.latteY, 1);
        klang.play('net');
      },
      bande: () => klang.play('bounce'),
      boden: () => klang.play('bounce', 0.5),
      gehalten: () => klang.play('save'),
      scheibe: () => {
        zielscheibenPunkte();
        starte_PartikelAnimTor(true);
        klang.play('disc');
      },
      aufstieg: (level) => {
        schriftzugEin(schrift_AufstiegPos);
        sponsor_levelUp(level);
        klang.play('level');
      },
      ende: () => {
        gesteBeendet();
        if (!spiel.torErzielt) serie.tore = 0;
        // Kept at once: a player may leave in the middle of a round.
        this.world.merke(highscore_lesen());
        if (spiel.zeitAbgelaufen) this.spielrundeEnde();
        else this.neuerAbschuss();
      },
    };
  }
}
