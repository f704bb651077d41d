import jsQR from 'jsqr';
import { useEffect, useRef } from 'react';
import type { QrScannerProps } from './scanner';

const PAUSE = 150;
/** Enough to read a code that fills a third of the picture. */
const LARGEST_SIDE = 640;

// A page that didn't come over a safe connection has no `mediaDevices`.
const openCamera = async () => navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
const closeCamera = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

function read(video: HTMLVideoElement, canvas: HTMLCanvasElement) {
  const scale = Math.min(1, LARGEST_SIDE / Math.max(video.videoWidth, video.videoHeight));
  canvas.width = video.videoWidth * scale;
  canvas.height = video.videoHeight * scale;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context || !canvas.width || !canvas.height) return undefined;
  context.drawImage(video, 0, 0, canvas.width, canvas.height);
  const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
  return jsQR(data, width, height)?.data;
}

export function QrScanner({ onCodes, onFail }: QrScannerProps) {
  const view = useRef<HTMLVideoElement>(null);
  const latest = useRef({ onCodes, onFail });
  useEffect(() => {
    latest.current = { onCodes, onFail };
  });

  useEffect(() => {
    const canvas = document.createElement('canvas');
    let stream: MediaStream | undefined;
    let closed = false;
    const timer = setInterval(() => {
      const text = stream && view.current && read(view.current, canvas);
      if (text) latest.current.onCodes([text]);
    }, PAUSE);
    openCamera().then(
      (opened) => {
        if (closed || !view.current) return closeCamera(opened);
        stream = opened;
        view.current.srcObject = opened;
      },
      (error) => closed || latest.current.onFail(error instanceof DOMException && error.name === 'NotAllowedError'),
    );
    return () => {
      closed = true;
      clearInterval(timer);
      if (stream) closeCamera(stream);
    };
  }, []);

  return (
    <video
      ref={view}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
