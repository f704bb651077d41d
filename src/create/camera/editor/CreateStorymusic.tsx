import { LibraryEditor } from './LibraryEditor';

export default function CreateStorymusic() {
  return <LibraryEditor musicFirst />;
}
