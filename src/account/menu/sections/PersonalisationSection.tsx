import { t } from '../../../i18n/t';
import { canChangeIcon } from '../../../native/changeIcon';
import { hasWidget } from '../../../native/sharedStorage';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { appIconSheet } from '../../personalise/appIcon/ChangeAppIconSheet';
import { cameraThemeSheet } from '../../personalise/cameraTheme/CameraThemeSheet';
import { widgetFrameSheet } from '../../personalise/widgetFrame/ChangeWidgetFrameSheet';
import { SheetCell } from '../SheetCell';

/** What makes the app one's own. */
export const PersonalisationSection = () => (
  <SettingsSection title={t('customize')}>
    {canChangeIcon && <SheetCell title={t('choose_app_icon')} icon="img_app_icon" sheet={appIconSheet} />}
    {hasWidget && (
      <SheetCell title={t('edit_widget_frame')} icon="img_widget_frame" sheet={widgetFrameSheet} />
    )}
    <SheetCell
      title={t('choose_camera_theme')}
      icon="img_camera_theme"
      item="cameraThemePicker"
      sheet={cameraThemeSheet}
    />
  </SettingsSection>
);
