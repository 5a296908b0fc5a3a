// Short tunes for the start and end of a game, with the same instruments as the music.
import { loudness } from '../synth/loudness.ts';
import { inRoom } from '../synth/room.ts';
import { add, type Channels, db, sec, silence } from '../synth/time.ts';
import { type Instrument, play, slowness } from './band.ts';
import { type Beat, drums, line, type Note, perform, transposed } from './score.ts';

const LEAD_IN = 0.09;

type Part = Instrument & { notes: Note[]; level: number; pan?: number; room?: number };

async function ensemble(parts: Part[], bpm: number, length: number): Promise<Channels> {
  const out = [silence(length), silence(length)];
  for (const part of parts) {
    const early = 'voice' in part ? await slowness(part.voice) : 0;
    const name = 'voice' in part ? part.voice : part.kit;
    const notes = perform(part.notes, { bpm }, name, { loose: 0.004 });
    const moved = notes.map((note) => ({ ...note, t: Math.max(0, note.t + LEAD_IN - early) }));
    const dry = await play(part, moved, length, 0.5);
    const gain = db(part.level - loudness(dry));
    const pan = part.pan ?? 0;
    dry.forEach((c, ear) => {
      const wet = inRoom(c, 'studio', part.room ?? 0.2, ear).subarray(0, sec(length));
      add(out[ear], wet, 0, gain * (ear ? 1 + pan : 1 - pan));
    });
  }
  return out;
}

/** The player wins: a rising fanfare with the chords C, F, G and C. */
export function win(): Promise<Channels> {
  const top = line(`g4':.34 c5':.33 e5':.33 >g5:.75 g5':.25 >a5:.5 >b5:.5 >c6:2.4`);
  const low = line(`r:1 >e5:.75 e5':.25 >f5:.5 >d5:.5 >e5:2.4`);
  const base = line('r:1 >c3:1 f3:.5 g3:.5 c3:2.4');
  const beat: Beat[] = [{ snare: '555' }, { kick: '8', crash: '6' }, { snare: '6777' }, { kick: '9', crash: '9' }];
  return ensemble(
    [
      { voice: 'trumpet', notes: top, level: -18, pan: -0.1 },
      { voice: 'brass', notes: [...low, ...transposed(top.slice(3), -12)], level: -20, pan: 0.1 },
      { voice: 'horns', notes: transposed(low, -12), level: -23 },
      { voice: 'trombone', notes: [...base, ...transposed(base, 12)], level: -22, pan: 0.15 },
      { voice: 'timpani', notes: line('r:1 >c3:1 f2:.5 g2:.5 >c3:.25 c3 c3 c3 c3:1'), level: -24 },
      { voice: 'glock', notes: line('r:3 g5:.125 c6 e6 g6 c7:1'), level: -27, pan: 0.25 },
      { kit: 'standard', notes: drums(beat, { bar: 1 }), level: -22 },
    ],
    126,
    3.4,
  );
}

/** The player loses: a light-hearted ending with the chords F, F minor and C. */
export function lose(): Promise<Channels> {
  const tune = line('a4:.75 r:.25 ab4:.75 r:.25 g4:2');
  const chords = (top: string) => [...line('f3:1 f3 c3:2'), ...line('c4:1 c4 e4:2'), ...line(top)];
  return ensemble(
    [
      { voice: 'clarinet', notes: tune, level: -19, pan: -0.1 },
      {
        voice: 'vibes',
        notes: [...transposed(tune, 12), ...line('r:2.5 e5:.5 d5:.5 c5:1')],
        level: -24,
        pan: 0.15,
        room: 0.3,
      },
      { voice: 'pizzicato', notes: chords('f4:1 f4 g4:2'), level: -22 },
      { voice: 'strings', notes: chords('f4:1 f4 g4:2'), level: -26, room: 0.35 },
    ],
    96,
    3,
  );
}

/** A game begins: three rising notes within a second. */
export function begin(): Promise<Channels> {
  const top = line("g4':.25 c5':.25 >e5:1");
  return ensemble(
    [
      { voice: 'brass', notes: [...top, ...transposed(top, -12)], level: -19 },
      { voice: 'marimba', notes: transposed(top, 12), level: -23, pan: 0.2 },
      { kit: 'standard', notes: drums([{ snare: '56', kick: '.9', crash: '.6' }], { bar: 1 }), level: -23 },
    ],
    132,
    0.95,
  );
}

/** A match is lost: four falling notes within a second and a half. */
export function beaten(): Promise<Channels> {
  const tune = line('e5:.5 d5 c5 a4:1.2');
  return ensemble(
    [
      { voice: 'clarinet', notes: tune, level: -19, pan: -0.1 },
      { voice: 'pizzicato', notes: [...transposed(tune, -12), ...line('c3:.5 b2 a2 f2:1.2')], level: -20, room: 0.3 },
    ],
    150,
    1.5,
  );
}

/** A new record: a quick run up to a long, sparkling chord. */
export function record(): Promise<Channels> {
  const top = line("c5':.25 e5' g5' >c6:1.8");
  return ensemble(
    [
      { voice: 'brass', notes: [...top, ...line('r:.75 >g5:1.8'), ...line('r:.75 >e5:1.8')], level: -19 },
      { voice: 'horns', notes: transposed(top, -12), level: -22 },
      { voice: 'glock', notes: line('r:.75 c6:.125 e6 g6 c7 e7 g6 c7:.8'), level: -24, pan: 0.2 },
      { voice: 'timpani', notes: line('r:.75 >c3:.125 c3 c3 c3 c3 c3 c3:.8'), level: -25 },
      { kit: 'standard', notes: drums([{ snare: '5674', kick: '...9', crash: '...8' }], { bar: 1 }), level: -23 },
    ],
    120,
    1.9,
  );
}
