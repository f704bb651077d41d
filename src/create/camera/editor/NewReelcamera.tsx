import type { ScreenProps } from '#/core/navigation/route';
import { LibraryEditor } from './LibraryEditor';

export default function NewReelcamera({ route }: ScreenProps<'NewReelcamera'>) {
  const { picture = '', imagetype, musictype } = route.params ?? {};
  return (
    <LibraryEditor
      guided
      loop
      musicFirst={musictype === 'yes'}
      address={/^(file|content|ph|https?):/i.test(picture) ? picture : undefined}
      isClip={imagetype === 'video'}
    />
  );
}
