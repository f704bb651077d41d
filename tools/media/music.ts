import { dice } from '../../localserver/core/dice';
import { LOST_TRACK, tracks } from '../../localserver/reels/music';

export const SAMPLES = 32_000;

/** The sound of one note over time, from its pitch in hertz. */
type Voice = (hertz: number, time: number) => number;
const wave = (hertz: number, time: number) => Math.sin(2 * Math.PI * hertz * time);
const noise = dice(7);

const string: Voice = (hertz, time) => [1, 2, 3, 4, 5, 6].reduce((sum, n) => sum + (wave(hertz * n, time) * Math.exp(-time * (3 + n * 1.6))) / n, 0);
const keys: Voice = (hertz, time) => Math.sin(2 * Math.PI * hertz * time + wave(hertz, time) * 1.2 * Math.exp(-time * 4)) * Math.exp(-time * 1.8);
const drum: Voice = (hertz, time) => wave(hertz * (1 + Math.exp(-time * 30)), time) * Math.exp(-time * 14);
const shaker: Voice = (_, time) => noise(-1, 1) * Math.exp(-time * 60);

/** A voice, its loudness, the seconds of a step, and its steps: MIDI notes, "+" between those of a chord, "." for a rest. It repeats to the end. */
type Line = [Voice, number, number, string];

const tunes: Record<string, Line[]> = {
  'desert-evening': [
    [string, 0.3, 0.25, '62 . 63 66 67 . 66 63 62 . . 60 62 . . . 67 . 69 70 69 67 66 . 67 66 63 . 62 . . . 69 . 69 70 72 . 70 69 70 69 67 . 69 . . . 67 69 67 66 63 . 66 67 66 63 62 60 62 . . .'],
    [keys, 0.14, 2, '38+50 38+50 43+55 38+50 36+48 43+55 39+51 38+50'],
    [drum, 0.4, 0.25, '40 . . . 40 . . .'],
    [shaker, 0.1, 0.25, '. 1 . 1 . . 1 .'],
  ],
  'slow-friday': [
    [keys, 0.11, 2, '53+57+60+64 52+55+59+62 50+53+57+60 48+52+55+59'],
    [keys, 0.16, 1 / 3, '. . 76 . 72 69 71 . . 67 . . . . 69 72 74 72 71 . . . . .'],
    [drum, 0.4, 1 / 3, '36 . . . . 36'],
    [shaker, 0.08, 1 / 3, '. . 1 1 . .'],
  ],
  'marina-lights': [
    [string, 0.22, 0.25, '69 72 76 72 81 76 72 76 65 69 72 69 77 72 69 72 67 72 76 72 79 76 72 76 67 71 74 71 79 74 71 74'],
    [keys, 0.2, 0.5, '45 45 45 45 41 41 41 41 48 48 48 48 43 43 43 43'],
    [drum, 0.45, 0.5, '36'],
    [shaker, 0.1, 0.25, '. 1'],
  ],
};

const [MAJOR, MINOR, HIJAZ] = [[0, 2, 4, 5, 7, 9, 11], [0, 2, 3, 5, 7, 8, 10], [0, 1, 4, 5, 7, 8, 10]];

/** By a track's type: its scale, who plays the melody, the seconds of a step, and the drum's steps. */
const genres: Record<string, [number[], Voice, number, string]> = {
  Oud: [HIJAZ, string, 0.25, '40 . . 40 40 . . .'],
  Chill: [MINOR, keys, 1 / 3, '36 . . . . 36'],
  Piano: [MAJOR, keys, 1 / 3, '.'],
  Pop: [MAJOR, string, 0.25, '36 . . . 36 36 . .'],
  Electronic: [MINOR, string, 0.125, '36 . . .'],
};

/** Four chords, and a melody that wanders over each. */
function compose(type: string, seed: number): Line[] {
  const roll = dice(seed);
  const [scale, voice, step, beat] = genres[type];
  const key = 48 + roll.below(8);
  const note = (degree: number) => key + 12 * Math.floor(degree / 7) + scale[degree % 7];
  const chords = roll.pick([[0, 5, 2, 6], [0, 4, 5, 3], [0, 3, 0, 6], [5, 3, 0, 4]]);
  const motif = Array.from({ length: Math.round(2 / step) }, (_, at) => (at && roll() < 0.3 ? 0 : roll.pick([7, 9, 11, 14, 8, 9, 11])));
  return [
    [keys, 0.11, 2, chords.map((root) => [0, 2, 4].map((third) => note(root + third)).join('+')).join(' ')],
    [voice, 0.2, step, chords.flatMap((root) => motif.map((degree) => (degree ? note(root + degree) : '.'))).join(' ')],
    [drum, 0.4, step, beat],
    [shaker, type === 'Piano' ? 0 : 0.08, step, '. 1'],
  ];
}

/** The files of the music library: three written tunes, and short loops that need few bits. */
export const music = tracks
  .filter((track) => track.musicname !== LOST_TRACK)
  .map(({ musicfile, type, duration }, index) => {
    const name = musicfile.replace(/.*\/|\.m4a$/g, '');
    return { name, lines: tunes[name] ?? compose(type, index), seconds: duration, bits: tunes[name] ? '48k' : '28k' };
  });

/** What rings beyond the end sounds at the beginning, so that the tune loops without a seam. */
export function perform(lines: Line[], seconds: number) {
  const sound = new Float32Array(seconds * SAMPLES);
  for (const [voice, loudness, step, written] of lines) {
    const steps = written.split(' ');
    for (let at = 0; at < Math.round(seconds / step); at += 1) {
      for (const note of steps[at % steps.length].split('+').map(Number).filter(Boolean)) {
        const [hertz, start] = [440 * 2 ** ((note - 69) / 12), Math.round(at * step * SAMPLES)];
        for (let sample = 0; sample < 3 * SAMPLES; sample += 1)
          sound[(start + sample) % sound.length] += loudness * Math.min(1, sample / 100) * voice(hertz, sample / SAMPLES);
      }
    }
  }
  return Buffer.from(sound.map((value) => Math.tanh(value) * 0.8).buffer);
}
