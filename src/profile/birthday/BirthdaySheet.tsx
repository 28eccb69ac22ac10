/*
 * Asks for a month and a day and saves them as one number. Each picker opens `birthdayOptionSheet`
 * on top, whose callback writes the choice into the state here. The day can't be picked before the
 * month, which decides how many days are offered. Saving sends the encoded date, logs it and
 * writes it into the local user; the session then reads the user again, whether or not the call
 * succeeded.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logPromptedBirthday, logUpdatedBirthday } from '../../telemetry/events/account';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { alert } from '../../ui/dialog/alert';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { defineSheet, openSheet } from '../../ui/sheets/openSheets';
import { SheetButton } from '../../ui/sheets/SheetButton';
import { useSaveAndClose } from '../../ui/sheets/useSaveAndClose';
import { BrivetText } from '../../ui/text/BrivetText';
import { changeProfileInfo } from '../changeProfileInfo';
import { birthdayOptionSheet } from './BirthdayOptionSheet';
import { type BirthdayMonthDay, encodeBirthdayToMdd, getDaysInMonth } from './birthdayMonthDay';
import { formatDayOrdinal, getMonthNames } from './birthdayTexts';

interface Props {
  presentationSource: 'profile_menu' | 'on_foreground';
  /**
   * Only seeds the state: without it both pickers start empty, and a later change to it is not
   * taken over.
   */
  initialBirthday?: BirthdayMonthDay | null;
}

/** Asks for the day of the year on which friends can congratulate. */
function BirthdaySheet({ presentationSource, initialBirthday = null }: Props) {
  const { mutateUser, updateCurrentUser } = useCurrentUser();
  // The function itself is passed, not its result, so the names are made on mounting and not again
  // with each render.
  const [monthNames] = useState(getMonthNames);
  // Null means not chosen yet. 0 is January, so the checks below compare with null instead of
  // testing for truth.
  const [monthIndex, setMonthIndex] = useState(initialBirthday?.monthIndex ?? null);
  const [day, setDay] = useState(initialBirthday?.day ?? null);
  // Picking a month or a day doesn't log the prompt again; only another source would.
  useEffect(() => logPromptedBirthday(presentationSource), [presentationSource]);

  const { isSaved, isSaving, submit } = useSaveAndClose({
    async save() {
      // The button is disabled in this case as well; the check also narrows both values to numbers
      // for the encoding.
      if (monthIndex === null || day === null) return;
      // February 29 is month index 1 and day 29, which gives (1 + 1) * 100 + 29 = 229.
      const encoded_mdd = encodeBirthdayToMdd({ monthIndex, day });
      try {
        // If this throws, the logging and the local change are skipped, and the error goes on to
        // `useSaveAndClose`.
        await changeProfileInfo({ birthday: { encoded_mdd } });
        logUpdatedBirthday(encoded_mdd);
        // Puts the new date into the local user at once, since the refresh below is not awaited.
        mutateUser((user) => {
          user.birthday = { encoded_mdd };
        });
      } finally {
        // Also after a failure: perhaps only the answer got lost.
        updateCurrentUser().catch(logger.error);
      }
    },
    onFailure(cause) {
      logger.error(new Error('Failed to save birthday', { cause }));
      alert({ title: t('birthday_save_error_title'), message: t('birthday_save_error_message') });
    },
    goodbyeMs: 1000,
  });

  const pickMonth = () =>
    openSheet(birthdayOptionSheet, {
      title: t('select_month'),
      labels: monthNames,
      selected: monthIndex,
      onSelect(picked) {
        setMonthIndex(picked);
        // Clears a day that the new month lacks: after the 31st, a change to April with its 30
        // days leaves null and disables saving, while the 30th would stay. The updater gets the
        // current day, not the one from when the list was opened.
        setDay((chosen) => (chosen !== null && chosen <= getDaysInMonth(picked) ? chosen : null));
      },
    });

  // The month comes as an argument because the button's handler has already ruled out null.
  const pickDay = (month: number) =>
    openSheet(birthdayOptionSheet, {
      title: t('select_day'),
      labels: Array.from({ length: getDaysInMonth(month) }, (_, index) => String(index + 1)),
      selected: day === null ? null : day - 1,
      // Rows count from 0 and days from 1: the 15th is marked as row 14, and picking row 14 gives
      // 15 again.
      onSelect: (index) => setDay(index + 1),
    });

  return (
    <View style={styles.sheet}>
      <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
        {t('when_is_your_birthday')}
      </BrivetText>
      <BrivetText variant="body" weight={500} color="WHITE70" textAlign="center">
        {t('birthday_description')}
      </BrivetText>
      <View style={styles.pickers}>
        <PickerButton
          placeholder={t('select_month')}
          monthNames={monthNames}
          value={monthIndex === null ? undefined : monthNames[monthIndex]}
          onPress={pickMonth}
        />
        <PickerButton
          placeholder={t('select_day')}
          monthNames={monthNames}
          value={day === null ? undefined : formatDayOrdinal(day)}
          onPress={monthIndex === null ? undefined : () => pickDay(monthIndex)}
        />
      </View>
      <SheetButton disabled={monthIndex === null || day === null} loading={isSaving} onPress={submit}>
        {t(isSaved ? 'changes_saved' : 'save')}
      </SheetButton>
      <BottomInsetPlaceholder />
    </View>
  );
}

interface PickerButtonProps {
  placeholder: string;
  /**
   * Serves only to size the button; these names are not offered as choices here.
   */
  monthNames: readonly string[];
  /**
   * While undefined, the placeholder stands in its place, in a fainter colour.
   */
  value: string | undefined;
  /** None while there is nothing to pick from. */
  onPress: (() => void) | undefined;
}

const PickerButton = ({ placeholder, monthNames, value, onPress }: PickerButtonProps) => (
  <HapticPressable accessibilityRole="button" disabled={!onPress} onPress={onPress} style={styles.picker}>
    <BrivetText variant="title3" weight={700} textAlign="center" color={value ? 'YELLOW' : 'WHITE50'}>
      {value ?? placeholder}
    </BrivetText>
    {/* Gives both buttons the width of the longest month, so that none breaks in two. */}
    <BrivetText aria-hidden variant="title3" weight={700} style={styles.widthOnly}>
      {monthNames.join('\n')}
    </BrivetText>
  </HapticPressable>
);

export const birthdaySheet = defineSheet(BirthdaySheet, () => ({
  accessibilityLabel: t('when_is_your_birthday'),
  stacked: true,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
}));

/**
 * `widthOnly` has no height but still counts for the width, so the hidden names widen a button
 * without making it taller.
 */
const styles = StyleSheet.create({
  sheet: { gap: 10, paddingTop: 10 },
  pickers: {
    flexDirection: 'row',
    // Where two don't fit beside each other, as on a narrow phone with large letters.
    flexWrap: 'wrap',
    gap: 10,
    marginTop: 14,
    marginBottom: 20,
    paddingHorizontal: 18,
  },
  picker: {
    flexGrow: 1,
    paddingVertical: 16,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: colors.WHITE10,
  },
  widthOnly: { height: 0, overflow: 'hidden' },
});
