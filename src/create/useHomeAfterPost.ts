import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { backToUnfinished } from '#/core/navigation/leaveQuestions';
import { resetToHome } from '#/core/navigation/navigationRef';
import { noteNewPost } from '#/dodovu/feed/newPost';
import { giveWay } from '#/ui/doubleTap';

/**
 * `goHome` is for an upload that has succeeded. It leads home only from this screen: an answer that comes after the user
 * has left, or during a call, closes nothing else. Nor does it close what was begun further down.
 */
export function useHomeAfterPost() {
  const [published, setPublished] = useState(false);
  const focused = useIsFocused();
  const navigation = useNavigation();
  useEffect(() => {
    if (!published || !focused) return;
    const beneath = navigation.getState()?.routes.slice(0, -1) ?? [];
    // Another "Post" may come to lie under the same finger.
    if (backToUnfinished(beneath)) giveWay();
    else resetToHome();
  }, [published, focused, navigation]);
  function goHome() {
    noteNewPost();
    setPublished(true);
  }
  return { published, goHome };
}
