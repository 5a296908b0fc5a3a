import { Sdk } from '../../../shell/sdk.ts';

/** Notes on the console, at its debug level, what the host is told. */
export class TracedSdk extends Sdk {
  /** Tells of each screen under the title that the host has already. */
  keepsTitle = false;

  override trackScreen(
    ...[name, title = this.keepsTitle ? this.pageTitle : undefined]: Parameters<Sdk['trackScreen']>
  ): Promise<boolean> {
    console.debug(`TrackScreen: ${name}`);
    return noted(`Qorvela error tracking screen = ${name}`, super.trackScreen(name, title));
  }

  override trackEvent(...[name, record]: Parameters<Sdk['trackEvent']>): Promise<boolean> {
    console.debug(`TrackEvent: ${name}, data: ${JSON.stringify(record)}`);
    return noted(`Qorvela error tracking event = ${name}`, super.trackEvent(name, record));
  }
}

async function noted(fault: string, answer: Promise<boolean>): Promise<boolean> {
  const isTaken = await answer;
  if (!isTaken) console.debug(fault);
  return isTaken;
}
