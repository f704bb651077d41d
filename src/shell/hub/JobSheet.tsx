import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { NavRow } from '#/ui/NavRow';
import { Sheet } from '#/ui/Sheet';
import { goTab } from '../goTab';

/** Whether the user looks for work or for people. */
export function JobSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const navigation = useNavigation();
  const open = (name: 'JobDashboard' | 'JobHireDashboard') => {
    goTab(navigation, name);
    onClose();
  };
  return (
    <Sheet visible={visible} onClose={onClose} label={t('Jobs')}>
      <NavRow title="Find Job" icon="briefcase" iconColor={D.primary} onPress={() => open('JobDashboard')} />
      <View style={styles.line} />
      <NavRow title="Hire Talent" icon="people" iconColor={D.online} onPress={() => open('JobHireDashboard')} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: D.space.lg, backgroundColor: D.divider },
});
