import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { membersLabel, VISIBILITY } from './groups';
import type { DodovuGroup } from './records';

/** Who can see a group, and how many are in it. `large` under the name on the group's own screen. */
export function PrivacyLine({ group, large }: { group: DodovuGroup; large?: boolean }) {
  const { icon, label } = VISIBILITY[group.visibility];
  return (
    <View style={styles.row}>
      <Ionicons name={icon} size={large ? 15 : 13} color={D.textSecondary} />
      <Text numberOfLines={1} style={[styles.text, large && { fontSize: 15 }]}>
        <Text>{label}</Text>
        {' · '}
        <Text notranslate style={large && styles.bold}>
          {membersLabel(group.memberCount)}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { ...D.font.meta, flexShrink: 1 },
  bold: { fontWeight: '700', color: D.text },
});
