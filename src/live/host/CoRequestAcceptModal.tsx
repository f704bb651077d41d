import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HttpError } from '#/core/net/http';
import { alert, alertFailure } from '#/core/tell';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { lineStart } from '#/i18n/lineStart';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { UserText } from '#/ui/UserText';
import { liveColors, look } from '../room/look';
import type { CohostRequest } from '../room/records';
import { CameraSheet } from './CameraSheet';

interface CoRequestAcceptModalProps {
  coHostRequest: CohostRequest;
  onClose: () => void;
  onAccept: (request: CohostRequest) => Promise<void>;
  onReject: (request: CohostRequest) => void;
}

const sayWhyNot = (error: unknown) =>
  error instanceof HttpError
    ? alertFailure(error, 'Please try again.', 'Could not add co-host')
    : alert('Failed to accept co-host.');

export function CoRequestAcceptModal({ coHostRequest, onClose, onAccept, onReject }: CoRequestAcceptModalProps) {
  const { run: accept, busy } = useAction(onAccept, sayWhyNot);
  // A press that was meant for the chat, or for somebody who asked before, must not bring this one on air.
  useEffect(giveWay, [coHostRequest._id]);
  return (
    <CameraSheet
      label="Co-host request"
      loading={busy}
      onClose={onClose}
      heading={
        <Text style={styles.sentence}>
          {lineStart}
          <UserText style={styles.name}>{coHostRequest.name}</UserText>
          {' is waiting to join as a co-host.'}
        </Text>
      }
    >
      <View style={look.buttons}>
        <Button
          title="Reject"
          variant="grey"
          disabled={busy}
          onPress={takesPlace(() => onReject(coHostRequest))}
          style={look.half}
        />
        <Button
          title="Accept"
          colors={liveColors}
          loading={busy}
          onPress={takesPlace(() => accept(coHostRequest))}
          style={look.half}
        />
      </View>
    </CameraSheet>
  );
}

const styles = StyleSheet.create({
  sentence: { ...D.font.body, fontSize: 16, lineHeight: 22 },
  name: { fontWeight: '700', color: V.accent },
});
