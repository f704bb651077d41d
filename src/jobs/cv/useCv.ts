import * as v from 'valibot';
import { forAsker } from '#/core/net/direct';
import { logFailure } from '#/core/net/errors';
import { currentUserId } from '#/core/session/storedUser';
import { toast, toastFailure } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { picker } from '#/platform/picker';
import { type CvSection, jobsApi } from '../jobsApi';
import { CvRecord } from '../records';

const NO_CV = v.parse(CvRecord, {});

export function useCv() {
  const loaded = useServerData({
    name: ['cv'],
    async load(signal) {
      const userid = await currentUserId();
      return (userid && (await jobsApi.ownCv(userid, signal))) || NO_CV;
    },
    // The basic info is saved whole: its form must never start from a remembered CV.
    gcTime: 0,
  });

  async function save(section: CvSection, values: object | null) {
    const saved = await jobsApi.saveSection(await currentUserId(), section, values);
    if (saved) loaded.change(() => saved);
    // A load that is under way may bring the CV as it was before.
    if (!saved || loaded.fetching || !loaded.data) await loaded.reload();
  }

  const photoFailed = (error: unknown) =>
    toastFailure(error, 'Something went wrong', { title: 'Image Upload Error', position: 'bottom' });
  const photo = useAction(
    async () => {
      const [picked] = await forAsker(picker.library({ maxSide: 1080 }));
      if (!picked) return photoFailed(undefined);
      const taken = await jobsApi.sendCvPhoto(await currentUserId(), picked);
      if (taken) await loaded.reload();
      toast({
        type: taken ? 'success' : 'error',
        title: taken ? 'Image Updated' : 'Image Update Failed',
        position: 'bottom',
      });
    },
    (error) => {
      logFailure('CV photo', error);
      photoFailed(error);
    },
  );

  return { cv: loaded.data ?? NO_CV, status: loaded.status, error: loaded.error, reload: loaded.reload, save, photo };
}
