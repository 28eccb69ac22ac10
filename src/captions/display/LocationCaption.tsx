import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { type CaptionSize, captionStyles, getCaptionSizeStyles } from './captionStyles';
import { MarqueeContainer } from './MarqueeContainer';

interface Props {
  locationName: string;
  /** Whether a long name may move. */
  playing?: boolean;
  /** Shows a spinner in place of the name. */
  isLoading?: boolean;
  size?: CaptionSize;
}

const SMALL = { height: 26, padding: 6, icon: 14 };
const MEDIUM = { height: 37, padding: 8, icon: 20 };

/** The name of a place, with its marker. */
export function LocationCaption({ locationName, playing, isLoading = false, size = 'medium' }: Props) {
  const { height, padding, icon } = size === 'small' ? SMALL : MEDIUM;
  return (
    <View style={[captionStyles.captionInnerContent, styles.pill, { height, paddingHorizontal: padding }]}>
      <BrivetVectorDrawable
        resourceName="ic_location_marker"
        style={{ width: icon, height: icon, tintColor: colors.WHITE70 }}
      />
      {isLoading ? (
        <ActivityIndicator size="small" color={colors.WHITE80} style={styles.spinner} />
      ) : (
        <MarqueeContainer key={locationName} marqueeDelay={500} playing={playing}>
          <Text numberOfLines={1} style={[captionStyles.text, getCaptionSizeStyles(size).text, styles.name]}>
            {locationName}
          </Text>
        </MarqueeContainer>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { borderRadius: 999, backgroundColor: colors.CAPTION_REGULAR_BG },
  spinner: { marginLeft: 8 },
  name: { paddingHorizontal: 8 },
});
