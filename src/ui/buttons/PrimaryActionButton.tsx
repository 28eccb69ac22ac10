/*
 * Gives `BrivetButtonV2` one fixed small yellow look and leaves the caller the content, the
 * handler and the loading state. The fixed props follow the spread, so the look holds whatever is
 * passed in.
 */
import { StyleSheet } from 'react-native';
import { BrivetButtonV2, type BrivetButtonV2Props } from './BrivetButtonV2';

type Props = Pick<BrivetButtonV2Props, 'children' | 'loading' | 'onPress' | 'vectorDrawableLeft'>;

/** The main action of a row in a list of people. */
export function PrimaryActionButton(props: Props) {
  return (
    <BrivetButtonV2
      {...props}
      size="small"
      backgroundColor="yellow"
      textColor="dark"
      textStyle={styles.friendRequestActionButtonText}
      verticalPadding={12}
      horizontalPadding={16}
    />
  );
}

const styles = StyleSheet.create({ friendRequestActionButtonText: { fontSize: 16, lineHeight: 16 } });
