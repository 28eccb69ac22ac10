import { useCallback, useEffect, useRef, useState } from 'react';
import { logger } from '../../../core/logger';
import { t } from '../../../i18n/t';
import { changeIcon, getIcon } from '../../../native/changeIcon';
import { showToast } from '../../../native/toast';
import { type AppIconName, isAppIcon } from '../../../telemetry/appIconNames';
import { logAppIconChanged, logAppIconReset } from '../../../telemetry/events/app';
import { getAvailableIcons } from './appIcons';

const TOAST_EVERY_MS = 3000;
/** How long the mark stays on an icon that the phone refused. */
const REFUSAL_SHOWN_MS = 1000;

/** The launcher icon, which the phone changes while the picker shows it changed already. */
export function useAppIcon() {
  const [icons] = useState(getAvailableIcons);
  const [inUse, setInUse] = useState<string>();
  const [picked, setPicked] = useState<AppIconName>();
  const toast = useOccasionalToast();

  useEffect(() => {
    // An answer that comes after a pick tells of the icon before it.
    getIcon().then((icon) => setInUse((known) => known ?? icon), logger.error);
  }, []);

  const isWithdrawn = inUse !== undefined && !icons.some((icon) => icon === inUse);
  useEffect(() => {
    if (!isWithdrawn || picked) return;
    logger.log('[ChangeAppIconSheet] Resetting app icon due to unavailable icon');
    changeIcon('Default').then(
      () => {
        logAppIconReset('not_available', isAppIcon(inUse) ? inUse : undefined);
        setInUse((icon) => (icon === inUse ? 'Default' : icon));
      },
      (cause) => logger.error(new Error('Failed to revert unavailable icon', { cause })),
    );
  }, [isWithdrawn, inUse, picked]);

  const selected = picked ?? inUse ?? 'Default';

  async function pick(icon: AppIconName) {
    if (picked || icon === selected) return;
    setPicked(icon);
    try {
      await changeIcon(icon);
      logAppIconChanged(icon);
      setInUse(icon);
      setPicked(undefined);
      toast(t('app_icon_change_success'), 'short');
    } catch (error) {
      toast(t('app_icon_change_error'), 'long');
      logger.error(error);
      setTimeout(() => setPicked(undefined), REFUSAL_SHOWN_MS);
    }
  }

  return { icons, selected, isChanging: picked !== undefined, pick };
}

/** Quick changes would queue up more toasts than anybody reads. */
function useOccasionalToast() {
  const lastShownAt = useRef(Number.NEGATIVE_INFINITY);
  return useCallback((...toast: Parameters<typeof showToast>) => {
    if (performance.now() - lastShownAt.current < TOAST_EVERY_MS) return;
    lastShownAt.current = performance.now();
    showToast(...toast);
  }, []);
}
