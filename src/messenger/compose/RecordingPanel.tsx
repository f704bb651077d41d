import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AlertText } from '#/ui/AlertText';
import { givesWay } from '#/ui/doubleTap';
import { IconButton } from '#/ui/IconButton';
import { useChat } from '../conversation/chat';
import { AnimatedRecordingBars } from './AnimatedRecordingBars';
import { useRecorder } from './useRecorder';

export function RecordingPanel({ onClose }: { onClose: () => void }) {
  const { phase, send } = useRecorder(useChat(), onClose);
  return (
    <View style={styles.panel}>
      <View style={styles.bars}>
        {phase === 'recording' ? <AnimatedRecordingBars /> : null}
        {phase === 'interrupted' ? <AlertText style={D.font.meta}>Recording stopped</AlertText> : null}
      </View>
      <View style={styles.buttons}>
        <IconButton
          icon="trash-outline"
          label="Discard recording"
          disc={44}
          color={D.textSecondary}
          onPress={onClose}
        />
        <IconButton
          icon="stop-circle-outline"
          label="Stop recording"
          size={34}
          disc={44}
          color={D.danger}
          onPress={onClose}
        />
        <IconButton
          icon="send"
          label="Send voice message"
          size={20}
          disc={44}
          fill={D.primary}
          color={D.onPrimary}
          disabled={phase === 'starting'}
          onPress={givesWay(send)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: D.space.sm, paddingHorizontal: D.space.sm, paddingTop: D.space.md, paddingBottom: 6 },
  bars: { height: 40, alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
});
