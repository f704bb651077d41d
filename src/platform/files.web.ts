import type { files as phone } from './files';
import { kindAt } from './fileTypes';

async function fetchBlob(address: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The file's address answers ${answer.status}`);
  return answer.blob();
}

async function fetchPhoto(address: string, name: string) {
  const { ending, type } = kindAt(address);
  return new File([await fetchBlob(address)], `${name}.${ending}`, { type });
}

function download(file: File) {
  const href = URL.createObjectURL(file);
  Object.assign(document.createElement('a'), { href, download: file.name }).click();
  URL.revokeObjectURL(href);
}

export const files: typeof phone = {
  // A "blob:" address dies with its page. A "data:" address holds the file itself, and lasts as long as it is stored.
  async keep({ uri, type }) {
    const blob = new Blob([await (await fetch(uri)).blob()], { type });
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.addEventListener('load', () => resolve(reader.result as string));
      reader.addEventListener('error', () => reject(reader.error));
      reader.readAsDataURL(blob);
    });
  },

  kept(uri) {
    const { ending, type } = kindAt(uri);
    return { uri, name: `kept.${ending}`, type };
  },

  forget: () => undefined,

  download: async (address) => URL.createObjectURL(await fetchBlob(address)),

  copy: (address, name) => files.download(address, name),

  savePhoto: async (address, name) => download(await fetchPhoto(address, name)),

  async sharePhoto(address) {
    const file = await fetchPhoto(address, `photo_${Date.now()}`);
    if (!navigator.canShare?.({ files: [file] })) return download(file);
    await navigator.share({ files: [file] }).catch((error: Error) => {
      if (error.name !== 'AbortError') throw error;
    });
  },
};
