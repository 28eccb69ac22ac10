import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../i18n/t';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { HEADER_HEIGHT } from '../ui/useDimensions';

interface Props {
  onBack: () => void;
  /** A first message is on its way: nobody may leave. */
  isLocked?: boolean;
  children: ReactNode;
}

/** Lies above the messages of a chat, which pass beneath it: the way back, and whose chat it is. */
export const ChatHeader = ({ onBack, isLocked = false, children }: Props) => (
  <View pointerEvents="box-none" style={styles.header}>
    <HapticPressable
      accessibilityLabel={t('go_back')}
      disabled={isLocked}
      onPress={onBack}
      style={styles.back}
    >
      <BrivetVectorDrawable resourceName="ic_arrow_back" style={styles.arrow} />
    </HapticPressable>
    {children}
  </View>
);

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  back: { width: 55, height: '100%', alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 15.93, height: 15.46 },
});
