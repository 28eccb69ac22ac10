/*
 * Wraps the general settings Cell for the profile menu: it turns an icon's name into a drawing,
 * colours dangerous rows and reports presses to analytics before passing them on.
 */
import { StyleSheet } from 'react-native';
import { accountManagementAnalyticsKeys, logProfileMenuItemSelected } from '../../telemetry/events/app';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { Cell, type CellProps } from '../../ui/settings/Cell';

const DANGER = '#FF453A';

/**
 * Callers can't set the title's style, because isDangerous decides it together with the icon's
 * colour.
 */
export interface MenuCellProps extends Omit<CellProps, 'icon' | 'titleTextStyle'> {
  icon: VectorDrawableName;
  /** What analytics call a press of this row; without it they don't hear of one. */
  item?: keyof typeof accountManagementAnalyticsKeys;
  isDangerous?: boolean;
}

/** A row of the profile menu. */
export const MenuCell = ({ icon, item, isDangerous = false, onPress, ...cell }: MenuCellProps) => (
  <Cell
    {...cell}
    icon={<MenuIcon name={icon} tintColor={isDangerous ? DANGER : undefined} />}
    titleTextStyle={isDangerous && styles.danger}
    onPress={() => {
      // Logged before the action, so that a press counts even if the action throws.
      if (item) logProfileMenuItemSelected(accountManagementAnalyticsKeys[item]);
      onPress();
    }}
  />
);

/**
 * A harmless row passes undefined as the colour, and the default then steps in, as it does when
 * the prop is left out.
 */
export const MenuIcon = ({
  name,
  tintColor = colors.WHITE80,
}: {
  name: VectorDrawableName;
  tintColor?: string;
}) => <BrivetVectorDrawable resourceName={name} style={[styles.icon, { tintColor }]} />;

const styles = StyleSheet.create({ icon: { width: 24, height: 24 }, danger: { color: DANGER } });
