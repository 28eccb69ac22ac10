import { useState } from 'react';
import { WebViewModal } from '../../ui/WebViewModal';
import { MenuCell, type MenuCellProps } from './MenuCell';

interface Props extends Omit<MenuCellProps, 'onPress'> {
  uri: string;
  hideCloseButton?: boolean;
}

/** A row that opens a page of the web inside the app. */
export function WebPageCell({ uri, hideCloseButton, ...cell }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <MenuCell {...cell} onPress={() => setOpen(true)} />
      <WebViewModal visible={isOpen} setVisible={setOpen} uri={uri} hideCloseButton={hideCloseButton} />
    </>
  );
}
