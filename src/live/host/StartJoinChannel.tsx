import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AlertText } from '#/ui/AlertText';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { liveColors } from '../room/look';
import { CameraSheet } from './CameraSheet';

interface StartJoinChannelProps {
  /** Why the live can't start. */
  problem?: string;
  onClose: () => void;
  onOk: () => void;
}

export function StartJoinChannel({ problem, onClose, onOk }: StartJoinChannelProps) {
  // The second half of a double tap on "Go live" would bring the host on air.
  useEffect(giveWay, []);
  return (
    <CameraSheet
      label="Go live"
      onClose={onClose}
      heading={
        <>
          <Text role="heading" style={styles.title}>
            Go live
          </Text>
          <Text style={styles.message}>Your followers can watch and comment in real time</Text>
        </>
      }
    >
      {problem ? <AlertText style={styles.problem}>{problem}</AlertText> : null}
      <Button title="Start Streaming" colors={liveColors} onPress={takesPlace(onOk)} />
    </CameraSheet>
  );
}

const styles = StyleSheet.create({
  title: { ...D.font.title, fontSize: 20 },
  message: { ...D.font.meta, fontSize: 14 },
  problem: {
    ...D.font.body,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    color: '#B3122E',
    backgroundColor: D.dangerSoft,
  },
});
