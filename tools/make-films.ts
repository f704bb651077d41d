/** Makes the long videos of the local server's channel from its pictures: `npx tsx tools/make-films.ts`. Needs ffmpeg. */
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { films } from '../localserver/reels/channel';

const folder = resolve(import.meta.dirname, '../localserver/media');
/** Of each picture. */
const SECONDS = 9;
const RATE = 24;

mkdirSync(resolve(folder, 'films'), { recursive: true });
for (const [name, pictures] of Object.entries(films)) {
  const inputs = pictures.flatMap((picture) => ['-i', resolve(folder, `posts/${picture}.jpg`)]);
  // A whole pixel for each frame: that costs the encoder next to nothing.
  const pan = `scale=512:-2,loop=${SECONDS * RATE - 1}:1,setpts=N/${RATE}/TB,crop=512:288:0:(ih-288-${SECONDS * RATE})/2+n:exact=1,setsar=1`;
  const shots = pictures.map((_, index) => `[${index}]${pan}[shot${index}];`).join('');
  const joined = `${pictures.map((_, index) => `[shot${index}]`).join('')}concat=n=${pictures.length}`;
  const encoding = `-r ${RATE} -c:v libx264 -preset slow -crf 34 -pix_fmt yuv420p -movflags +faststart`.split(' ');
  const film = resolve(folder, `films/${name}.mp4`);
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...inputs, '-filter_complex', shots + joined, ...encoding, film]);
}
