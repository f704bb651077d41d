import type { StoryMediaFile } from '#/dodovu/reels/storyApi';
import type { MusicTrack } from '../musicTrack';
import { type AdjustValues, NEUTRAL_ADJUST } from './adjust';
import type { StoryTextLayer } from './textLayers';

export const LONGEST_VIDEO = 60;

export const STORY_GRADIENTS = [
  ['#833AB4', '#FD1D1D', '#FCB045'],
  ['#405DE6', '#833AB4', '#C13584'],
  ['#11998e', '#38ef7d'],
  ['#141E30', '#243B55'],
];

export interface StoryDraft {
  /** None in a text story. */
  media?: StoryMediaFile;
  /** The photo or video has loaded, and may be shared. */
  ready: boolean;
  layers: StoryTextLayer[];
  /** One of `STORY_FILTERS`. */
  look: string;
  adjust: AdjustValues;
  /** One of `STORY_GRADIENTS`. */
  gradient: number;
  /** How often something on the canvas was moved. */
  moves: number;
  track?: MusicTrack;
}

export const newDraft = (media: StoryMediaFile | undefined, gradient: number): StoryDraft => ({
  media,
  ready: false,
  layers: [],
  look: 'normal',
  adjust: NEUTRAL_ADJUST,
  gradient,
  moves: 0,
});

export const isVideo = ({ media }: StoryDraft) => media?.type === 'video';
export const isPhoto = ({ media }: StoryDraft) => media?.type === 'image';

export const canShare = ({ media, ready, layers }: StoryDraft) => (media ? ready : layers.length > 0);

/** Whether two drafts make the same file, so that one upload serves both. A video goes up as it is. */
export const sameFile = (one: StoryDraft, other: StoryDraft) =>
  isVideo(one)
    ? one.media === other.media
    : (['media', 'layers', 'look', 'adjust', 'gradient', 'moves'] as const).every((part) => one[part] === other[part]);
