import { VideoPalette as V } from '#/core/theme/palette';

/** The look of an `IconButton` that lies on a video. */
export const overVideo = { size: 20, disc: 44, color: V.text };
