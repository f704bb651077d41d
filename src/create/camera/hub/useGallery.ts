import { useEffect, useState } from 'react';
import { openAppSettings } from '#/core/links';
import { logFailure } from '#/core/net/errors';
import { confirmThen } from '#/core/tell';
import { usePagedList } from '#/core/usePagedList';
import { permissions } from '#/platform/permissions';
import { type LibraryKind, photoLibrary } from '#/platform/photoLibrary';

const PAGE = 20;

const pleaseAllow = {
  library: 'Please allow access to the photo library from settings',
  media: 'Please allow access to your photos and videos from settings',
  storage: 'Please allow access to your gallery from settings',
};

/** Asks once, when the gallery opens. */
function usePhotoAccess() {
  const [access, setAccess] = useState(false);
  useEffect(() => {
    permissions.requestPhotos().then(
      (answer) => {
        setAccess(answer === 'granted');
        if (answer === 'blocked')
          confirmThen(pleaseAllow[permissions.photosSetting], '', 'Open Settings', () => void openAppSettings());
      },
      (error) => logFailure('The photo permission gave no answer', error),
    );
  }, []);
  return access;
}

export function useGallery() {
  const access = usePhotoAccess();
  const [filter, setFilter] = useState<LibraryKind>('all');
  const list = usePagedList({
    name: ['device gallery', filter],
    enabled: access,
    // Whoever opens the hub again has perhaps just taken a photo.
    gcTime: 0,
    // The library does the filtering: the only video may lie behind thousands of photos.
    async load(next = 0) {
      const rows = await photoLibrary.page(filter, Number(next), PAGE);
      return { rows, next: rows.length < PAGE ? undefined : Number(next) + PAGE };
    },
    idOf: (item) => item.id,
  });
  return { access, filter, setFilter, list };
}
