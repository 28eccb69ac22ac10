/*
 * Draws a tile for each camera theme and, below, a video that fails to load. The tiles take their
 * colours straight from the theme table, so a theme added to CameraTheme appears here as soon as
 * it has values there. The video's address points at the device itself while its thumbnail is an
 * inline image, so the fallback can be seen without a network.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { VideoMoment } from '../../media/VideoMoment';
import { CameraTheme, cameraThemeValues } from '../../ui/cameraThemes';
import { BrivetText } from '../../ui/text/BrivetText';
import { Section } from './Section';

export function Themes() {
  return (
    <>
      <Section title="Camera themes">
        {Object.values(CameraTheme).map((id) => {
          // The background gradient fills the tile, the border gradient fills the round sample in
          // it, and label is the colour of the id written below.
          const { backgroundGradient, captureButtonBorderGradient, label } = cameraThemeValues[id];
          return (
            <LinearGradient
              key={id}
              colors={backgroundGradient.colors}
              start={backgroundGradient.startPoint}
              end={backgroundGradient.endPoint}
              style={styles.theme}
            >
              <LinearGradient
                colors={captureButtonBorderGradient.colors}
                start={captureButtonBorderGradient.startPoint}
                end={captureButtonBorderGradient.endPoint}
                style={styles.ring}
              />
              <BrivetText variant="caption2" weight={600} style={{ color: label }}>
                {id}
              </BrivetText>
            </LinearGradient>
          );
        })}
      </Section>
      <Section title="A video that can't be had shows its thumbnail">
        <View style={styles.video}>
          <VideoMoment
            videoUrl="http://127.0.0.1:9/none.mp4"
            thumbnailUrl="data:image/svg+xml;utf8,<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'><rect width='9' height='9' fill='orange'/></svg>"
            shouldVideoPlay
            isLocalMoment={false}
            size={160}
          />
        </View>
      </Section>
    </>
  );
}

/**
 * A radius of 20 on a side of 40 makes ring a full circle. The hidden overflow on video clips the
 * player to the rounded corners.
 */
const styles = StyleSheet.create({
  theme: {
    width: 84,
    height: 110,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  ring: { width: 40, height: 40, borderRadius: 20 },
  video: { borderRadius: 24, overflow: 'hidden' },
});
