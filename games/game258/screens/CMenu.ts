import { Container, Texture } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { CEdge } from '../../../kits/class-per-file-studio/geometry/CEdge.ts';
import type { CEdgeModel } from '../../../kits/class-per-file-studio/geometry/CEdgeModel.ts';
import { bounceOffEdges } from '../../../kits/class-per-file-studio/geometry/collisions.ts';
import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred, createSprite, cutFrames, range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { randomFloatBetween, randomSign } from '../../../kits/class-per-file-studio/numbers.ts';
import { ON_MOUSE_DOWN, ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { beginMusic, setVolume } from '../../../kits/class-per-file-studio/sound.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { CTextButton } from '../../../kits/class-per-file-studio/widgets/CTextButton.ts';
import { settings, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { CBall } from './CBall.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { embolden } from './lettering.ts';

const { CANVAS_WIDTH: W, CANVAS_HEIGHT: H } = settings;
/** The ball's sub-steps per tick, and its pixels per sub-step. */
const STEPS = 10;
const SPEED = 3;
/** Height of the picture on a mode's button. */
const SIGN = 78;
/** The title. One cycle has `frames` frames. `ball` is the place and the size of the ball that replaces a letter. */
const LOGO = { frames: 33, speed: 0.7, w: 726, h: 142, y: 600, ball: { x: -105, y: -2.5, size: 83 } };
const LIGHTS = 16;
const WORDS = { size: 52, rim: 9 };

/** The title screen: a ball bounces around behind its buttons. */
export class CMenu extends CornerScreen {
  /** The edges of the canvas, which face inwards. */
  private readonly _aEdgesMenu: readonly CEdgeModel[];
  private _aBalls: CBall[];
  private readonly modes: readonly CTextButton[];

  constructor() {
    super('s_oMenu');
    visit.s_b2Players = false;
    if (globals.s_oSoundtrack) setVolume('soundtrack', 1);
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'menu_around');
    this._aEdgesMenu = [new CEdge(0, H, 0, 0), new CEdge(W, 0, W, H), new CEdge(0, 0, W, 0), new CEdge(W, H, 0, H)].map(
      (edge) => edge.getModel(),
    );
    const ball = new CBall(W / 2, H / 2, getSprite('ball'), 'ball_0', layer, STEPS);
    const draw = () => randomFloatBetween(1, 2.5) * randomSign();
    ball.vCurForce().set(draw(), draw());
    ball.vCurForce().normalize();
    ball.vCurForce().scalarProduct(SPEED);
    this._aBalls = [ball];

    const mode = (x: number, image: string, text: string, rim: string, sign: Texture, choose: () => void) => {
      const { size } = WORDS;
      const button = new CTextButton(x, 0, getSprite(image), text, settings.PRIMARY_FONT, '#fffaf0', size, layer);
      embolden(button, WORDS.rim, rim);
      const picture = createCentred(sign, 0, -106);
      picture.scale.set(SIGN / sign.height || 1);
      button.getButtonImage().parent!.addChild(picture);
      button.addEventListener(ON_MOUSE_DOWN, choose, this);
      return button;
    };
    const { TEXT_CLASSIC_MODE: classic, TEXT_ADVANCED_MODE: boosted } = texts;
    this.modes = [
      mode(W / 2 - 225, 'but_mode', classic, '#145a32', getSprite('ball'), this._onButFriendlyRelease),
      mode(
        W / 2 + 225,
        'but_mode_boosted',
        boosted,
        '#8e3d0e',
        getSprite('sign_boosted'),
        this._onButTournamentRelease,
      ),
    ];
    const _oCreditsBut = new CGfxButton(0, 0, getSprite('but_info'), layer);
    _oCreditsBut.addEventListener(ON_MOUSE_UP, this._onCreditsBut, this);
    addLogo(layer);
    this.addCorners({ left: [_oCreditsBut, 'fullscreen'], right: ['audio'] });
    fadeFromBlack(layer);
  }

  update(): void {
    for (let i = 0; i < STEPS; i++)
      for (const ball of this._aBalls) {
        ball.vPos().addV(ball.vCurForce());
        ball.updateTrajectory();
        this.collideCircleWithEdges(ball, this._aEdgesMenu);
      }
    for (const ball of this._aBalls) ball.updateSpritePosition();
  }

  draw(between: number): void {
    for (const ball of this._aBalls) ball.draw(between);
  }

  collideCircleWithEdges(ball: CBall, edges: readonly CEdgeModel[]): void {
    bounceOffEdges(ball.vPos(), ball.vCurForce(), ball.getRadius(), edges);
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    for (const button of this.modes) button.setY(H - 200 - offsetY);
  }

  override unload(): void {
    // Remove the balls, because the main object still calls `update` until the match opens.
    this._aBalls = [];
    super.unload();
  }

  // Scripts of the page use these names: "friendly" is the classic mode, and "tournament" is the boosted one.
  _onButFriendlyRelease(): void {
    this.choose(false);
  }

  _onButTournamentRelease(): void {
    this.choose(true);
  }

  private choose(isBoosted: boolean): void {
    this.unload();
    main().trigger('start_session');
    visit.s_bFriendly = !isBoosted;
    main().gotoSelectPlayers();
    settings.ADVANCED_MODE = isBoosted;
    beginMusic(isBoosted ? 1 : 0.4);
  }

  private _onCreditsBut(): void {
    new CCreditsPanel();
  }
}

/** Adds the title. In each cycle the ball turns once, and a light runs over the letters. */
function addLogo(parent: Container): void {
  const { frames, speed, w, h, y, ball } = LOGO;
  const logo = parent.addChild(new Container());
  logo.position.set(W / 2, y);
  const sprite = (pictures: readonly Texture[], middle: { x: number; y: number }, count: number) =>
    createSprite(
      {
        frames: pictures,
        regX: middle.x,
        regY: middle.y,
        framerate: settings.FPS,
        animations: { idle: { frames: range(0, count - 1), speed: (speed * count) / frames } },
      },
      'idle',
    );
  const size = getSprite('ball_rolling').width / 8;
  const turns = cutFrames([getSprite('ball_rolling')], size, size);
  const turning = sprite(turns, { x: size / 2, y: size / 2 }, turns.length);
  turning.position.copyFrom(ball);
  turning.scale.set(ball.size / size || 1);
  const light = range(0, frames - 1).map((i) => (i < LIGHTS ? getSprite(`logo_light_${i}`) : Texture.EMPTY));
  logo.addChild(
    createCentred(getSprite('logo_above'), 0, -108),
    createCentred(getSprite('logo_menu')),
    turning,
    sprite(light, { x: w / 2, y: h / 2 }, frames),
  );
}
