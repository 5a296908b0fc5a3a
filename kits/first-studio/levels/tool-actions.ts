/*
 * Carries out the lines of a level's script on the elements, tools, sounds, scores and 3D scene of
 * the desk. `start` begins with the lines named "now", and `playAction` picks the method for each
 * line by its target or its kind. That method gets `done`, which runs the steps of the line's
 * `onEnd` and so starts further sequences or gives orders to the tools. Scripts of the same level
 * share `ActionState`, which remembers the first place of each element that was moved or scaled.
 */
import { Matrix } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { EventName, ScreenName } from '../../../shell/sdk-names.ts';
import { type ActionLine, frameOrLabel, isOwnStep, type OwnStep, readLine } from './action-line.ts';
import type { ActionState, FirstPlace } from './action-state.ts';
import type { Desk } from './desk.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import { saveScreenShot } from './screen-shot.ts';
import { readTolerantJson } from './tolerant-json.ts';

/**
 * Belongs to the module, so an id stays known across scripts and levels until the page is
 * reloaded.
 */
const DONE_ONCE = new Set<string>();
/**
 * The winner gets from 5000 to 9998 points, because `Math.floor` of a number below 4999 is 4998 at
 * most.
 */
const SCORE = { least: 5000, spread: 4999, lead: 1000 };

/**
 * Missing or unreadable text gives 0 in both helpers. `decimal` also takes a comma as the decimal
 * point, so "0,5" is 0.5.
 */
const whole = (text: string | undefined) => Number.parseInt(text ?? '', 10) || 0;
const decimal = (text: string | undefined) => Number.parseFloat((text ?? '').replace(',', '.')) || 0;
const cut = (values: string) => values.split(',').map((value) => value.trim());

/**
 * Runs a script of a level. Lines with the same sequence name run together. Sequences start when another line names
 * them in `onEnd`.
 */
export class ToolActions {
  readonly actions: readonly ActionLine[];
  /** The state of the level in which the script started. */
  private readonly state: ActionState;

  constructor(
    private readonly desk: Desk,
    lines: readonly string[],
  ) {
    this.actions = lines.map(readLine);
    // Kept from the start, because `desk.actions` can be a different object once another level has
    // opened. `element` compares the two to recognise a script that has outlived its level.
    this.state = desk.actions;
  }

  /** Runs the sequence "now". */
  start(): void {
    // "NOW" works as well as "now". The names in `onEnd` have to match exactly, as
    // `callActionByName` doesn't ignore case.
    for (const line of this.actions) if (line.seqName.toLowerCase() === 'now') this.playAction(line);
  }

  callActionByName(name: string): void {
    const lines = this.actions.filter(({ seqName }) => seqName === name);
    if (!lines.length) console.warn(`Warning:Sequence name:"${name}" not found`);
    for (const line of lines) this.playAction(line);
  }

  /**
   * The fixed targets are checked first, so an element named "delay" or "sound" can't be reached
   * by a script. Sounds, 3D animations and rewarded videos don't get `done`, and an `onEnd` on
   * such a line has no effect.
   */
  playAction(line: ActionLine): void {
    const { target, kind, values } = line;
    const done = () => this.onEnd(line.onEnd);
    if (target === 'delay') this.delay(line, done);
    else if (target === 'sound') this.sound(kind, values);
    else if (target === 'score') this.countScore(kind, values, done);
    else if (target === 'config') this.config(kind.toLowerCase(), values, done);
    else if (target.toLowerCase() === '3danim') this.desk.scene?.playAnimation(values);
    else if (target === 'assemblerConfig') this.assembler(kind.toLowerCase(), values, done);
    else if (target === 'rewardedVideo') this.rewardedVideo(kind, values);
    else if (kind === 'scale') this.scale(target, values, done);
    else if (kind === 'move') this.move(target, values, done);
    else this.element(line, done);
  }

  private onEnd(steps: readonly string[] | null): void {
    for (const step of steps ?? []) {
      if (isOwnStep(step)) this.ownStep(step);
      else this.callActionByName(step);
    }
  }

  private ownStep(step: OwnStep): void {
    const { tools } = this.desk;
    if (step === 'activate') tools.activateCurrentTool();
    else if (step === 'hideLastMask') tools.mask.hideLastMask();
    else if (step === 'nextTool') tools.changeToNextTool();
    else tools.isBlockedAction = false;
  }

  private delay({ kind, values, onEnd }: ActionLine, done: () => void): void {
    // The time is in seconds, while `move`, `scale` and `count` take milliseconds.
    if (kind.toLowerCase() === 'delay' && onEnd) this.desk.tweens.after(decimal(values), done);
  }

  private sound(kind: string, values: string): void {
    // The first word is the sound's name. Further words are options, split at spaces or commas, so
    // both "rain loop" and "rain,loop" repeat the sound.
    const [name = '', ...words] = values.split(/[\s,]+/);
    if (kind === 'play') this.state.playSound(this.desk.main, name, words.includes('loop'));
    else if (kind === 'stop') this.state.stopSound(this.desk.main, name);
    else throw new Error('Action: Incorrect sound action');
  }

  /** Chooses random scores for two players and counts them up. The next level shows the winner. */
  private countScore(kind: string, values: string, done: () => void): void {
    if (kind !== 'count') throw new Error('Action: Incorrect score action');
    const { desk } = this;
    const { random } = desk.main;
    const won = SCORE.least + Math.floor(random() * SCORE.spread);
    // The loser is behind by 1000 to 3999 points. If `random` gives 0.5 each time, the scores are
    // 7499 and 7499 - 1000 - 1500 = 4999.
    const lost = won - SCORE.lead - Math.floor(random() * 3000);
    const winner = random() > 0.5 ? 1 : 2;
    desk.lastWinner = winner;
    const seconds = values === '' ? 1 : whole(values) / 1000;
    const count = (player: 1 | 2, end?: () => void) => {
      const show = (value: number) => desk.levelsTextFields[player]?.set_text(String(Math.ceil(value)));
      desk.tweens.value(0, player === winner ? won : lost, seconds, show, { done: end });
    };
    count(1);
    // Both counts take equally long, and just this one has an end callback, so `onEnd` and the
    // winner's sequence run once.
    count(2, () => {
      done();
      this.callActionByName(`onWinner${winner}`);
    });
  }

  private config(kind: string, values: string, done: () => void): void {
    const { desk } = this;
    if (kind === 'setnextbtnlevel') desk.nextBtnClickLevel = whole(values);
    else if (kind === 'gotolevel') desk.startNewGame(whole(values));
    else if (kind === 'makescreenshot') this.screenShot(values, done);
    else if (kind === 'track') this.track(values);
    else if (kind === 'call') this.call(values);
    // `makescreenshot` calls `done` itself at the right moment, and `call` doesn't run `onEnd` at
    // all.
    if (['setnextbtnlevel', 'gotolevel', 'track'].includes(kind)) done();
  }

  private screenShot(values: string, done: () => void): void {
    const named = cut(values).map((name) => this.desk.getElementByName(name));
    // Remembers just the elements that are visible now. Otherwise the last loop would also show
    // elements that were hidden before the picture.
    const hidden = named.filter((element): element is MovieClipExt => element?.visible === true);
    for (const element of hidden) element.visible = false;
    saveScreenShot(this.desk.main);
    done();
    for (const element of hidden) element.visible = true;
  }

  private track(values: string): void {
    const { sdk } = this.desk.main;
    // The name ends at the first comma. The record has commas of its own, so everything after that
    // comma is kept in one piece and read as loose JSON.
    const [name = ''] = cut(values);
    if (name.startsWith('SCREEN_')) void sdk.trackScreen(name as ScreenName);
    else {
      // Some events have no values.
      const [, record] = /,([\s\S]*)/.exec(values) ?? [];
      void sdk.trackEvent(name as EventName, (record && readTolerantJson(record)) as never);
    }
  }

  /** Calls a function of the game. Only those in its `functions` can be called. */
  private call(values: string): void {
    const { functions = {} } = this.desk.main.game;
    const [name = '', ...given] = cut(values);
    // `Object.keys` leaves out inherited members, so a script can't call something like
    // `toString`. The arguments arrive as trimmed strings.
    if (Object.keys(functions).includes(name)) functions[name]!(...given);
    else console.warn(`Action: no function "${name}"`);
  }

  private assembler(kind: string, values: string, done: () => void): void {
    const { desk } = this;
    const { campaign } = desk.main;
    if (kind === 'restartlastassemblerlevel') desk.startNewGame(campaign.lastAssemblerLevel);
    else if (kind === 'startoneplayerfight' || kind === 'starttwoplayerfight') {
      // Has to be set before `startNewGame`, so that the level already finds the right mode while
      // it opens.
      campaign.isTwoPlayersFightMode = kind === 'starttwoplayerfight';
      desk.startNewGame(whole(values));
    } else return;
    done();
  }

  private rewardedVideo(kind: string, id: string): void {
    if (kind === 'showOnce' && DONE_ONCE.has(id)) return;
    if (kind === 'showOnce') DONE_ONCE.add(id);
    if (kind === 'showOnce' || kind === 'show') console.log('RewVid');
  }

  /** Scales elements around a point of the level. 100 percent is their size before the first action. */
  private scale(target: string, values: string, done: () => void): void {
    const [percent = 0, x = 0, y = 0, time = 0] = cut(values).map(whole);
    const { desk, state } = this;
    const to = percent / 100;
    // Skips elements that already have this scale or are on their way to it. An element without a
    // first place isn't skipped, because `undefined` differs from any number.
    const moved = desk.getTargets(target).filter((element) => state.firstPlaces.get(element)?.scale !== to);
    for (const element of moved) {
      const first = this.firstPlace(element);
      const show = (value: number) => {
        // Starts from the first matrix at every step, not from the current one, so repeated
        // scaling adds up no errors. With 200 percent around (200, 500), an element at (500, 100)
        // ends at x = 200 + 300 * 2 = 800 and y = 500 - 400 * 2 = -300.
        const about = new Matrix().translate(-x, -y).scale(value, value).translate(x, y);
        element.setFromMatrix(about.append(first.matrix));
      };
      desk.tweens.value(first.scale, to, time / 1000, show, { ease: quad.out });
      // Stores the goal before the animation has finished. A later `scale` therefore begins from
      // this value and can tell that the element is already taken care of.
      first.scale = to;
    }
    // One timer for the whole line makes `done` run once, however many elements there are. If
    // nothing has to change, it doesn't wait for the given time.
    desk.tweens.after(moved.length ? time / 1000 : 0, done);
  }

  private move(target: string, values: string, done: () => void): void {
    const [dx = 0, dy = 0, time = 0] = cut(values).map(whole);
    const { tweens } = this.desk;
    const moved = this.desk.getTargets(target);
    for (const element of moved) {
      // The offset counts from the first place, not from the current one. After `move(50,20,500)`,
      // the line `move(0,0,0)` therefore brings the element back.
      const { x, y } = this.firstPlace(element);
      tweens.to(element, { x: x + dx, y: y + dy }, time / 1000, { ease: quad.out });
    }
    tweens.after(moved.length ? time / 1000 : 0, done);
  }

  private firstPlace(element: MovieClipExt): FirstPlace {
    const { firstPlaces } = this.state;
    const known = firstPlaces.get(element);
    if (known) return known;
    // Brings `localTransform` up to date with the element's position and scale before it is
    // copied. The copy is needed because the element goes on using its own matrix.
    element.updateLocalTransform();
    const first = { matrix: element.localTransform.clone(), x: element.x, y: element.y, scale: 1 };
    firstPlaces.set(element, first);
    return first;
  }

  private element({ target, kind, values, onEnd }: ActionLine, done: () => void): void {
    const elements = this.desk.getTargets(target);
    if (kind === 'fade') {
      if (!elements.length) this.fadeMeshes(target, values, done);
      return;
    }
    // A script of the previous level may still be running. Its elements no longer exist.
    if (!elements.length && this.state !== this.desk.actions) return;
    if (!elements.length) throw new Error(`Action: Target mc with name:'${target}' not found on scene`);
    const frame = frameOrLabel(values);
    if (kind === 'gotoAndPlay' || kind === 'gotoAndPlayIfNot') {
      // `gotoAndPlayIfNot` leaves out elements that already show this label. With a frame number
      // there is no such check, and all elements start.
      const isNew = ({ curLabel }: MovieClipExt) => kind === 'gotoAndPlay' || curLabel !== frame;
      const started = typeof frame === 'number' ? elements : elements.filter(isNew);
      started.forEach((element, i) => {
        // Just the first element reports its end, or `onEnd` would run once for each element.
        const callback = i === 0 ? done : null;
        if (typeof frame === 'number') element.gotoAndPlay(frame, callback);
        else element.playLabel(frame, callback);
      });
      // All elements already show the label, so no animation will end. The script has to go on
      // from here.
      if (!started.length) done();
      return;
    }
    // With an `onEnd`, the script waits for the animation to finish. Without one, `play` is
    // handled in the loop below, and the `done` after it has nothing to run.
    if (kind === 'play' && onEnd) {
      elements.forEach((element, i) => {
        element.playWithCallBack(i === 0 ? done : null);
      });
      return;
    }
    for (const element of elements) {
      if (kind === 'gotoAndStop' && typeof frame === 'number') element.gotoAndStop(frame);
      else if (kind === 'gotoAndStop') element.gotoAndStopLabel(String(frame));
      else if (kind === 'hide' || kind === 'show') element.visible = kind === 'show';
      else if (kind === 'play') element.play();
      else if (kind === 'stop') element.stop();
      else throw new Error(`Action: Unknow action:'${kind}' on target:'${target}'`);
    }
    done();
  }

  /** Fades objects of the scene, whose names begin with "3D:". */
  private fadeMeshes(target: string, values: string, done: () => void): void {
    if (!/3d:/i.test(target)) return;
    const [alpha, seconds] = values.split(',').map((value) => Number.parseFloat(value) || 0);
    // `flatMap` drops objects without a material, as an empty list adds nothing.
    const materials = (this.desk.scene?.getTargetsMeshes3D(target) ?? []).flatMap(({ material }) => material ?? []);
    materials.forEach((material, i) => {
      // All fades take the same time, so the end of the last one stands for the end of them all.
      const end = i === materials.length - 1 ? { done } : {};
      this.desk.tweens.to(material, { alpha }, seconds ?? 0, end);
    });
  }
}
