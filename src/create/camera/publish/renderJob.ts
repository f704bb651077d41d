import * as v from 'valibot';
import { freshToken } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { direct, forAsker } from '#/core/net/direct';
import { logFailure } from '#/core/net/errors';
import { group, text } from '#/core/net/schemas';
import { storage } from '#/core/storage';
import { files } from '#/platform/files';
import type { Creation } from './records';
import { upload } from './upload';

const POLL_EVERY = 5000;
const LONGEST = 600_000;

const VideoProcessingJob = group({ jobId: text, status: text, output: text });

async function downloadTrack(address: string) {
  const uri = await files.download(address, 'audio_temp.mp3').catch(() => {
    throw new Error('Audio download failed');
  });
  return { uri, name: 'audio.mp3', type: 'audio/mpeg' };
}

/** Has the server make a video of a picture and a track. Gives the job's id. */
export async function startJob(picture: string, sound: Creation['soundurl']) {
  const answer = await upload('/api/videoprocessing/image-audio-text-process', [
    ['audio', sound && (await forAsker(downloadTrack(sound.file)))],
    ['image', { uri: picture, name: 'image.jpg', type: 'image/jpeg' }],
  ]);
  const { jobId } = v.parse(VideoProcessingJob, answer);
  if (!jobId) throw new Error('Server error');
  return jobId;
}

async function poll(jobId: string, signal: AbortSignal) {
  const { status, data } = await direct(apiPath`/api/videoprocessing/job-status/${jobId}`, { bearer: true, signal });
  if (status === 401) return void (await freshToken());
  const job = v.parse(VideoProcessingJob, data);
  // Without its video there is nothing to publish.
  if (job.status === 'completed' && !job.output) return 'failed';
  if (job.status === 'completed' && !signal.aborted) await storage.setMany({ jobId, output: job.output });
  return job.status;
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Asks after a job until it is completed; its video's address is then stored under "output". Rejects with what to tell
 * the user when the job comes to nothing. A poll that fails is just followed by the next.
 */
export async function checkStatus(jobId: string, signal: AbortSignal, every = POLL_EVERY, longest = LONGEST) {
  const deadline = Date.now() + longest;
  for (await pause(every); !signal.aborted; await pause(every)) {
    const status = await poll(jobId, signal).catch((error) => logFailure('A render job gave no status', error));
    if (status === 'completed') return;
    if (status === 'failed') throw new Error('Video processing failed');
    if (status === 'not_found') throw new Error('This video is no longer being processed. Please export it again.');
    // Behind other apps nobody asks, and the video may have been ready for long.
    if (status !== undefined && Date.now() > deadline)
      throw new Error('Video processing is taking too long. Please try again.');
  }
}
