/** How the device is held, in degrees. */
interface TiltData {
  gamma: number;
  beta: number;
  alpha: number;
}

/** In some web views, the player must allow the readings. Only there the event class has this method. */
interface Asking {
  requestPermission?(): Promise<'granted' | 'denied'>;
}

/** Milliseconds in which a device with a sensor sends its first reading. */
const PROBE = 1000;

/** Reads how a phone is held, for games that are steered by tilting it. */
export class Tilt {
  /** The last reading. */
  readonly oTiltData: TiltData = { gamma: 0, beta: 0, alpha: 0 };
  /** Sum of all readings, without their signs. It stays 0 if the device has no sensor. */
  orientTestInc = 0;
  /** The device reports how it is held. */
  hasTilt = false;
  private hears = false;

  /** Called if the device begins to report only after the probe, because the player had to allow it first. */
  constructor(private readonly found: () => void = () => undefined) {}

  /** Checks for a moment whether the device reports how it is held. */
  async probe(): Promise<boolean> {
    const { DeviceOrientationEvent: event } = window as { DeviceOrientationEvent?: Asking };
    if (!event) return false;
    // Some web views have `requestPermission`, but send readings without it.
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

  /** These web views ask for permission only after a tap. */
  private askOnTap(event: Asking): void {
    const ask = async () => {
      const answer = await event.requestPermission!().catch(() => 'denied');
      if (answer !== 'granted') return;
      await this.listenForAMoment();
      if (this.hasTilt) this.found();
    };
    window.addEventListener('touchend', () => void ask(), { once: true });
  }

  /** Stores a reading. */
  readonly note = ({ gamma, beta, alpha }: Partial<DeviceOrientationEvent>): void => {
    Object.assign(this.oTiltData, { gamma: gamma ?? 0, beta: beta ?? 0, alpha: alpha ?? 0 });
    for (const angle of [gamma, beta, alpha]) this.orientTestInc += Math.abs(angle ?? 0);
    // Devices without a sensor send empty readings.
    this.hasTilt ||= this.orientTestInc > 0;
  };
}
