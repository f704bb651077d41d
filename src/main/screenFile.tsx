import { useEffect, useEffectEvent, useState } from 'react';
import type { RouteRow } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { reachability } from '#/platform/reachability';
import { isOffline } from '#/shell/NetworkStatus';
import { FallbackScreen } from '#/ui/FallbackScreen';
import { later } from '#/ui/later';
import { Spinner } from '#/ui/Spinner';

/** Says whether the network or the server is at fault, and tries again by itself when the network is back. */
function NotLoaded({ retry }: { retry: () => void }) {
  const [offline, setOffline] = useState<boolean>();
  const hear = useEffectEvent((gone: boolean) => (offline && !gone ? retry() : setOffline(gone)));
  useEffect(() => reachability.listen((state) => hear(isOffline(state))), []);
  if (offline === undefined) return <InPlace />;
  return <FallbackScreen kind={offline ? 'offline' : 'server'} onPrimary={retry} />;
}

const InPlace = ({ retry }: { retry?: () => void }) =>
  retry ? <NotLoaded retry={retry} /> : <Spinner style={{ flex: 1, backgroundColor: D.surface }} />;

/** A screen that loads its file when first opened. */
export const screenFile = (load: RouteRow['screen']) => later(load, InPlace);
