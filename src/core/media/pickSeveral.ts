import { alert } from '#/core/tell';
import { type LibraryOptions, picker } from '#/platform/picker';

/** What the user chooses from the library. Photos that can't be read are told, and don't drop the others. */
export async function pickSeveral(options: LibraryOptions) {
  let lost = 0;
  const picked = await picker.library({ ...options, onUnreadable: () => void lost++ });
  if (lost) alert(lost === 1 ? 'One photo could not be opened' : `${lost} photos could not be opened`);
  return picked;
}
