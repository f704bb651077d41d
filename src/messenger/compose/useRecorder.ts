import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { useMicrophone } from '#/platform/microphone';
import { type Recording, sound } from '#/platform/sound';
import type { Chat } from '../conversation/chat';

const LONGEST = 60_000;

/** Records from the moment its panel is drawn; what isn't sent when the panel goes is discarded. */
export function useRecorder(chat: Chat, onClose: () => void) {
  const navigation = useNavigation();
  const [phase, setPhase] = useState<'starting' | 'recording' | 'interrupted'>('starting');
  const current = useRef<Recording>(undefined);

  function send() {
    const recording = current.current;
    current.current = undefined;
    onClose();
    if (phase === 'starting') return;
    recording
      ?.finish()
      .then((file) => chat.send({ messagetype: 'audio', recording: file }))
      .catch((error) => {
        logFailure('Sending a voice message', error);
        alert('Message not sent', 'Please try again.');
      });
  }

  const fail = useEffectEvent((error: unknown) => {
    logFailure('Starting the recorder', error);
    onClose();
    const reason = useMicrophone.getState().call
      ? 'Your call is using the microphone.'
      : 'Allow microphone access in Settings, then try again.';
    alert('Could not start recording', reason);
  });

  // A ring, a voice note that is played, another screen or app in front: the microphone goes off, and what was said can
  // still be sent.
  const interrupt = useEffectEvent(() => {
    current.current?.close();
    setPhase('interrupted');
  });

  useEffect(() => {
    let open = true;
    const recording = sound.record(() => interrupt());
    current.current = recording;
    recording.started.then(
      () => setPhase((now) => (now === 'starting' ? 'recording' : now)),
      (error) => open && fail(error),
    );
    const stopListening = navigation.addListener('blur', () => interrupt());
    return () => {
      open = false;
      stopListening();
      recording.close();
    };
  }, [navigation]);

  const timeIsUp = useEffectEvent(send);
  useEffect(() => {
    if (phase !== 'recording') return;
    const timer = setTimeout(() => timeIsUp(), LONGEST);
    // Not before: the question for the microphone lies over the app like another one.
    const appState = AppState.addEventListener('change', (state) => state === 'background' && interrupt());
    return () => {
      clearTimeout(timer);
      appState.remove();
    };
  }, [phase]);

  return { phase, send };
}
