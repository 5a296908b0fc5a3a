/*
 * Conducts a fight of several rounds between two robots, from the opening caption to the button
 * that leaves the level. `startRound` prepares both robots and lets them act once the caption has
 * played; `update` then advances them until one is dead and `endRound` names its enemy the winner.
 * That either schedules another round or lets the winner dance and brings in the next button. The
 * campaign's `curFight` outlives the level and selects the opponent, the caption and the level
 * that follows.
 */
import type { Matrix } from 'pixi.js';
import { back, expo } from '../../../../platform/ease.ts';
import type { ModeKind } from '../../levels/game.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';
import { GameMode } from '../game-mode.ts';
import { type FightingData, type SideRecord, weaponsOf } from './fighting-data.ts';
import { keyNames } from './key-names.ts';
import { Robot } from './robot.ts';
import { enemysRobot, playersRobot, updateRobotImages } from './robot-choice.ts';

const WINS = 'numWins';
/**
 * Indexes of the levels after a fight: `over` after a campaign or a match of two players, `opponent` if another fight
 * follows.
 */
const NEXT = { over: 4, opponent: 5 };
const BETWEEN_ROUNDS = 3;

/** Two robots fight in rounds. The computer or another player controls the second one. */
export class FightingMode extends GameMode {
  robot1: Robot | null = null;
  robot2: Robot | null = null;
  /** Number of rounds that are over. */
  private curRound = 0;
  /**
   * True only while a round is being fought. Keys, action buttons and reloading have no effect
   * outside that time.
   */
  private started = false;
  private readonly isTwo = this.main.campaign.isTwoPlayersFightMode;
  /**
   * Each robot's original transform. The fighters are moved to the places of "robot1" and
   * "robot2", so the originals are needed to put them back.
   */
  private readonly places = new Map<MovieClipExt, Matrix>();
  private readonly nextBtn = this.desk.getElementByName('action0');
  private readonly stopKeys: () => void;

  constructor(private readonly data: FightingData) {
    super();
    const { desk } = this;
    for (const name of data.robotsNames) {
      const robot = desk.getElementByName(name);
      if (!robot) throw new Error(`the level has no "${name}"`);
      // Pixi refreshes `localTransform` on demand, so it has to be brought up to date before it is
      // copied.
      robot.updateLocalTransform();
      this.places.set(robot, robot.localTransform.clone());
      robot.visible = false;
    }
    const quake = desk.getElementByName('quake');
    if (quake) quake.visible = false;
    // Hides the controls of the mode that isn't being played.
    const [hiddenFolder, hiddenLayer] = this.isTwo ? ['1PBtns', 'Progresses1P'] : ['2PBtns', 'Progresses2P'];
    for (const element of [...desk.getElementsByFolderName(hiddenFolder), ...desk.getElementsByLayerName(hiddenLayer)])
      element.visible = false;
    this.stopKeys = this.main.hearKeys((code) => {
      const keys = keyNames(code);
      // Both robots hear every key. Each looks for it among its own weapons, and a robot of the
      // computer ignores it.
      if (this.started) for (const robot of this.robots) robot.onKeyboard(keys);
    });
    this.startRound();
  }

  override onMDown(): void {
    const { desk, nextBtn } = this;
    if (this.started) for (const robot of this.robots) robot.mDown();
    if (nextBtn?.visible && desk.hitsButton(nextBtn)) {
      desk.isBusy = true;
      desk.animateBtnClick(nextBtn, () => this.leave());
    }
  }

  override update(milliseconds: number): void {
    for (const robot of this.robots) {
      // Checked again for each robot, because `endRound` clears it inside this loop. If both are
      // dead in the same update, the first robot loses and the round still has a single winner.
      if (!this.started) return;
      robot.update(milliseconds);
      if (robot.isDead) this.endRound(robot.enemy);
    }
  }

  override destroy(): void {
    this.stopKeys();
    for (const robot of this.robots) robot.destroy();
    this.main.stopSpriteSound('RobotDance');
  }

  private get robots(): Robot[] {
    return [this.robot1, this.robot2].filter((robot): robot is Robot => robot !== null);
  }

  /** The opponent of this fight. After the last opponent, it stays the same. */
  private get opponent(): SideRecord {
    const { botsData } = this.data;
    return botsData[Math.min(this.main.campaign.curFight, botsData.length - 1)]!;
  }

  private startRound(): void {
    const { desk, data } = this;
    for (const element of desk.getElementsByLayerName('Informs')) element.visible = false;
    if (this.nextBtn) this.nextBtn.visible = false;
    const start = () => {
      this.started = true;
    };
    const caption = this.inform('FightInform');
    // Without the caption nothing would ever call `start`, so the round then begins at once.
    if (caption) caption.playThrough(start);
    else start();
    this.inform(this.battleInform, 'iddle');
    this.inform('RoundInform', `round${this.curRound + 1}`);
    // Only the first round creates the robots. Later rounds reuse them, which preserves their
    // `numWins`.
    if (this.curRound === 0) this.chooseRobots();
    const [first, second] = this.robots as [Robot, Robot];
    // Each robot must know its enemy before the first update, since `canAct` reads the enemy's
    // state.
    first.enemy = second;
    second.enemy = first;
    first.init(data.humanData.lifes);
    second.init(this.opponent.lifes);
    updateRobotImages(first.robot, data.humanData.atrIndex);
    updateRobotImages(second.robot, this.opponent.atrIndex);
  }

  private chooseRobots(): void {
    const { desk, data, main, isTwo, opponent, places } = this;
    const { humanData } = data;
    const clipOf = (number: number) => desk.getElementByName(data.robotsNames[number - 1]!)!;
    const second = isTwo ? humanData : opponent;
    const clips = [clipOf(playersRobot(main)), clipOf(enemysRobot(main, second))] as const;
    // Every robot goes back to its original place first, then the two chosen ones are moved to the
    // fighting places.
    for (const [robot, place] of places) {
      robot.setFromMatrix(place);
      robot.visible = clips.includes(robot);
    }
    const armed = (side: SideRecord, keys: string[]) =>
      weaponsOf(data, side).map((weapon, i) => ({ ...weapon, key: keys[i] }));
    for (const robot of this.robots) robot.destroy();
    this.robot1 = new Robot(desk, clips[0], armed(humanData, humanData.keysPlayer1), 0, false);
    this.robot2 = new Robot(desk, clips[1], armed(second, humanData.keysPlayer2), 1, !isTwo);
    clips[0].setFromMatrix(places.get(desk.getElementByName('robot1')!)!);
    clips[1].setFromMatrix(places.get(desk.getElementByName('robot2')!)!);
  }

  private endRound(winner: Robot): void {
    const { desk, data, main, isTwo } = this;
    const { campaign } = main;
    const hasWon = winner === this.robot1;
    this.started = false;
    // Has to come before `curFight` goes up, because the caption's name contains that number.
    this.inform(this.battleInform, 'hide');
    this.inform(isTwo ? `P${hasWon ? 1 : 2}WinInform` : hasWon ? 'WinInform' : 'LoseInform', 'show');
    this.curRound++;
    winner.numWins++;
    // With 3 rounds, the second win ends the fight, as 2 > 1.5. With 2 rounds and a score of 1 to
    // 1, neither condition holds, so a third, deciding round is played.
    const isOver = this.curRound > data.numRounds || winner.numWins > data.numRounds / 2;
    if (!isOver) {
      desk.tweens.after(BETWEEN_ROUNDS, () => this.startRound());
      return;
    }
    // Counts lost fights too, so the campaign moves on to the next opponent either way.
    if (!isTwo) campaign.curFight++;
    // The count was raised just above, so equality means that this was the campaign's last fight.
    if (!isTwo && hasWon && campaign.curFight === data.numBatles) {
      const stored = main.saves.getVar(WINS);
      main.saves.setVar(WINS, (typeof stored === 'number' ? stored : 0) + 1);
    }
    winner.animateWin(() => this.showNext());
  }

  /** Moves the fight's buttons out of the screen, and the next button into it. */
  private showNext(): void {
    const { desk, nextBtn, main } = this;
    main.playSpriteSound('RobotDance', true);
    const folders = ['1PBtns', '2PBtns'].flatMap((name) => desk.getElementsByFolderName(name));
    const layers = ['Progresses1P', 'Progresses2P'].flatMap((name) => desk.getElementsByLayerName(name));
    // An element can be in both a folder and a layer. The set prevents it from being moved twice.
    for (const element of new Set([...folders, ...layers]))
      desk.tweens.to(element, { y: element.y + 500 }, 0.3, { ease: expo.out });
    if (!nextBtn) return;
    // The resting position is read before the button is pushed 700 away, so that the tween can
    // bring it back there.
    const { y } = nextBtn;
    nextBtn.visible = true;
    nextBtn.y += 700;
    desk.tweens.to(nextBtn, { y }, 0.4, { ease: back.out });
  }

  private leave(): void {
    const { desk, data, main, isTwo } = this;
    // `curFight` already includes the fight just ended. With 3 opponents, it is 2 after the second
    // fight, so another follows; after the third, 3 < 3 fails and the campaign is over.
    const hasOpponent = !isTwo && main.campaign.curFight < data.numBatles;
    const place = hasOpponent ? NEXT.opponent : NEXT.over;
    desk.curLevel = place;
    desk.init(place);
  }

  private get battleInform(): string {
    return this.isTwo ? 'BattleInform' : `BattleInform${this.main.campaign.curFight + 1}`;
  }

  /** Shows a caption. */
  private inform(name: string, label?: string): MovieClipExt | null {
    const caption = this.desk.getElementByNameInLayer(name, 'Informs');
    if (!caption) return null;
    caption.visible = true;
    if (label) caption.playLabel(label);
    return caption;
  }
}

export const FIGHT: ModeKind = {
  flag: 'isFightingLevel',
  make: ({ fightingData }) => new FightingMode(fightingData!),
  // A player who opens any other screen begins a new campaign.
  levelBegins: ({ isFightingLevel, isFightTable }, { campaign }) => {
    if (!isFightingLevel && !isFightTable) campaign.curFight = 0;
  },
};
