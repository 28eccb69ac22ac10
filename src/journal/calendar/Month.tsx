import { DateTime } from 'luxon';
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { getGregorianYYYYMMDD } from '../../core/dates';
import { capitalize } from '../../core/text';
import { currentLanguage } from '../../i18n/t';
import { BrivetText } from '../../ui/text/BrivetText';
import { toDayKey } from '../store/dateKeys';
import type { JournalingMonth } from '../store/journalingState';
import { GRID_WIDTH, getGridHeight } from './calendarMetrics';
import { Day } from './Day';
import { LoadingMonth } from './LoadingMonth';
import { type CalendarRenderInputs, listCalendarDays } from './listCalendarDays';
import type { OpenDay } from './MomentPreview';
import { monthCardStyles } from './monthCard';
import { countEmptySlots } from './monthSlots';

interface Props {
  month: JournalingMonth;
  inputs: CalendarRenderInputs;
  today: DateTime;
  onPhotoPress: OpenDay;
}

/** A month as a card, seven days to a row. */
export const Month = memo(function Month({ month: data, inputs, today, onPhotoPress }: Props) {
  const { year, month, status } = data;
  const title = useMemo(() => formatMonthTitle(year, month), [year, month]);
  const days = useMemo(() => listCalendarDays(data, inputs), [data, inputs]);
  const emptySlots = countEmptySlots(data);
  const todayNumber = getGregorianYYYYMMDD(today);

  return (
    <View style={monthCardStyles.card}>
      <View style={monthCardStyles.header}>
        <BrivetText variant="title3" weight={700} numberOfLines={1} style={monthCardStyles.title}>
          {title}
        </BrivetText>
      </View>
      <View style={{ width: GRID_WIDTH, height: getGridHeight(emptySlots + days.length) }}>
        {days.map((content) => {
          const { day } = content;
          const number = year * 10_000 + month * 100 + day;
          return (
            <Day
              {...content}
              key={day}
              slot={emptySlots + day - 1}
              dayKey={toDayKey({ year, month, day })}
              accessibilityLabel={`${day} ${title}`}
              when={number === todayNumber ? 'today' : number < todayNumber ? 'past' : 'future'}
              onPhotoPress={onPhotoPress}
            />
          );
        })}
        <LoadingMonth
          emptySlots={emptySlots}
          days={days.length}
          loading={inputs.loadingStreak || status === 'waiting' || status === 'loading'}
        />
      </View>
    </View>
  );
});

const formatMonthTitle = (year: number, month: number) =>
  capitalize(DateTime.local(year, month).setLocale(currentLanguage()).toFormat('LLLL yyyy'));
