import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrivetText } from '../../ui/text/BrivetText';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { AboveKeyboard } from './AboveKeyboard';
import { BackButton } from './BackButton';

interface Props {
  title: string;
  /** The page shows now: only then it answers the back key. */
  isCurrentLoginScreen: boolean;
  keyboardBeingShown: boolean;
  /** Without it there is no way back. */
  onBack?: () => void;
  /** Takes the back button's place. */
  corner?: ReactNode;
  footer: ReactNode;
  children: ReactNode;
}

/** A page that asks one thing: its question and field in the middle, the way on beneath. */
export function LoginPageFrame(props: Props) {
  const { title, isCurrentLoginScreen, keyboardBeingShown, onBack, corner, footer, children } = props;

  const handleBackKey = useCallback(() => {
    onBack?.();
    return true;
  }, [onBack]);
  useBackButtonListener(handleBackKey, !isCurrentLoginScreen || !onBack);

  return (
    <AboveKeyboard keyboardBeingShown={keyboardBeingShown}>
      <View style={styles.corner}>
        {onBack ? <BackButton shouldHide={keyboardBeingShown} onBack={onBack} /> : corner}
      </View>
      <View style={styles.middle}>
        <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
          {title}
        </BrivetText>
        {children}
      </View>
      <View style={styles.footer}>{footer}</View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  middle: { flex: 1, justifyContent: 'center', gap: 20, paddingHorizontal: 24 },
  footer: { gap: 16, paddingHorizontal: 24, paddingBottom: 20 },
});
