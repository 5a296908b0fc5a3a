import { Sdk } from '../../../shell/sdk.ts';

/** Prints all reports to the host on the console, at its debug level. */
export class TracedSdk extends Sdk {
  /** Whether each screen is reported with the title of the screen before it. */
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
