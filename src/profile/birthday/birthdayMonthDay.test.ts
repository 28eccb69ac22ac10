/*
 * Checks that a month and day survive being encoded and read back from text, that other values are
 * refused, and how dates are written in English.
 */
import { decodeMddToBirthday, encodeBirthdayToMdd, getDaysInMonth } from './birthdayMonthDay';
import { formatBirthdayDisplay, formatDayOrdinal } from './birthdayTexts';

test('every day of the year can be a birthday, and nothing else', () => {
  const isKept = (monthIndex: number, day: number) => {
    const kept = decodeMddToBirthday(String(encodeBirthdayToMdd({ monthIndex, day })));
    return kept?.monthIndex === monthIndex && kept.day === day;
  };
  const days = Array.from({ length: 12 }, (_, month) =>
    Array.from({ length: getDaysInMonth(month) }, (_, index) => isKept(month, index + 1)),
  ).flat();
  // 366 because February counts 29 days here.
  expect([days.length, days.every(Boolean)]).toEqual([366, true]);
  // `filter` keeps whatever decodes to a birthday, so an empty list means that all were refused:
  // 230 would be February 30, and 1301 a thirteenth month.
  expect([100, 132, 230, 1301, 0, 'soon', null, undefined].filter(decodeMddToBirthday)).toEqual([]);
});

test('a birthday reads as people say it', () => {
  expect([1, 2, 3, 4, 11, 12, 13, 21, 30].map(formatDayOrdinal).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 30th',
  );
  expect(formatBirthdayDisplay({ monthIndex: 1, day: 29 })).toBe('February 29');
});
