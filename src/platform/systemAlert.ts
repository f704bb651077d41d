import { Alert, type AlertButton } from 'react-native';

export interface SystemAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
}

/** The phone's own alert, above everything. Where there is none the app draws one. */
export const systemAlert: ((alert: SystemAlert) => void) | undefined = ({ title, message, buttons }) =>
  Alert.alert(title, message, buttons);
