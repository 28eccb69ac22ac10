import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import type { CaptionData } from '../../captions/display/momentOverlay';
import { SentOverlayItem } from '../../captions/display/SentOverlayItem';
import { CaptureOverlaysSection } from '../../captions/editors/CaptureOverlaysSection';
import { sampleSong } from '../../captions/editors/music/sampleSong';
import { OverlayDots } from '../../captions/editors/OverlayDots';
import { overlaySheet } from '../../captions/editors/OverlaySheet';
import { TextCaptionOverlay } from '../../captions/editors/TextCaptionOverlay';
import { useOverlays } from '../../captions/editors/useOverlays';
import { addKeyboardListener } from '../../native/keyboard';
import { HomeCaptureStage, useCaptureStage } from '../../navigation/captureStage';
import { SecondaryActionButton } from '../../ui/buttons/SecondaryActionButton';
import { openSheet } from '../../ui/sheets/openSheets';
import { SheetHost } from '../../ui/sheets/SheetHost';
import { useDimensions } from '../../ui/useDimensions';
import { Section } from './Section';

const SUNSET = ['#f97316', '#db2777', '#4338ca'] as const;
/**
 * The last two digits are the opacity: E6 is 230 of 255, about 90%.
 */
const white = '#FFFFFFE6';
/**
 * With no colours in the list, the background is described by its blur alone.
 */
const regular = { colors: [], material_blur: 'regular' };
const thin = { colors: [], material_blur: 'ultra_thin' };

/**
 * Covers each kind of caption with ordinary and awkward data: long text, text from right to left,
 * a review without a comment, an ftp link, and a weather and a type with made-up names. The text
 * doubles as the React key below, so it must be unique in this list. The weather rows are short
 * tuples spread into full captions: ['9°C', 'partlyCloudy', false, 0.4] becomes a caption with the
 * text "9°C" and a payload of partlyCloudy, no daylight and a cloud cover of 0.4.
 */
const received: CaptionData[] = [
  { type: 'standard', text: 'Finally home', text_color: white, max_lines: 4, background: thin },
  {
    type: 'standard',
    text: 'We walked all the way up to the lighthouse, and then the fog came in and we saw nothing at all 🌫️',
    text_color: white,
    max_lines: 4,
    background: thin,
  },
  { type: 'standard', text: 'صباح الخير يا أصدقائي 👋', text_color: white, max_lines: 4, background: thin },
  { type: 'time', text: '09:41 PM', text_color: white, background: regular },
  {
    type: 'static_content',
    text: 'Party Time!',
    text_color: '#000000E6',
    background: { colors: ['#5EFFF5', '#FCFF57'] },
    icon: { type: 'emoji', data: '🪩' },
  },
  { type: 'status', text: 'Coffee?', text_color: white, background: { colors: ['#6F4E37'] } },
  { type: 'streak', text: '128', text_color: '#1C1B1F', background: { colors: ['#FFD25F', '#EAA900'] } },
  { type: 'location', text: 'Café de la Grande Plage, Biarritz', text_color: white, background: regular },
  {
    type: 'location',
    text: 'Llanfairpwllgwyngyll railway station, Anglesey, Wales',
    text_color: white,
    background: regular,
  },
  ...(
    [
      ['22°C', 'clear', true, 0],
      ['9°C', 'partlyCloudy', false, 0.4],
      ['14°C', 'heavyRain', true, 0.9],
      ['-3°C', 'snow', true, 0.6],
      ['31°F', 'a weather of tomorrow', true, 0],
    ] as const
  ).map(([text, wk_condition, is_daylight, cloud_cover]) => ({
    type: 'weather',
    text,
    text_color: white,
    background: { colors: [] },
    payload: { wk_condition, is_daylight, cloud_cover },
  })),
  { type: 'review', text: '★4.5', payload: { rating: 4.5, comment: 'best noodles' } },
  { type: 'review', text: '★2', payload: { rating: 2 } },
  {
    type: 'music',
    text: 'Gymnopédie No. 1 Erik Satie',
    icon: { type: 'image', data: sampleSong.icon_url, source: 'url' },
    payload: { ...sampleSong },
  },
  { type: 'link', text: 'Tickets for Saturday', payload: { url: 'https://brivet.example/tickets' } },
  { type: 'link', text: 'An address that no browser opens', payload: { url: 'ftp://brivet.example' } },
  { type: 'a kind of tomorrow', text: 'Still readable' },
];

/**
 * All received captions share one overlay_id, so it can't serve as the key here.
 */
export const Captions = () => (
  <>
    <Section title="On a captured photo">
      <Capture />
    </Section>
    {(['medium', 'small'] as const).map((size) => (
      <Section key={size} title={`Received, ${size}`}>
        <LinearGradient colors={SUNSET} style={[styles.photo, styles.received]}>
          {received.map((data) => (
            <SentOverlayItem
              key={data.text}
              size={size}
              item={{ overlay_id: 'caption:any', overlay_type: 'caption', data }}
            />
          ))}
        </LinearGradient>
      </Section>
    ))}
  </>
);

/**
 * A small working version of the caption editor. Only the standard caption can be edited; the
 * other editors are null.
 */
function Capture() {
  const { cameraWidth } = useDimensions();
  const { overlayItems, overlayItemsConfig } = useOverlays();
  // A shared value rather than state: the overlays get it to report their scrolling and the dots
  // to follow it, without rendering this component for each frame.
  const overlayScrollProgress = useSharedValue(0);
  // Set from two places, the overlays themselves and the sheet with all captions, so both agree on
  // the chosen one.
  const [overlayIndex, setOverlayIndex] = useState(0);
  const [caption, setCaption] = useState('');
  const [captionInputVisible, setCaptionInputVisible] = useState(false);
  const [captionLinesCount, setCaptionLinesCount] = useState(1);
  const [, setStage] = useCaptureStage();
  // Changing the stage is a side effect, so it waits until after rendering.
  useEffect(() => setStage(HomeCaptureStage.POSTCAPTURE), [setStage]);
  // What addKeyboardListener returns becomes the cleanup of the effect. Without this listener, the
  // input would still count as visible after people close the keyboard by other means than the
  // editor.
  useEffect(() => addKeyboardListener('hide', () => setCaptionInputVisible(false)), []);
  // The two hooks among the props run on each render in the same order, as no condition surrounds
  // them; keep it that way when moving them. The memo keeps one gesture object for the life of the
  // component. SheetHost is mounted here because the hosts around the gallery's pages don't
  // include it, and openSheet needs it.
  return (
    <View>
      <LinearGradient colors={SUNSET} style={[styles.photo, { width: cameraWidth, height: cameraWidth }]}>
        <CaptureOverlaysSection
          isOpen
          coversMedia
          captureOverlaysOpacity={useSharedValue(1)}
          overlayItems={overlayItems}
          overlayIndex={overlayIndex}
          setOverlayIndex={setOverlayIndex}
          overlayScrollProgress={overlayScrollProgress}
          presentScrollGesture={useMemo(() => Gesture.Native(), [])}
          captionInputVisible={captionInputVisible}
          editors={{
            standard: (
              <TextCaptionOverlay
                caption={caption}
                setCaption={setCaption}
                captionInputVisible={captionInputVisible}
                captionButtonOnPress={() => setCaptionInputVisible(true)}
                captionLinesCount={captionLinesCount}
                setCaptionLinesCount={setCaptionLinesCount}
              />
            ),
            location: null,
            music: null,
            review: null,
            weather: null,
            time: null,
            streak: null,
          }}
        />
      </LinearGradient>
      <OverlayDots totalOverlays={overlayItems.length} overlayScrollProgress={overlayScrollProgress} />
      <SecondaryActionButton
        onPress={() => openSheet(overlaySheet, { overlayItemsConfig, onOverlaySelected: setOverlayIndex })}
      >
        All captions
      </SecondaryActionButton>
      <SheetHost />
    </View>
  );
}

/**
 * The negative margin undoes the padding of 16 of the gallery's page. The received list comes
 * close to the same width by percentage: in a window of 360 the padding leaves 328, and 109% of
 * that is about 358.
 */
const styles = StyleSheet.create({
  photo: {
    marginHorizontal: -16,
    borderRadius: 60,
    overflow: 'hidden',
  },
  received: { width: '109%', padding: 24, gap: 10, alignItems: 'center' },
});
