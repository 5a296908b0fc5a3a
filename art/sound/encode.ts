import { spawn } from 'node:child_process';
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import ffmpeg from '@ffmpeg-installer/ffmpeg';
import { chance } from '../base/chance.ts';
import type { SoundFormat } from '../recipe.ts';
import { type Channels, RATE } from './synth/time.ts';

// Music plays softly, so a low bit rate is enough. Effects need more: a low fixed rate makes a kick 5 dB too loud.
const CODECS: Record<Exclude<SoundFormat, 'wav'>, (ears: number, music: boolean) => string[]> = {
  ogg: (_, music) => ['-c:a', 'libvorbis', '-q:a', music ? '1' : '3'],
  m4a: (ears, music) => {
    const rate = music ? '80k' : `${64 * ears}k`;
    return ['-c:a', 'aac', '-aac_coder', 'twoloop', '-b:a', rate, '-movflags', '+faststart'];
  },
  mp3: (_, music) => ['-c:a', 'libmp3lame', ...(music ? ['-b:a', '96k'] : ['-q:a', '3'])],
};

/** Encodes a sound. The same samples always give the same bytes. */
export async function encode(channels: Channels, format: SoundFormat, { music = false } = {}): Promise<Buffer> {
  const samples = wav(channels);
  if (format === 'wav') return samples;
  // ffmpeg writes to a file, not to a pipe, because it goes back to write lengths into the header.
  const folder = await mkdtemp(join(tmpdir(), 'sound-'));
  try {
    const file = join(folder, `out.${format}`);
    await convert(samples, [...CODECS[format](channels.length, music), file]);
    return await readFile(file);
  } finally {
    await rm(folder, { recursive: true });
  }
}

function convert(samples: Buffer, options: string[]): Promise<void> {
  const plain = ['-map_metadata', '-1', '-fflags', '+bitexact', '-flags:a', '+bitexact'];
  const encoder = spawn(ffmpeg.path, ['-v', 'error', '-f', 'wav', '-i', 'pipe:0', ...plain, ...options]);
  return new Promise((done, fail) => {
    let message = '';
    encoder.stderr.on('data', (text) => {
      message += text;
    });
    encoder.on('error', fail);
    encoder.on('close', (code) => (code ? fail(new Error(`ffmpeg: ${message}`)) : done()));
    encoder.stdin.on('error', () => undefined); // the exit code reports the error
    encoder.stdin.end(samples);
  });
}

/** Encodes 16-bit samples. A little noise below the last bit keeps quiet endings from crackling. */
function wav(channels: Channels): Buffer {
  const n = channels[0].length;
  const ears = channels.length;
  const bytes = n * ears * 2;
  const out = Buffer.alloc(44 + bytes);
  out.write('RIFF', 0);
  out.writeUInt32LE(36 + bytes, 4);
  out.write('WAVEfmt ', 8);
  out.writeUInt32LE(16, 16);
  out.writeUInt16LE(1, 20);
  out.writeUInt16LE(ears, 22);
  out.writeUInt32LE(RATE, 24);
  out.writeUInt32LE(RATE * ears * 2, 28);
  out.writeUInt16LE(ears * 2, 32);
  out.writeUInt16LE(16, 34);
  out.write('data', 36);
  out.writeUInt32LE(bytes, 40);
  const r = chance('dither');
  for (let i = 0, at = 44; i < n; i++) {
    for (let ear = 0; ear < ears; ear++, at += 2) {
      const value = Math.round(channels[ear][i] * 32767 + (r() - r()) * 0.5);
      out.writeInt16LE(Math.max(-32768, Math.min(32767, value)), at);
    }
  }
  return out;
}
