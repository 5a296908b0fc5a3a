import { Sprite, type Texture } from 'pixi.js';

/** A button with its own pictures for "pressed" and "inactive". */
export class ThreeStateBtn extends Sprite {
  private active = true;
  private isPressed = false;

  constructor(
    private readonly normal: Texture,
    private readonly pressed: Texture,
    private readonly inactive: Texture = normal,
  ) {
    super(normal);
  }

  /** An inactive button still blocks presses on everything below it. */
  get isActive(): boolean {
    return this.active;
  }
  set isActive(active: boolean) {
    this.active = active;
    this.show();
  }

  press(): void {
    this.isPressed = true;
    this.show();
  }

  unPress(): void {
    this.isPressed = false;
    this.show();
  }

  private show(): void {
    this.texture = !this.active ? this.inactive : this.isPressed ? this.pressed : this.normal;
  }
}
