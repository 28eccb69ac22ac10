import { TouchGate } from '../../native/TouchGate';
import type { TouchGateProps } from '../../native/touchGateTypes';
import { useActiveTabIndex } from '../../navigation/HomeTabsChrome';

interface Props extends Omit<TouchGateProps, 'open'> {
  tab: number;
  open?: boolean;
}

/** Takes touches only while its tab is open. What lies in it isn't drawn again for that. */
export const TabTouchGate = ({ tab, open = true, ...gate }: Props) => (
  <TouchGate {...gate} open={useActiveTabIndex() === tab && open} />
);
