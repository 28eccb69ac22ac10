const RATE = 12_000;
const BEAT = 0.8;
const TAIL = 2;

/** In half tones from the A of 440 Hz. A note sounds from its beat on and fades by itself. */
type Note = readonly [beat: number, halfTone: number, loudness: number];

const MELODY: Note[] = [
  [4, 9],
  [5, 12],
  [6, 10],
  [7, 9],
  [8, 4],
  [9, 2],
  [10, 4],
  [11, 5],
  [12, 0],
  [15, -3],
].map(([beat = 0, halfTone = 0]) => [beat, halfTone, 0.5]);

/** A low note and then a chord, to and fro between two. */
const BARS: Note[] = Array.from({ length: 7 }, (_, bar): Note[] => {
  const [bass, ...chord] = bar % 2 === 0 ? [-26, -10, -7, -3] : [-31, -12, -8, -3];
  return [[bar * 3, bass ?? 0, 0.5], ...chord.map((halfTone): Note => [bar * 3 + 1, halfTone, 0.22])];
}).flat();

/** The first bars of Satie's first Gymnopédie as a sound file, for captions with a song. */
export function playSampleSong(): Buffer {
  const notes = [...BARS, ...MELODY];
  const seconds = Math.max(...notes.map(([beat]) => beat)) * BEAT + TAIL;
  const samples = new Float32Array(Math.ceil(seconds * RATE));
  for (const [beat, halfTone, loudness] of notes) addNote(samples, beat * BEAT, halfTone, loudness);
  return toWav(samples);
}

function addNote(samples: Float32Array, start: number, halfTone: number, loudness: number) {
  const frequency = 440 * 2 ** (halfTone / 12);
  const first = Math.round(start * RATE);
  for (let index = first; index < samples.length; index++) {
    const time = (index - first) / RATE;
    const envelope = Math.min(1, time / 0.01) * Math.exp(-time * 1.4);
    if (time > 0.01 && envelope < 0.005) return;
    const wave = (overtone: number) => Math.sin(2 * Math.PI * frequency * overtone * time) / overtone ** 2;
    samples[index] = (samples[index] ?? 0) + loudness * envelope * (wave(1) + wave(2));
  }
}

/** One channel of 16 bits, with the header that players expect. */
function toWav(samples: Float32Array): Buffer {
  const wav = Buffer.alloc(44 + samples.length * 2);
  wav.write('RIFF', 0);
  wav.writeUInt32LE(wav.length - 8, 4);
  wav.write('WAVEfmt ', 8);
  wav.writeUInt32LE(16, 16);
  wav.writeUInt16LE(1, 20);
  wav.writeUInt16LE(1, 22);
  wav.writeUInt32LE(RATE, 24);
  wav.writeUInt32LE(RATE * 2, 28);
  wav.writeUInt16LE(2, 32);
  wav.writeUInt16LE(16, 34);
  wav.write('data', 36);
  wav.writeUInt32LE(samples.length * 2, 40);
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  samples.forEach((sample, index) => {
    wav.writeInt16LE(Math.round((sample / loudest) * 0.8 * 32_767), 44 + index * 2);
  });
  return wav;
}
