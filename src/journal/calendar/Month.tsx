/*
 * Draws one month as a card with a title and a grid. Days with nothing in them are joined into a
 * single path, and the others get a component each, which keeps the number of views low. Both
 * kinds find their place from the same slot number. While the streak or the month itself is
 * loading, `LoadingMonth` covers the grid.
 */
import { DateTime } from 'luxon';
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { getGregorianYYYYMMDD } from '../../core/dates';
import { capitalize } from '../../core/text';
import { monthAndYearString } from '../../i18n/dateLabels';
import { currentLanguage } from '../../i18n/t';
import { BrivetText } from '../../ui/text/BrivetText';
import { toDayKey } from '../store/dateKeys';
import type { JournalingMonth } from '../store/journalingState';
import { GRID_WIDTH, getGridHeight } from './calendarMetrics';
import { Day } from './days/Day';
import { drawDot, drawSquare } from './days/dayShapes';
import type { OpenDay } from './days/MomentPreview';
import { PlainDays } from './days/PlainDays';
import { LoadingMonth } from './LoadingMonth';
import { type CalendarDay, type CalendarRenderInputs, listCalendarDays } from './listCalendarDays';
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
  // Recomputed when `data` or `inputs` is another object, so a changed month must come as a new
  // object, not as the old one altered in place.
  const days = useMemo(() => listCalendarDays(data, inputs), [data, inputs]);
  // The places left free before day 1. With 5 of them, day 1 has slot 5, and day 3 has slot 7, the
  // first of the second row.
  const emptySlots = countEmptySlots(data);
  const slots = emptySlots + days.length;
  // A date as one number: 5 March 2024 is 2024 × 10,000 + 3 × 100 + 5 = 20,240,305. Only the sign
  // of a difference means anything, since 1 April less 31 March gives 70.
  const todayNumber = getGregorianYYYYMMDD(today);
  /** Below 0 for a day that has passed, 0 for today. */
  const compareToToday = (day: number) => year * 10_000 + month * 100 + day - todayNumber;

  // Decides which of the two ways a day is drawn. Both filters below use it, so no day is drawn
  // twice or left out.
  const isSpecial = ({ day, moment, holiday, isBirthday }: CalendarDay) =>
    moment || holiday || isBirthday || compareToToday(day) === 0;
  // Past days become dots and coming ones squares. Today never gets here, because it counts as
  // special.
  const plainDays = days
    .filter((day) => !isSpecial(day))
    .map(({ day }) => (compareToToday(day) < 0 ? drawDot : drawSquare)(emptySlots + day - 1));

  return (
    <View style={monthCardStyles.card}>
      <View style={monthCardStyles.header}>
        <BrivetText variant="title3" weight={700} numberOfLines={1} style={monthCardStyles.title}>
          {title}
        </BrivetText>
      </View>
      <View style={{ width: GRID_WIDTH, height: getGridHeight(slots) }}>
        <PlainDays path={plainDays.join('')} slots={slots} />
        {days.filter(isSpecial).map((content) => (
          <Day
            {...content}
            key={content.day}
            slot={emptySlots + content.day - 1}
            dayKey={toDayKey({ year, month, day: content.day })}
            accessibilityLabel={`${content.day} ${title}`}
            isToday={compareToToday(content.day) === 0}
            onPhotoPress={onPhotoPress}
          />
        ))}
        {(inputs.loadingStreak || status === 'loading') && (
          <LoadingMonth emptySlots={emptySlots} days={days.length} />
        )}
      </View>
    </View>
  );
});

/**
 * Capitalised because many languages write the names of months in lower case, and here the name
 * opens a title.
 */
const formatMonthTitle = (year: number, month: number) =>
  capitalize(monthAndYearString(DateTime.local(year, month).setLocale(currentLanguage())));
