import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BrivetText } from '../text/BrivetText';
import { cellStyles } from './Cell';
import { ToggleButton } from './ToggleButton';

interface Props {
  title: string;
  icon?: ReactNode;
  isChecked: boolean;
  onToggle: () => void;
  disabled?: boolean;
}

/** A row of the settings with a switch. Only the switch takes presses. */
export const ToggleCell = ({ title, icon, isChecked, onToggle, disabled }: Props) => (
  <View style={cellStyles.container}>
    {icon && <View style={cellStyles.icon}>{icon}</View>}
    <View style={cellStyles.text}>
      <BrivetText variant="body" weight={600} style={cellStyles.title}>
        {title}
      </BrivetText>
    </View>
    <ToggleButton accessibilityLabel={title} value={isChecked} onToggle={onToggle} disabled={disabled} />
  </View>
);
