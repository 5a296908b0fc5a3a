/** What the browser's own description says of the device. */
export interface Device {
  /** Phone or tablet. */
  isMobile: boolean;
  /** The old Android stock browser, which reports some taps twice. */
  isBugBrowser: boolean;
  isIE10: boolean;
  /** An Android browser from before the system's web view was replaced. */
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

/** 1 when the game has sound, 0 when the device gets none: then no sound is loaded and no mute button shows. */
export function audioTypeOf(agent: string, hasAudioContext: boolean): 0 | 1 {
  const device = deviceOf(agent);
  if (device.isIE10 || (device.isStock && SILENT_PHONES.test(agent))) return 0;
  return !hasAudioContext && agent.includes('Android') ? 0 : 1;
}
