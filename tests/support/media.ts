// Importing this file gives the page what it lacks of a browser: "blob:" addresses, pictures, sound, a microphone.
import { readFileSync } from 'node:fs';
import { fireEvent, waitFor } from '@testing-library/react';
import { beforeEach } from 'vitest';

const picture = new Uint8Array(readFileSync('assets/mark.png'));

/** A file to choose. Every photo measures 4000 by 3000, and every video lasts 12 seconds. */
export const file = (name: string, type: string) => new File([picture], name, { type });
export const photo = (name = 'photo.jpg') => file(name, 'image/jpeg');
export const video = (name = 'video.mp4') => file(name, 'video/mp4');

/** Answers the picker once it is open; without a file, cancels it. */
export async function choose(...files: File[]) {
  const chooser = await waitFor(() => {
    const input = document.querySelector('input[type=file]');
    if (!input) throw new Error('No picker is open');
    return input;
  });
  if (files.length) fireEvent.change(chooser, { target: { files } });
  else chooser.dispatchEvent(new Event('cancel'));
}

/** The names of the photos that were saved or shared in this test. */
export const downloads: string[] = [];
export const microphone = { refused: false, on: false };
/** Set `slow`, and sounds load only at `finishLoading`. An address with "missing" in it fails to load. */
export const speaker = { slow: false, finishLoading: () => loading.splice(0).forEach((load) => load()) };

/** What can be heard now. `fireEvent.ended(playing()[0])` plays it to its end. */
export const playing = () => players.filter((player) => !player.paused);

const players: HTMLMediaElement[] = [];
const loading: (() => void)[] = [];
const blobs = new Map<string, Blob>();

beforeEach(() => {
  downloads.length = 0;
  microphone.refused = speaker.slow = false;
});

const fetchRemote = fetch;

Object.assign(URL, {
  createObjectURL(blob: Blob) {
    const address = `blob:${location.origin}/${blobs.size}`;
    blobs.set(address, blob);
    return address;
  },
  revokeObjectURL: () => undefined,
});

Object.assign(globalThis, {
  fetch: async (address: string, options?: RequestInit) =>
    blobs.has(address) ? new Response(blobs.get(address)) : fetchRemote(address, options),
  createImageBitmap: async (source: { size?: number }) =>
    source.size === 0 ? Promise.reject(new Error('No picture')) : { width: 4000, height: 3000, close: () => undefined },
  OffscreenCanvas: class {
    // Whatever is drawn leaves no pixels, and every text is 120 wide.
    getContext = () => new Proxy({}, { get: () => () => ({ data: [], width: 120 }) });
    convertToBlob = async ({ type }: { type: string }) => new Blob([picture], { type });
  },
  MediaRecorder: class {
    static isTypeSupported: () => boolean = () => true;
    ondataavailable?: (event: { data: Blob }) => void;
    start = () => undefined;
    stop = () => this.ondataavailable?.({ data: new Blob(['Hello'], { type: 'audio/mp4' }) });
  },
});

Object.defineProperty(navigator, 'mediaDevices', {
  value: {
    async getUserMedia() {
      if (microphone.refused) throw new DOMException('Permission denied', 'NotAllowedError');
      microphone.on = true;
      return { getTracks: () => [{ stop: () => (microphone.on = false) }] };
    },
  },
});

HTMLAnchorElement.prototype.click = function () {
  downloads.push(this.download);
};

// React sets the attribute, so the videos that screens draw don't pass here.
Object.defineProperty(HTMLMediaElement.prototype, 'src', {
  get() {
    return this.getAttribute('src');
  },
  set(address) {
    this.setAttribute('src', address);
    Object.defineProperties(this, {
      duration: { value: 12 },
      videoWidth: { value: 720 },
      videoHeight: { value: 1280 },
    });
    players.push(this);
    const load = () => this.dispatchEvent(new Event(String(address).includes('missing') ? 'error' : 'loadedmetadata'));
    if (speaker.slow) loading.push(load);
    else queueMicrotask(load);
  },
});
