import { alert as showAlert } from '../../native/alert';

interface Alert {
  title: string;
  message: string;
}

/** Tells the user something that they must have seen: only its button closes it. */
export const alert = ({ title, message }: Alert) =>
  showAlert(title, message, [{ text: 'OK' }], { cancelable: false });
