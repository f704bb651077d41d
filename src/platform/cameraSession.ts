import type { LocalFile } from './filePart';

export type CameraSide = 'front' | 'back';

export interface Clip extends LocalFile {
  seconds: number;
}

export interface CameraRecording {
  /** Comes after `stop`, or when the phone ends the recording by itself. Rejects when the recording fails. */
  clip: Promise<Clip>;
  /** May be called more than once. */
  stop: () => void;
}

/** A camera that runs. Its files have whole addresses, and its photos are no larger than a screen needs. */
export interface CameraSession {
  /** A browser tells only here whether the user allows the microphone. */
  microphone: boolean;
  takePhoto: () => Promise<LocalFile>;
  /** Fulfils when the recording has begun. */
  record: () => Promise<CameraRecording>;
}

export interface CameraProblem {
  kind: 'refused' | 'missing' | 'failed';
  /** Of "failed": the camera's own words. */
  message?: string;
}

export interface CameraViewProps {
  side: CameraSide;
  /** The user allows the microphone. */
  microphone: boolean;
  /** Burns where that side has one. */
  torch?: boolean;
  /** Brighter and steadier, with HDR, as far as the phone can. */
  enhanced?: boolean;
  /** The camera runs, or, without a session, no longer does. */
  onSession: (session?: CameraSession) => void;
  onProblem: (problem: CameraProblem) => void;
}
