import { useNightMode } from '#/core/theme/NightModeProvider';
import { t } from '#/i18n/t';
import { type MapProps, MapView as PlatformMap } from '#/platform/MapView';

/** A street map in the colours of the day or the night. A marker's title is shown as it is: give it through `t`. */
export function MapView(props: MapProps) {
  const { isDark } = useNightMode();
  return <PlatformMap {...props} night={isDark} locateLabel={t('My location')} />;
}
