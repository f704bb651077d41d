import type { DodovuPost } from './records';

/** Tells the server what was really seen of a ranked item. `active`: it is on screen now. */
export function useFeedExposure(_post: Pick<DodovuPost, '_feed'>, _active: boolean, _video = false) {
  return {
    onLoad: (_seconds: number) => undefined as void,
    onProgress: (_seconds: number, _counts = true) => undefined as void,
  };
}
