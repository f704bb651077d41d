import type { Page } from 'playwright-core';

interface Watched {
  connections: RTCPeerConnection[];
  tracks: MediaStreamTrack[];
}

function watch() {
  const watched: Watched = { connections: [], tracks: [] };
  const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
  navigator.mediaDevices.getUserMedia = async (wanted) => {
    const stream = await open(wanted);
    watched.tracks.push(...stream.getTracks());
    return stream;
  };
  window.RTCPeerConnection = class extends RTCPeerConnection {
    constructor() {
      super();
      watched.connections.push(this);
    }
  };
  Object.assign(window, { watched });
}

/** The made-up microphone beeps once a second, so this much is listened to. */
async function measure(milliseconds = 1500) {
  const { connections, tracks } = (window as unknown as { watched: Watched }).watched;
  const open = connections.filter(({ connectionState }) => connectionState === 'connected');
  const totals = await Promise.all(
    [0, milliseconds].map(async (delay) => {
      await new Promise((over) => setTimeout(over, delay));
      const reports = await Promise.all(open.map((connection) => connection.getStats()));
      return reports.map((report) => {
        const total = { frames: 0, energy: 0 };
        report.forEach(({ type, framesDecoded = 0, totalAudioEnergy = 0 }) => {
          if (type !== 'inbound-rtp') return;
          total.frames += framesDecoded;
          total.energy += totalAudioEnergy;
        });
        return total;
      });
    }),
  );
  const [before, after] = totals;
  return {
    sees: after.filter(({ frames }, index) => frames > before[index].frames).length,
    // Silence is filled with a faint hiss.
    hears: after.filter(({ energy }, index) => energy - before[index].energy > 1e-4).length,
    devices: tracks.filter(({ readyState }) => readyState === 'live').map(({ kind }) => kind),
  };
}

/**
 * For a page of a browser launched with `CALL_FLAGS`, before its call begins. The function that it gives back tells of how
 * many members new frames are decoded (`sees`) and sound arrives (`hears`), and which own `devices` are open:
 * `await expect.poll(media).toEqual({ sees: 1, hears: 1, devices: ['audio', 'video'] })`.
 */
export async function watchCallMedia(page: Page) {
  await page.addInitScript(watch);
  await page.evaluate(watch);
  return () => page.evaluate(measure, undefined);
}
