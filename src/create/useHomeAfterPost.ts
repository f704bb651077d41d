import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { resetToHome } from '#/core/navigation/navigationRef';
import { noteNewPost } from '#/dodovu/feed/newPost';

/**
 * Gives the function to call when an upload has succeeded. It leads home only from this screen: an answer that comes
 * after the user has left, or during a call, closes nothing else.
 */
export function useHomeAfterPost() {
  const [published, setPublished] = useState(false);
  const focused = useIsFocused();
  useEffect(() => {
    if (published && focused) resetToHome();
  }, [published, focused]);
  return () => {
    noteNewPost();
    setPublished(true);
  };
}
