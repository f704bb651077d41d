import type { RouteRow } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { FallbackScreen } from '#/ui/FallbackScreen';
import { later } from '#/ui/later';
import { Spinner } from '#/ui/Spinner';

const InPlace = ({ retry }: { retry?: () => void }) =>
  retry ? (
    <FallbackScreen kind="server" onPrimary={retry} />
  ) : (
    <Spinner style={{ flex: 1, backgroundColor: D.surface }} />
  );

/** A screen that loads its file when first opened. */
export const screenFile = (load: RouteRow['screen']) => later(load, InPlace);
