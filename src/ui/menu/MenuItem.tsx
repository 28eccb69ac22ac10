import { StyleSheet } from 'react-native';
import { RipplePressable } from '../buttons/RipplePressable';
import { colors } from '../colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../icons/VectorDrawable';
import { BrivetText } from '../text/BrivetText';
import { ROW_HEIGHT } from './popoverPlacement';

export interface PopoverMenuOption {
  /** Names the row, also within its menu: no two options share a text. */
  text: string;
  icon: VectorDrawableName;
  /** Drawn in red. */
  type?: 'destructive';
  onPress: () => void;
}

interface MenuItemProps {
  option: PopoverMenuOption;
  onPress: (option: PopoverMenuOption) => void;
}

export function MenuItem({ option, onPress }: MenuItemProps) {
  const color = option.type === 'destructive' ? 'RED' : 'WHITE';
  return (
    <RipplePressable accessibilityRole="menuitem" style={styles.row} onPress={() => onPress(option)}>
      <BrivetVectorDrawable resourceName={option.icon} style={[styles.icon, { tintColor: colors[color] }]} />
      <BrivetText variant="body" weight={500} color={color}>
        {option.text}
      </BrivetText>
    </RipplePressable>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  icon: { width: 24, height: 24 },
});
