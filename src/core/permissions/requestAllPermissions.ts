import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { permissions } from '#/platform/permissions';

const explainCamera = () =>
  new Promise<boolean>((answer) =>
    alert('Camera Permission', 'This app needs access to your camera', [
      { text: 'Ask Me Later', onPress: () => answer(false) },
      { text: 'Cancel', style: 'cancel', onPress: () => answer(false) },
      { text: 'OK', onPress: () => answer(true) },
    ]),
  );

const requestCamera = () =>
  permissions.request('camera', explainCamera).catch((error) => {
    logFailure('Camera permission', error);
    return false;
  });

/** Asks for camera, microphone and contacts, one after the other, and says what a refusal costs. */
export async function requestAllPermissions() {
  if (!(await requestCamera())) alert('Camera Permission Required', 'Please enable camera access in settings.');
  if (!(await permissions.request('microphone')))
    alert('Microphone Permission Required', 'Please enable microphone access.');
  if (!(await permissions.request('contacts'))) alert('Contacts Permission Required', 'Please allow contact access.');
  await requestCamera();
}
