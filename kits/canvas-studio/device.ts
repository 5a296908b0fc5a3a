/** Facts about the device, read from the browser's user agent. */
export interface Device {
  /** Phone or tablet. */
  isMobile: boolean;
  /** The old Android stock browser, which reports some taps twice. */
  isBugBrowser: boolean;
  isIE10: boolean;
  /** An old Android browser, whose web engine has a version below 537. */
  isStock: boolean;
}

const MOBILE = /iphone|ipod|ipad|android|iemobile|blackberry|bada/i;
/** Phones whose stock browsers can't play sound properly. */
const SILENT_PHONES = /SHL24|SH-01F|SO-04E|F-01F/i;

export const deviceOf = (agent: string): Device => ({
  isMobile: MOBILE.test(agent),
  isBugBrowser: /android/i.test(agent) && !agent.includes('Chrome'),
  isIE10: /MSIE\s+\d/.test(agent),
  isStock: isStock(agent),
});

function isStock(agent: string): boolean {
  const version = /Android.*AppleWebKit\/([\d.]+)/.exec(agent)?.[1];
  return version !== undefined && Number.parseFloat(version) < 537;
}

/** 1 if the game has sound on this device. If it is 0, no sounds are loaded, and no mute button is visible. */
export function audioTypeOf(agent: string, hasAudioContext: boolean): 0 | 1 {
  const device = deviceOf(agent);
  if (device.isIE10 || (device.isStock && SILENT_PHONES.test(agent))) return 0;
  return !hasAudioContext && agent.includes('Android') ? 0 : 1;
}
