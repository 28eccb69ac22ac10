// Stand-in: it leaves the page to the system's browser.
import { useEffect } from 'react';
import { openURL } from '../native/links';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  uri: string;
  hideCloseButton?: boolean;
}

export function WebViewModal({ visible, setVisible, uri }: Props) {
  useEffect(() => {
    if (!visible) return;
    openURL(uri);
    setVisible(false);
  }, [visible, setVisible, uri]);
  return null;
}
