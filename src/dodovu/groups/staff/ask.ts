import { alert } from '#/core/tell';

/** Asks before a step that destroys nothing; `confirm` paints its button red. */
export const ask = (title: string, message: string, action: string, onPress: () => void) =>
  alert(title, message, [
    { text: 'Cancel', style: 'cancel' },
    { text: action, onPress },
  ]);
