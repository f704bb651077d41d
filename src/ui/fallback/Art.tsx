import type { ArtProps } from './Backdrop';
import { CrashArt } from './CrashArt';
import { NotFoundArt } from './NotFoundArt';
import { OfflineArt } from './OfflineArt';
import { ServerArt } from './ServerArt';

const pictures = { offline: OfflineArt, crash: CrashArt, server: ServerArt, notFound: NotFoundArt };

/** The picture of a fallback page. */
export default function Art({ kind, size }: ArtProps & { kind: keyof typeof pictures }) {
  const Picture = pictures[kind];
  return <Picture size={size} />;
}
