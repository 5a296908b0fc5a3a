import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { type Thing, Tiled } from '../../../kits/event-sheet/scene/thing.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { VEIL } from '../../../platform/veil.ts';
import type { Channel } from '../rules/record.ts';
import { BUTTON, Buttons } from './buttons.ts';
import type { Stage } from './stage.ts';

const WINDOW = { w: 1280, h: 760 };
const FRAME = { w: 1024, h: 64 };
const LINE = 24;
/** Widths of the signs at both ends of a slider, and their height. */
const SIGNS = { Sound: [71, 72, 52], Music: [58, 65, 54] } as const;
/** Seconds in which the window opens or closes, and its zoom when it is hidden. */
const DELAY = 0.3;
const AWAY = 1.5;

/** The window of a paused game: volumes, full screen, and buttons to continue or to leave. */
export class Pause {
  private readonly shade: Layer;
  private readonly layer: Layer;
  private isOpen = false;

  constructor(private readonly stage: Stage) {
    const { screen, world } = stage;
    const { globals } = world;
    const hidden = { visible: false, parallax: 0, timeScale: 1 };
    this.shade = screen.layer('Pause shade', { ...hidden, fill: VEIL.colour, opacity: 0, covers: true });
    this.layer = screen.layer('Pause', hidden);
    const { layer } = this;
    stage.keep(layer.picture('window', 0, 0, WINDOW.w, WINDOW.h), ({ cx, cy }) => [cx, cy]);
    this.slider('Sound', -200);
    this.slider('Music', 0);
    const buttons = new Buttons(stage, layer);
    const place = (index: number) => {
      return ({ cx, cy, gap }: Stage['edges']) => [cx + index * (BUTTON.w + gap), cy + 220] as const;
    };
    buttons.fullscreen(place(-2));
    buttons.add('button_menu', place(-1), () => stage.leave('Menu'));
    buttons.channel('Music', place(0));
    buttons.channel('Sound', place(1));
    buttons.add('button_return', place(2), () => this.close(), {
      sound: 'window_close',
      answers: () => globals.Game_Status === 'Show_Pause',
    });
    // The page may also change the state of the game.
    screen.rule(() => {
      const asked = globals.Game_Status === 'Show_Pause';
      if (asked && !this.isOpen) this.open();
      if (!asked && this.isOpen) this.close();
    });
  }

  /** Opens the window, and stops the game's time. */
  open(): void {
    const { stage, layer, shade } = this;
    this.isOpen = true;
    stage.world.globals.Game_Status = 'Show_Pause';
    stage.screen.timeScale = 0;
    screenOpened();
    layer.wait(DELAY, () => {
      layer.visible = shade.visible = true;
      layer.opacity = 0;
      layer.zoom = AWAY;
      this.approach(100, 1, 0.03);
      shade.time.to(shade, { opacity: 100 * VEIL.alpha }, DELAY);
    });
  }

  private close(): void {
    const { stage, layer, shade } = this;
    const { globals } = stage.world;
    this.isOpen = false;
    // A game that has already ended doesn't continue.
    if (['Show_Pause', 'Play'].includes(globals.Game_Status)) globals.Game_Status = 'Hide_Pause';
    this.approach(0, AWAY, 0.01);
    shade.time.to(shade, { opacity: 0 }, DELAY);
    layer.wait(DELAY, () => {
      layer.time.clear();
      layer.visible = shade.visible = false;
      screenOpened();
      if (globals.Game_Status === 'Hide_Pause') globals.Game_Status = 'Play';
      stage.screen.timeScale = 1;
    });
  }

  /**
   * Moves the window's opacity and zoom towards these values: by a quarter of the difference, every `every` seconds.
   */
  private approach(opacity: number, zoom: number, every: number): void {
    const { layer } = this;
    this.moving?.stop();
    this.moving = layer.time.every(every, () => {
      layer.opacity += (opacity - layer.opacity) * 0.25;
      layer.zoom += (zoom - layer.zoom) * 0.25;
    });
  }
  private moving: { stop(): void } | undefined;

  /** A slider for the volume. Its left end is the loudest. */
  private slider(channel: Channel, y: number): void {
    const { stage, layer } = this;
    const { screen, world } = stage;
    const { globals, record } = world;
    const key = channel === 'Sound' ? 'sound' : 'music';
    const frame = stage.keep(layer.picture('frame_audio', 0, 0, FRAME.w, FRAME.h), ({ cx, cy }) => [cx, cy + y]);
    const [on, off, high] = SIGNS[channel];
    stage.keep(layer.picture(`gui_${key}_on`, 0, 0, on, high), ({ cx, cy, gap }) => {
      return [cx - FRAME.w / 2 - on / 2 - gap, cy + y];
    });
    stage.keep(layer.picture(`gui_${key}_off`, 0, 0, off, high), ({ cx, cy, gap }) => {
      return [cx + FRAME.w / 2 + off / 2 + gap, cy + y];
    });
    const long = () => globals.Audio_Line_Width;
    const knobX = (cx: number) => cx - (globals[`${channel}_Volume`] * long() - long() / 2);
    const line = (colour: 'green' | 'red'): Thing => {
      const thing = layer.add(new Tiled(`audio_line_${colour}`, 0, 0, { height: LINE, originX: 0 }));
      stage.keep(thing, ({ cx, cy }) => {
        thing.width = Math.max(0, cx + long() / 2 - knobX(cx));
        thing.visible = (globals[`${channel}_Status`] !== 0) === (colour === 'green');
        return [knobX(cx), cy + y];
      });
      return thing;
    };
    line('green');
    line('red');
    const knob = layer.picture(`slider_${key}`, 0, 0, BUTTON.w, BUTTON.h);
    stage.keep(knob, ({ cx, cy }) => {
      knob.frame = globals[`${channel}_Status`] === 0 ? 0 : 1;
      return [knobX(cx), cy + y];
    });
    let finger: number | undefined;
    /** A touch counts even if the knob is already there, because it may switch the channel on. */
    let isNew = false;
    for (const part of [frame, knob])
      screen.touches.onStart(part, ({ id }) => {
        finger = id;
        isNew = true;
      });
    screen.rule(() => {
      const touch = screen.touches.down.find(({ id }) => id === finger);
      if (!touch) {
        finger = undefined;
        return;
      }
      const { cx } = stage.edges;
      const steps = Math.round(((cx - touch.x) / long() + 0.5) * 100);
      const volume = Math.max(0, Math.min(100, steps)) / 100;
      if (isNew || volume !== globals[`${channel}_Volume`]) record.setVolume(channel, volume);
      isNew = false;
    });
  }
}
