/*
 * Builds the rows that help a user put the widget on the home screen and choose whether it shows
 * the streak. Two hooks feed it: one asks the phone whether a widget can be pinned, the other
 * holds the streak setting.
 */
import { useEffect, useState } from 'react';
import { t } from '../../../i18n/t';
import { captureException } from '../../../native/sentry';
import { goToAndroidHomeScreen } from '../../../native/systemScreens';
import { isPinWidgetSupported } from '../../../native/widgetPinner';
import { setWidgetPinAvailable } from '../../../telemetry/userProperties';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { ToggleCell } from '../../../ui/settings/ToggleCell';
import { openSheet } from '../../../ui/sheets/openSheets';
import { widgetGuideSheet } from '../../../widget/guide/HowToAddWidgetContent';
import { showPinWidgetPrompt } from '../../../widget/guide/showPinWidgetPrompt';
import { MenuCell, MenuIcon } from '../MenuCell';
import { SheetCell } from '../SheetCell';
import { useWidgetStreak } from './useWidgetStreak';

/** The launcher needs a moment to place the widget. */
const PLACING_MS = 200;

/**
 * The callback given to the prompt starts the delay, so the home screen opens 200 ms after that
 * call and not after the tap on the row.
 */
const pinWidget = () =>
  showPinWidgetPrompt('profile_menu', () => setTimeout(goToAndroidHomeScreen, PLACING_MS));

/**
 * Where pinning works, the first row pins and a second one opens the guide. Elsewhere the first
 * row opens the guide itself, so a second would be a duplicate.
 */
export function WidgetSection() {
  const canPin = useCanPinWidget();
  const streak = useWidgetStreak();
  return (
    <SettingsSection title={t('widget_setup')}>
      <MenuCell
        title={t('add_the_widget')}
        icon="ic_add_box"
        item="addWidget"
        onPress={canPin ? pinWidget : () => openSheet(widgetGuideSheet)}
      />
      {canPin && (
        <SheetCell
          title={t('how_to_add_the_widget')}
          icon="ic_question_mark"
          item="widgetTutorial"
          sheet={widgetGuideSheet}
        />
      )}
      {streak.isOffered && (
        <ToggleCell
          title={t('streak_on_widget')}
          icon={<MenuIcon name="ic_streak" />}
          isChecked={streak.isShown}
          onToggle={streak.toggle}
        />
      )}
    </SettingsSection>
  );
}

function useCanPinWidget() {
  // Starts as false, so the guide is what a tap opens until the phone has answered, and also when
  // the question fails.
  const [canPin, setCanPin] = useState(false);
  useEffect(() => {
    isPinWidgetSupported().then((isSupported) => {
      setWidgetPinAvailable(isSupported);
      setCanPin(isSupported);
    }, captureException);
  }, []);
  return canPin;
}
