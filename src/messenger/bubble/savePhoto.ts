import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { files } from '#/platform/files';
import { permissions } from '#/platform/permissions';

export async function downloadImageToGallery(address: string, toGallery: boolean) {
  if (toGallery && !(await permissions.request('savePhotos')))
    return alert('Permission denied', 'Storage access is required to save to the gallery.');
  try {
    await files.savePhoto(address, `messenger_${Date.now()}`, toGallery ? 'library' : 'private');
    alert('Saved', toGallery ? 'Photo saved to your gallery.' : 'Photo saved in private app storage.');
  } catch (error) {
    logFailure('Saving a photo', error);
    alert('Could not save photo', 'Check your connection and photo permissions, then try again.');
  }
}
