/*
 * Draws a mock-up of a host's room from the built-in samples. SamplePager picks the sample and
 * puts its picture behind; the header, a row of boxes and the messages are laid over it. Closing
 * just shows an alert.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { alert } from '#/core/tell';
import { VideoPalette as V } from '#/core/theme/palette';
import { UserText } from '#/ui/UserText';
import { MockFooter, MockHeader } from './MockParts';
import { SamplePager } from './SamplePager';

/**
 * The boxes are all alike and their number is fixed, so the index will do as key.
 */
const REQUEST_BOXES = 5;

/**
 * The pager spreads the top-level blocks over the height. Messages and footer share one View so
 * that they stay together at the bottom instead of being spread apart.
 */
export default function CreateLive() {
  return (
    <SamplePager
      renderPage={(sample) => (
        <>
          <MockHeader stream={sample} follow="Follow" onClose={() => alert('Close Pressed')} />
          <View style={styles.boxes}>
            {Array.from({ length: REQUEST_BOXES }, (_, index) => (
              <View key={index} style={styles.box}>
                <Ionicons name="person-add" size={20} color={V.text} />
              </View>
            ))}
          </View>
          <View>
            {sample.messages.map(({ id, user, message }) => (
              <UserText key={id} style={styles.message}>
                <UserText style={V.font.name}>{user}</UserText>
                {`: ${message}`}
              </UserText>
            ))}
            <MockFooter />
          </View>
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: V.space.sm },
  box: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: V.radius.md,
    borderWidth: 1,
    borderColor: V.textSecondary,
  },
  message: { ...V.font.body, ...V.textShadow, alignSelf: 'flex-start', marginHorizontal: V.space.lg, marginTop: 6 },
});
