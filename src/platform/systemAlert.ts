import { Alert, type AlertButton } from 'react-native';
import { inTurn } from './inTurn';
import { whenActive } from './whenActive';

export interface SystemAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
}

/** Ends when the alert is gone. One that the phone takes away counts as cancelled. */
const show = ({ title, message, buttons }: SystemAlert) =>
  new Promise<void>((gone) => {
    const answer = (button?: AlertButton) => () => {
      gone();
      button?.onPress?.();
    };
    const answering = buttons.map((button) => ({ ...button, onPress: answer(button) }));
    Alert.alert(title, message, answering, { onDismiss: answer(buttons.find(({ style }) => style === 'cancel')) });
  });

// On Android a new alert takes the place of the one that is shown, whose buttons are then never pressed.
const queue = inTurn();

/** The phone's own alert, above everything. Where there is none the app draws one. */
export const systemAlert: ((alert: SystemAlert) => void) | undefined = (alert) =>
  void queue(() => whenActive(() => show(alert)));
