import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { BrivetButtonV2, type BrivetButtonV2Props } from './BrivetButtonV2';

type Props = Pick<BrivetButtonV2Props, 'children' | 'loading' | 'onPress' | 'success'>;

/** A lesser action of a row in a list of people; it comes and goes with a fade. */
export function SecondaryActionButton(props: Props) {
  return (
    <Animated.View entering={FadeIn.delay(100)} exiting={FadeOut} layout={LinearTransition}>
      <BrivetButtonV2
        {...props}
        size="small"
        backgroundColor="white10"
        textColor="lightGray"
        textStyle={styles.friendRequestActionButtonText}
        verticalPadding={12}
        horizontalPadding={16}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ friendRequestActionButtonText: { fontSize: 16, lineHeight: 16 } });
