/** How the device is held, in degrees. */
interface TiltData {
  gamma: number;
  beta: number;
  alpha: number;
}

/** Where web views want the player to be asked, the event itself has this call. */
interface Asking {
  requestPermission?(): Promise<'granted' | 'denied'>;
}

/** Milliseconds in which a device that can tell how it is held has done so. */
const PROBE = 1000;

/** How a phone is held, for games that steer by it. */
export class Tilt {
  /** The last reading. */
  readonly oTiltData: TiltData = { gamma: 0, beta: 0, alpha: 0 };
  /** Sum of all that has been told, without signs. */
  orientTestInc = 0;
  /** The device tells how it is held. */
  hasTilt = false;
  private hears = false;

  /** `found` is called when it turns out after the probe that the device can tell: the player had to allow it first. */
  constructor(private readonly found: () => void = () => undefined) {}

  /** Listens for a moment whether the device tells how it is held. */
  async probe(): Promise<boolean> {
    const { DeviceOrientationEvent: event } = window as { DeviceOrientationEvent?: Asking };
    if (!event) return false;
    // Web views that have the question may tell unasked.
    await this.listenForAMoment();
    if (!this.hasTilt && event.requestPermission) this.askOnTap(event);
    return this.hasTilt;
  }

  /** Keeps `oTiltData` up to date until `stop`. */
  start(): void {
    if (!this.hears) window.addEventListener('deviceorientation', this.note);
    this.hears = true;
  }

  stop(): void {
    window.removeEventListener('deviceorientation', this.note);
    this.hears = false;
  }

  private async listenForAMoment(): Promise<void> {
    this.start();
    await new Promise((done) => setTimeout(done, PROBE));
    this.stop();
  }

  /** Such a web view asks the player only in answer to a tap. */
  private askOnTap(event: Asking): void {
    const ask = async () => {
      const answer = await event.requestPermission!().catch(() => 'denied');
      if (answer !== 'granted') return;
      await this.listenForAMoment();
      if (this.hasTilt) this.found();
    };
    window.addEventListener('touchend', () => void ask(), { once: true });
  }

  /** Takes a reading. */
  readonly note = ({ gamma, beta, alpha }: Partial<DeviceOrientationEvent>): void => {
    Object.assign(this.oTiltData, { gamma: gamma ?? 0, beta: beta ?? 0, alpha: alpha ?? 0 });
    for (const angle of [gamma, beta, alpha]) this.orientTestInc += Math.abs(angle ?? 0);
    // Devices without a sensor send empty readings.
    this.hasTilt ||= this.orientTestInc > 0;
  };
}
