/*
 * Lays out one button of the sheet's row, an icon above a caption. The icon is any node: a plain
 * drawable goes into the circle drawn here, while FriendInviteItem brings its own circle of the
 * same size.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { OpacityPressable } from '../../ui/buttons/OpacityPressable';
import { colors } from '../../ui/colors';
import {
  BrivetVectorDrawable,
  type VectorDrawableName,
  type VectorDrawableStyle,
} from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

interface Props {
  title: string;
  icon: ReactNode;
  onPress: () => void;
  disabled?: boolean;
}

/**
 * A caption too long for the 64-wide button is cut to one line, but the accessibility label still
 * holds the full title.
 */
export const ShareButton = ({ title, icon, onPress, disabled }: Props) => (
  <OpacityPressable accessibilityLabel={title} disabled={disabled} onPress={onPress} style={styles.button}>
    {icon}
    <BrivetText variant="caption1" weight={600} color="WHITE80" numberOfLines={1}>
      {title}
    </BrivetText>
  </OpacityPressable>
);

interface ActionIconProps {
  resourceName: VectorDrawableName;
  style?: StyleProp<VectorDrawableStyle>;
}

/**
 * The caller's style comes last and so overrides the 28 by 28 default, as the copy-link icon does
 * with 34 by 34.
 */
export const ActionIcon = ({ resourceName, style }: ActionIconProps) => (
  <View style={styles.circle}>
    <BrivetVectorDrawable resourceName={resourceName} style={[styles.icon, style]} />
  </View>
);

const styles = StyleSheet.create({
  button: { width: 64, alignItems: 'center', gap: 8 },
  circle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.WHITE12,
  },
  icon: { width: 28, height: 28 },
});
