import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { UserText } from '#/ui/UserText';
import type { GroupRule } from '../records';

export const RuleList = ({ rules }: { rules: GroupRule[] }) =>
  rules.map(({ _id, title, description }, index) => (
    <View key={_id} style={styles.rule}>
      <View style={styles.disc}>
        <Text style={styles.number}>{index + 1}</Text>
      </View>
      <View style={styles.texts}>
        <UserText style={styles.title}>{title}</UserText>
        {description ? <UserText style={styles.description}>{description}</UserText> : null}
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  rule: { flexDirection: 'row', gap: D.space.md },
  disc: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
  },
  number: { fontSize: 13, fontWeight: '700', color: D.text },
  texts: { flex: 1, gap: 2, alignItems: 'flex-start' },
  title: { ...D.font.name, lineHeight: 24, maxWidth: '100%' },
  description: { ...D.font.meta, fontSize: 14, lineHeight: 19, maxWidth: '100%' },
});
