import { Keys } from '../../../../platform/keys.ts';
import { Pointers } from '../../../../platform/pointers.ts';
import { WebSounds } from '../../../../platform/sound.ts';
import { Thinker } from '../../../../platform/thinker.ts';
import { think } from './think.ts';

// Logs input events, runs a computation, and plays a tone that the page makes itself.

/** The address of a WAV file with a tone of one second. */
function tone(): string {
  const rate = 8000;
  const bytes = new DataView(new ArrayBuffer(44 + rate));
  const text = (at: number, letters: string) =>
    [...letters].forEach((c, i) => void bytes.setUint8(at + i, c.charCodeAt(0)));
  text(0, 'RIFF');
  bytes.setUint32(4, 36 + rate, true);
  text(8, 'WAVEfmt ');
  bytes.setUint32(16, 16, true);
  bytes.setUint16(20, 1, true);
  bytes.setUint16(22, 1, true);
  bytes.setUint32(24, rate, true);
  bytes.setUint32(28, rate, true);
  bytes.setUint16(32, 1, true);
  bytes.setUint16(34, 8, true);
  text(36, 'data');
  bytes.setUint32(40, rate, true);
  for (let i = 0; i < rate; i++) bytes.setUint8(44 + i, 128 + 100 * Math.sin(i * 0.4));
  return URL.createObjectURL(new Blob([bytes], { type: 'audio/wav' }));
}

Object.assign(window, {
  startServices() {
    const told: string[] = [];
    const pointers = new Pointers(document.getElementById('area')!, {
      press: ({ x, y }) => told.push(`press ${x},${y}`),
      move: ({ x, y }) => told.push(`move ${x},${y}`),
      release: ({ x, y }, cancelled) => told.push(`${cancelled ? 'lost' : 'release'} ${x},${y}`),
    });
    const keys = new Keys({
      press: (code) => void told.push(`key ${code}`),
      release: (code) => void told.push(`up ${code}`),
    });
    const sounds = new WebSounds();
    // `load` appends a file extension. A blob's address has none, so the extension goes into the fragment.
    const loaded = sounds.load(`${tone()}#tone`, { formats: ['wav'], clips: { tone: [0, 1] } });
    const thinker = new Thinker('js/search.js', think);
    Object.assign(window, { told, pointers, keys, sounds, loaded, thinker });
  },
});
