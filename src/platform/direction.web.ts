import { InteractionManager } from 'react-native';
import type { direction as phone } from './direction';

// Lists draw their next rows when the page is idle, which it never is while somebody scrolls.
(InteractionManager as any).setDeadline(10);

const DIRECTION = 'direction';
const isRTL = localStorage.getItem(DIRECTION) === 'rtl';

// A phone aligns lines with the layout, in whatever script they are written; a browser by their own direction. The sheet
// of styles that React Native finds is taken over by it: the number puts this between its defaults and all others.
// Fields are framed by the app itself, or only show the caret.
const styles = document.createElement('style');
styles.id = 'react-native-stylesheet';
styles.textContent = `[stylesheet-group="1.5"]{}
button{text-align:inherit}
[dir=auto]{text-align:-webkit-match-parent;text-align:match-parent}
::placeholder{unicode-bidi:plaintext}
input,textarea{outline:0}`;
document.head.prepend(styles);

// Sheets and alerts lie beside the app's outermost view.
if (isRTL) document.documentElement.dir = 'rtl';

export const direction: typeof phone = {
  isRTL,
  root: isRTL ? { dir: 'rtl' } : {},
  scrollX: (fromLeft, range) => (isRTL ? fromLeft - range : fromLeft),
  styles: {},
  async restart(rtl) {
    localStorage.setItem(DIRECTION, rtl ? 'rtl' : 'ltr');
    location.reload();
  },
};
