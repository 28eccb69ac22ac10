/*
 * Shows a button that asks for the weather and, once pressed, the caption in its place. A press
 * leads through the location permission to the fetch, and the result goes up to the parent, which
 * owns the weather; only the state of the search is kept here. Each new photo resets both.
 */
import { useEffect, useState } from 'react';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { logger } from '../../../core/logger';
import { t } from '../../../i18n/t';
import { requestPermission } from '../../../native/permissions';
import { goToAppSettings } from '../../../native/systemScreens';
import { useIsCapturing } from '../../../navigation/captureStage';
import { logLocationAccessRequested } from '../../../telemetry/events/captions';
import { setLocationAccessStatus } from '../../../telemetry/userProperties';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { useDialog } from '../../../ui/dialog/Dialog';
import { WeatherCaption } from '../../display/weather/WeatherCaption';
import { getPlaceholderWeatherData, type WeatherCaptionData } from '../../display/weather/weatherCaptionData';
import { fetchWeatherCaption, getFreshWeatherCaption } from './fetchWeatherCaption';

interface Props {
  weatherCaptionData: WeatherCaptionData | null;
  setWeatherCaptionData: (data: WeatherCaptionData | null) => void;
}

/**
 * Success has no state of its own: it is 'none' together with weather from the parent. Weather
 * that is there wins over any state of the search.
 */
type Search = 'none' | 'running' | 'failed';

/** The weather around the phone, once somebody asks for it. */
export function WeatherCaptionOverlay({ weatherCaptionData, setWeatherCaptionData }: Props) {
  const [search, setSearch] = useState<Search>('none');
  const { openDialog } = useDialog();

  // The page stays for days: each photo begins with weather that can be its own, and with a new chance to get it.
  const isCapturing = useIsCapturing();
  useEffect(() => {
    if (!isCapturing) return;
    // Null takes the weather of an earlier photo away and brings the button back.
    setWeatherCaptionData(getFreshWeatherCaption());
    setSearch('none');
  }, [isCapturing, setWeatherCaptionData]);

  async function addWeather() {
    // This comes before the first wait, so that the button gives way to the loading caption at
    // once.
    setSearch('running');
    try {
      if (!(await askForLocation())) {
        // Back to 'none' rather than 'failed', so that the button returns and the user can try
        // again on the same photo.
        setSearch('none');
        openDialog({
          title: t('weather_location_access_required'),
          message: t('weather_location_access_message'),
          buttons: [
            { text: t('cancel') },
            { text: t('open_settings'), onPress: () => void goToAppSettings().catch(logger.error) },
          ],
        });
        return;
      }
      const weather = await fetchWeatherCaption();
      if (weather) setWeatherCaptionData(weather);
      // Null means no position or a failed request. The caption then reads '--' and cannot be
      // pressed until the next photo resets the search.
      setSearch(weather ? 'none' : 'failed');
    } catch (cause) {
      // A failed weather request does not get here, since `fetchWeatherCaption` turns it into
      // null. What does is an error from the permission or from finding the position.
      logger.error(new Error('Failed to request location permissions', { cause }));
      setSearch('failed');
    }
  }

  return (
    <Animated.View
      entering={FadeIn.delay(500)}
      exiting={FadeOut.duration(10)}
      layout={LinearTransition}
      pointerEvents="box-none"
    >
      {weatherCaptionData || search !== 'none' ? (
        <WeatherCaption
          data={weatherCaptionData ?? (search === 'failed' ? unknownWeather : noWeatherYet)}
          isLoading={!weatherCaptionData && search === 'running'}
        />
      ) : (
        <HapticPressable onPress={addWeather}>
          <WeatherCaption
            data={getPlaceholderWeatherData(t('weather_caption_placeholder'), 'partlyCloudy', false)}
          />
        </HapticPressable>
      )}
    </Animated.View>
  );
}

/**
 * Both are made once for the module and read only while rendering, so they may stand below the
 * component.
 */
const unknownWeather = getPlaceholderWeatherData('--', 'cloudy');
const noWeatherYet = getPlaceholderWeatherData('', 'cloudy');

async function askForLocation() {
  const { granted, status } = await requestPermission('location');
  logLocationAccessRequested({ accepted: granted, prompted_from: 'add_weather' });
  setLocationAccessStatus(status);
  return granted;
}
