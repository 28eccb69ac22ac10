/*
 * Shows a heading and a grid of app icons, and exports them as a sheet. `useAppIcon` supplies the
 * list, the selection and the pick, and this component turns every id into a cell. A tap goes back
 * to the hook, whose new state marks the cell at once.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { APP_ICON_IOS_MAP } from '../../../telemetry/appIconNames';
import { defineSheet } from '../../../ui/sheets/openSheets';
import { BrivetText } from '../../../ui/text/BrivetText';
import { PickGrid } from '../PickGrid';
import { AppIconCell, COLUMNS_GAP, EXTRA_HORIZONTAL_PADDING, NUMBER_OF_COLUMNS } from './AppIconCell';
import { APP_ICONS_ASSETS } from './appIcons';
import { useAppIcon } from './useAppIcon';

/** Gives the app another icon on the phone's home screen. */
function ChangeAppIconSheet() {
  // While a change runs, `isChanging` disables the cells. It goes to the grid as well, because a
  // list redraws its rows when its data or extra data change, and the ids stay the same.
  const { icons, selected, isChanging, pick } = useAppIcon();
  return (
    <View style={styles.sheet}>
      <View style={styles.heading}>
        <BrivetText
          variant="title1"
          weight={700}
          fontSize={26}
          textAlign="center"
          style={styles.title}
          accessibilityRole="header"
        >
          {t('choose_app_icon')}
        </BrivetText>
        <BrivetText
          variant="body"
          weight={700}
          color="WHITE40"
          lineHeight={24.7}
          textAlign="center"
          style={styles.explanation}
        >
          {t('app_icon_explanation')}
        </BrivetText>
      </View>
      <PickGrid
        ids={icons}
        selected={selected}
        isDisabled={isChanging}
        columns={NUMBER_OF_COLUMNS}
        gap={COLUMNS_GAP}
        edge={COLUMNS_GAP + EXTRA_HORIZONTAL_PADDING}
        renderCell={(id) => (
          <AppIconCell
            name={APP_ICON_IOS_MAP[id].replaceAll('_', ' ')}
            icon={APP_ICONS_ASSETS[id]}
            isSelected={id === selected}
            isDisabled={isChanging}
            onPress={() => pick(id)}
          />
        )}
      />
    </View>
  );
}

/**
 * The options sit in a function, so they aren't read while the module loads, when `styles` below
 * is not yet set. The grid scrolls by itself, so the container's scrolling is off, and the flex
 * style gives the grid a bounded height to fill.
 */
export const appIconSheet = defineSheet(ChangeAppIconSheet, () => ({
  accessibilityLabel: t('choose_app_icon'),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.sheet,
}));

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  heading: { alignItems: 'center', gap: 2, marginTop: 8, marginBottom: 18, marginHorizontal: 24 },
  title: { letterSpacing: -0.8 },
  explanation: { maxWidth: 232, letterSpacing: 0.3 },
});
