/*
 * Holds the streak switch of the widget, with its value kept in the storage shared with the
 * widget. The switch starts as on, takes over the stored value when that arrives, and writes each
 * toggle back.
 */
import { useEffect, useRef, useState } from 'react';
import { logger } from '../../../core/logger';
import { getStreakConfig } from '../../../core/remoteConfig/structuredValues';
import { sharedStorage } from '../../../native/sharedStorage';
import { WIDGET_SHARED_STORAGE_KEYS } from '../../../widget/widgetBridge';

const { STREAK_VISIBLE } = WIDGET_SHARED_STORAGE_KEYS;

/** Whether the widget shows the streak. Only this phone knows. */
export function useWidgetStreak() {
  const [isOffered] = useState(() => getStreakConfig().widgetStreakVisibilitySettingEnabled);
  const [isShown, setShown] = useState(true);
  // A ref, since the pending read must see a toggle made after the effect ran, and a state value
  // captured there would be stale.
  const isChosen = useRef(false);

  useEffect(() => {
    sharedStorage.getBoolean(STREAK_VISIBLE, true).then(
      (stored) => isChosen.current || setShown(stored),
      (cause) => logger.error(new Error('Unable to fetch Streak enabled flag', { cause })),
    );
  }, []);

  function toggle() {
    // What is still being read is older than this.
    isChosen.current = true;
    setShown(!isShown);
    sharedStorage.setBoolean(STREAK_VISIBLE, !isShown);
  }
  return { isOffered, isShown, toggle };
}
