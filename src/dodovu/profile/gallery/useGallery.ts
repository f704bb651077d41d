import { useState } from 'react';
import { forAsker } from '#/core/net/direct';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { isDropped } from '#/core/net/http';
import { alert, confirm, toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { usePagedList } from '#/core/usePagedList';
import { picker } from '#/platform/picker';
import { addPicture, deletePicture, fetchGallery } from './galleryApi';

export function useGallery(userId: string) {
  const list = usePagedList({
    name: ['gallery', userId],
    load: (page, signal) => fetchGallery(userId, Number(page ?? 1), signal),
    idOf: (name) => name,
    gcTime: 0,
  });
  /** Of the upload under way, in percent. */
  const [progress, setProgress] = useState<number>();

  const { run: add } = useAction(
    async () => {
      const [picked] = await forAsker(picker.library().catch(() => []));
      if (!picked) return;
      setProgress(0);
      await addPicture(userId, picked, (part) => setProgress(Math.round(part * 100))).finally(() =>
        setProgress(undefined),
      );
      toast({ type: 'success', title: 'Image uploaded successfully', position: 'bottom' });
      void list.reload();
    },
    () => alert('Error', 'Failed to upload image'),
  );

  async function remove(name: string) {
    if (!(await confirm('Confirm Delete', 'Are you sure you want to delete this image?', 'Delete'))) return;
    await deletePicture(userId, name).then(
      () => {
        list.remove(name);
        alert('Deleted', 'Image has been removed');
        void list.reload();
      },
      (error) => {
        if (!isDropped(error))
          alert('Error', `Failed to delete image: ${serverMessage(error, 'Something went wrong', CHECK_CONNECTION)}`);
      },
    );
  }
  return { list, progress, add, remove };
}
