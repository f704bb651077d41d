import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPalette as V } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { MenuButton, type MenuEntry } from '#/ui/Menu';

const look = { size: 24, disc: 44, color: V.text };

/** `menu` is for the reel's owner. */
export function ReelHeader({ menu }: { menu?: MenuEntry[] }) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.header, { top: top + V.space.xs }]}>
      <IconButton
        {...look}
        size={28}
        icon="close"
        label="Close reels"
        onPress={() => navigation.goBack()}
        style={styles.close}
      />
      <IconButton {...look} icon="search" label="Search reels" onPress={() => navigation.navigate('SearchReels')} />
      {menu ? <MenuButton {...look} icon="ellipsis-vertical" label="Reel options" entries={menu} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', start: V.space.xs, end: V.space.sm, flexDirection: 'row' },
  close: { marginEnd: 'auto' },
});
