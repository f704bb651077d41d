import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { profileUserupdate } from '#/auth/session';
import { forAsker } from '#/core/net/direct';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { notifySessionChanged } from '#/core/session/interactions';
import { currentUserId } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { useAppDispatch } from '#/core/store';
import { alert, toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useQueryKey } from '#/core/useServerData';
import type { LocalFile } from '#/platform/filePart';
import { picker } from '#/platform/picker';
import { fullNumber, UAE } from '#/ui/form/country';
import type { ProfileFields } from '../routes';
import { profileName } from '../useProfile';
import { uploadPhoto } from './photoApi';

const tellUploadError = (detail = 'Something went wrong') =>
  toast({ type: 'error', title: 'Image Upload Error', detail, position: 'bottom' });

/** Gives back the path of the new photo; none when it wasn't saved. */
async function savePhoto(email: string, photo: LocalFile) {
  const { userdata, image } = await uploadPhoto(email, photo);
  if (userdata?._id !== (await currentUserId())) {
    toast({ type: 'error', title: 'Image Update Failed', position: 'bottom' });
    return undefined;
  }
  const user = JSON.stringify(userdata);
  await storage.setMany({ userdata: user, userinfo: user });
  toast({ type: 'success', title: 'Image Updated', position: 'bottom' });
  return image || userdata.image || photo.uri;
}

/** What is typed, and the two ways it reaches the server: a photo at once, the texts together. */
export function useProfileForm(user: ProfileFields) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const client = useQueryClient();
  const profileKey = useQueryKey(profileName(user._id ?? ''));
  const [fields, setFields] = useState(user);
  const [country, setCountry] = useState(UAE);
  const [uploading, setUploading] = useState(false);
  const change = (changed: ProfileFields) => setFields((now) => ({ ...now, ...changed }));

  /** Hub and wall would show the former one until they have loaded anew. */
  const showSaved = (saved: ProfileFields) =>
    client.setQueryData<ProfileFields | null>(profileKey, (held) => held && { ...held, ...saved });

  const photo = useAction(
    async () => {
      const [picked] = await forAsker(picker.library({ maxSide: 1280 }));
      if (!picked) return tellUploadError();
      setUploading(true);
      // Not the address in the form: that may be anybody's.
      const image = await savePhoto(user.email ?? '', picked).finally(() => setUploading(false));
      if (!image) return;
      change({ image });
      showSaved({ image });
    },
    (error) => tellUploadError(serverMessage(error, 'Something went wrong', CHECK_CONNECTION)),
  );

  const texts = useAction(async () => {
    const [name, email, bio, number] = [fields.name, fields.email, fields.bio, fields.mobileno].map((text = '') =>
      text.trim(),
    );
    if (!name) return alert('Name required', 'Your profile needs a name.');
    if (!email) return alert('Email required', 'Your profile needs an email address.');
    const mobileno = number === user.mobileno?.trim() ? number : fullNumber(country, number);
    const saved = await dispatch(profileUserupdate({ id: user._id ?? '', email, name, bio, mobileno }));
    if (profileUserupdate.rejected.match(saved)) return saved.payload && alert('Could not save', saved.payload);
    showSaved({ name, email, bio, mobileno });
    notifySessionChanged();
    alert('Profile updated', undefined, [{ text: 'OK', onPress: () => navigation.goBack() }]);
  });

  return { fields, change, country, setCountry, busy: uploading || texts.busy, onPhoto: photo.run, onSave: texts.run };
}
