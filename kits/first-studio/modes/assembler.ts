import { back, sine } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import type { ModeKind } from '../levels/game.ts';
import type { MovieClipExt } from '../levels/movie-clip-ext.ts';
import { BestTime } from './best-time.ts';
import { GameMode } from './game-mode.ts';
import { flashQuake, shakeScreen } from './quake.ts';

/** Settings of an assembly. */
export interface AssembleData {
  /**
   * Groups of parts, in the order of the assembly: "folder:NAME", "layer:NAME" or one element's name. Another element
   * called NAME is the outline of the group.
   */
  targets: string[];
  /** How the names of the tray's cells begin: "cell" if they are called "cell1", "cell2" and so on. */
  cellsTarget: string;
  /** Index of the text that shows the seconds. */
  timerTfIndex: number;
  /**
   * Decides which robot the player has in the fights after the assembly. −1 is the first robot, any other value the
   * second.
   */
  assemblerSequenceIndex: number;
}

/** Place, size and angle of a part. */
interface Place {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  rotation: number;
}

/**
 * A part that is dropped within this many units of its place counts as placed. Fingers need more, because they hide the
 * part.
 */
const NEAR = { finger: 45, mouse: 20 };
const OUTLINE = 0.5;

const placeOf = ({ x, y, scaleX, scaleY, rotation }: MovieClipExt): Place => ({ x, y, scaleX, scaleY, rotation });

interface Group {
  parts: readonly MovieClipExt[];
  outline: MovieClipExt | null;
  /** An element that shows its second frame when the group is complete. */
  slot: MovieClipExt | null;
}

/** The player drags parts from a tray to their places, one group after the other, against the clock. */
class Assembler extends GameMode {
  private readonly groups: readonly Group[];
  private readonly places = new Map<MovieClipExt, Place>();
  private readonly cells: readonly MovieClipExt[];
  private readonly endAnimation = this.desk.getElementByName('RobotAnim');
  private readonly tutor = this.desk.getElementByName('AssembleTutor');
  private curTargetIndex = -1;
  /** Parts of the current group that aren't at their places yet. */
  private curAssembleParts: MovieClipExt[] = [];
  private outline: { element: MovieClipExt; index: number; pulse: Tween } | null = null;
  private held: { part: MovieClipExt; from: Place; dx: number; dy: number; index: number } | null = null;
  private started = false;
  private passedTime = 0;

  constructor(private readonly data: AssembleData) {
    super();
    const { desk, main } = this;
    this.groups = data.targets.map((target) => {
      const name = target.split(':').pop()!;
      const parts = desk.getTargets(target);
      const outline = desk.getElementsByName(name).find((element) => !parts.includes(element)) ?? null;
      if (outline) outline.alpha = OUTLINE;
      return { parts, outline, slot: desk.getElementByNameInFolder(name, 'Slots') };
    });
    for (const part of this.parts) {
      this.places.set(part, placeOf(part));
      part.visible = false;
    }
    this.cells = desk.getElementsByNamePrefix(data.cellsTarget);
    for (const element of [desk.getElementByName('quake'), this.endAnimation]) if (element) element.visible = false;
    this.tutor?.play();
    main.campaign.lastAssemblerSeqIndex = data.assemblerSequenceIndex;
    main.campaign.lastAssemblerLevel = desk.curLevel;
    this.showTime();
    this.activateNextTargets();
  }

  /** Picks up the first part of the current group that is under the pointer. */
  override onMDown(): void {
    const { desk, main } = this;
    const part = this.curAssembleParts.find((waiting) => desk.hitsMouse(waiting));
    if (!part || this.held) return;
    this.started = true;
    desk.tweens.stop(part, true);
    const { x, y } = desk.getMouseCoordsInLevels();
    const { scaleX, scaleY } = this.places.get(part)!;
    const index = part.parent!.getChildIndex(part);
    this.held = { part, from: placeOf(part), dx: x - part.x, dy: y - part.y, index };
    part.parent!.addChild(part);
    desk.tweens.to(part, { scaleX, scaleY }, 0.3, { ease: back.out });
    main.playSpriteSound('TakePart');
    if (this.tutor) this.tutor.visible = false;
  }

  override onMUp(): void {
    const { held, desk, main } = this;
    if (!held) return;
    this.follow();
    this.held = null;
    const { part, from, index } = held;
    const place = this.places.get(part)!;
    const reach = main.isMobileBrowser ? NEAR.finger : NEAR.mouse;
    desk.tweens.stop(part);
    part.parent!.addChildAt(part, index);
    if (Math.hypot(part.x - place.x, part.y - place.y) >= reach) {
      desk.tweens.to(part, from, 0.4, { ease: sine.out });
      return;
    }
    part.scale.set(place.scaleX, place.scaleY);
    const land = () => {
      if (!this.completed) shakeScreen(desk);
      flashQuake(desk);
    };
    desk.tweens.to(part, { x: place.x, y: place.y }, 0.2, { ease: sine.out, done: land });
    this.curAssembleParts.splice(this.curAssembleParts.indexOf(part), 1);
    main.playSpriteSound('PutPart');
    if (!this.curAssembleParts.length) this.activateNextTargets();
  }

  override update(milliseconds: number): void {
    this.follow();
    if (!this.started || this.completed) return;
    this.passedTime += milliseconds;
    this.showTime();
  }

  override destroy(): void {
    this.outline?.pulse.stop();
  }

  /** Keeps the held part under the finger. */
  private follow(): void {
    if (!this.held) return;
    const { part, dx, dy } = this.held;
    const { x, y } = this.desk.getMouseCoordsInLevels();
    part.position.set(x - dx, y - dy);
  }

  private get parts(): MovieClipExt[] {
    return this.groups.flatMap(({ parts }) => parts);
  }

  private get seconds(): number {
    return Math.ceil(this.passedTime / 1000);
  }

  private showTime(): void {
    this.desk.levelsTextFields[this.data.timerTfIndex]?.set_text(String(this.seconds));
  }

  private activateNextTargets(): void {
    const { groups, main } = this;
    if (this.outline) {
      const { element, index, pulse } = this.outline;
      pulse.stop();
      element.alpha = OUTLINE;
      element.parent?.addChildAt(element, index);
      this.outline = null;
    }
    groups[this.curTargetIndex]?.slot?.gotoAndStop(1);
    if (this.curTargetIndex >= 0) main.playSpriteSound('CompleteGroup');
    this.curTargetIndex++;
    const group = groups[this.curTargetIndex];
    if (!group) {
      this.complete();
      return;
    }
    this.curAssembleParts = [...group.parts];
    group.parts.forEach((part, i) => {
      const cell = this.cells[i % this.cells.length]!;
      const { width, height } = part;
      part.visible = true;
      part.position.copyFrom(cell.position);
      const fit = Math.min(cell.width, cell.height) / Math.max(width, height);
      part.scale.set(part.scaleX * Math.min(1, fit), part.scaleY * Math.min(1, fit));
    });
    if (group.outline) this.raise(group.outline);
  }

  /** Puts the group's outline above the parts and makes it pulse. */
  private raise(element: MovieClipExt): void {
    const { parent } = element;
    if (!parent) return;
    const index = parent.getChildIndex(element);
    const top = Math.max(
      0,
      ...this.parts.filter((part) => part.parent === parent).map((part) => parent.getChildIndex(part)),
    );
    parent.addChildAt(element, top);
    const pulse = this.desk.tweens.to(element, { alpha: 1 }, 0.8, { repeat: Infinity, reflect: true });
    this.outline = { element, index, pulse };
  }

  private complete(): void {
    const { main, seconds } = this;
    this.completed = true;
    main.playSpriteSound('AssembleComplete');
    main.campaign.curTime = seconds;
    const best = new BestTime(main.saves);
    if (!best.seconds || best.seconds > seconds) best.seconds = seconds;
    for (const element of [...this.parts, ...this.groups.flatMap(({ outline }) => outline ?? [])])
      element.visible = false;
    if (!this.endAnimation) return;
    this.endAnimation.visible = true;
    this.endAnimation.gotoAndPlay(0);
  }
}

export const ASSEMBLY: ModeKind = {
  flag: 'isAssemblingLevel',
  make: ({ assembleData }) => new Assembler(assembleData!),
  levelBegins: ({ putAssemblerScores }, { desk, saves, campaign }) => {
    if (!putAssemblerScores) return;
    const [, time, best] = desk.levelsTextFields;
    desk.tweens.value(0, campaign.curTime, 1, (value) => time?.set_text(String(Math.floor(value))));
    best?.set_text(String(new BestTime(saves).seconds));
  },
};
