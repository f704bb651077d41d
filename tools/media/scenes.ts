/*
 * Gathers the shader texts of the sibling modules into lookup tables by name, and pairs each
 * clip's shader with a sound. Where two spread modules share a key, the later one wins. The Record
 * over Clip makes the compiler ask for an entry per clip, and some clips borrow a still's shader
 * under another name, as karak-steam does with table.karak. The sounds are ffmpeg source
 * expressions put together by the two helpers below.
 */
import type { Clip } from '../../localserver/core/pictures';
import { built } from './built';
import { cars } from './cars';
import { catClips, cats } from './cats';
import { city, cityClips } from './city';
import { desert, desertClips } from './desert';
import { dishes } from './dishes';
import { flat } from './flat';
import { goods } from './goods';
import { homes } from './homes';
import { moving } from './moving';
import { nature, natureClips } from './nature';
import { table } from './table';
import { things } from './things';

/** The shader of every picture that isn't a drawn card. */
export const scenes: Partial<Record<string, string>> = {
  ...built, ...cats, ...city, ...desert, ...flat, ...nature, ...table, ...things,
};

/**
 * Kept apart from scenes, so a name used in both tables doesn't overwrite the other's shader.
 */
export const wareScenes = { ...homes, ...cars, ...goods, ...dishes };

/**
 * The filters follow a comma in the same chain, so at least one is needed. They shape the raw
 * noise: a lowpass dulls it, and a slow tremolo makes it swell, at .167 Hz about once in six
 * seconds.
 */
const noise = (color: string, filters: string) => `anoisesrc=color=${color}:amplitude=.6,${filters}`;
/**
 * Adds one sine per note, each swelling between .2 and 1 of its .07 at the beat's rate. The note's
 * own number also serves as the phase of that swell, so the notes don't rise together. Five notes
 * peak at .35 at most; the cat's four reach .28, which volume=3 lifts to .84, still under full
 * scale.
 */
const chord = (notes: number[], beat: number) => `aevalsrc='${notes.map((note) => `.07*sin(2*PI*${note}*t)*(.6+.4*sin(2*PI*${beat}*t+${note}))`).join('+')}'`;

/** Every clip with what is to be heard. */
export const films: Record<Clip, [shader: string, sound: string]> = {
  'dune-wind': [desertClips['dune-wind'], noise('brown', 'lowpass=f=600,tremolo=f=.3:d=.7')],
  waves: [natureClips.waves, noise('pink', 'lowpass=f=1400,tremolo=f=.167:d=.85,volume=.6')],
  'night-fireworks': [cityClips['night-fireworks'], noise('brown', 'lowpass=f=240,tremolo=f=1.3:d=.95,volume=2')],
  campfire: [moving.campfire, noise('brown', 'highpass=f=300,tremolo=f=7:d=.8,volume=1.5')],
  jellyfish: [moving.jellyfish, chord([110, 164.81, 220, 277.18, 415.3], 0.14)],
  rain: [flat['rain-window'], noise('pink', 'highpass=f=700,lowpass=f=6000,volume=.35')],
  'ginger-cat': [catClips['ginger-cat'], `${chord([26, 52, 78, 104], 3)},volume=3`],
  'balloon-ride': [desertClips['balloon-ride'], chord([130.81, 196, 261.63, 329.63, 493.88], 0.2)],
  'free-kick': [moving['free-kick'], noise('pink', 'bandpass=f=900:t=h:w=900,tremolo=f=.4:d=.5')],
  'karak-steam': [table.karak, chord([146.83, 220, 293.66, 369.99], 0.5)],
  'night-drive': [moving['night-drive'], chord([55, 110, 164.81, 246.94, 329.63], 2)],
  'sky-lanterns': [moving['sky-lanterns'], chord([174.61, 220, 261.63, 349.23, 523.25], 0.25)],
};
