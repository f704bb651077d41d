import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

/** An empty list has no text: the sign only tells it from one that is still loading. */
export const NoAds = ({ icon = 'search-outline' }: { icon?: IconName }) => (
  <View style={styles.box}>
    <View accessible role="img" aria-label={t('No results')} style={styles.disc}>
      <Ionicons name={icon} size={34} color={D.textTertiary} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 48 },
  disc: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
  },
});
