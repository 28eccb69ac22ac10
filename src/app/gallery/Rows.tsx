/*
 * Lays out sample rows and badges so their looks can be compared side by side. The three rows pair
 * a name with buttons: one short, one too long for most widths and one written from right to left.
 * A single flag drives the rows' changing states, and the badges below are static, drawn at 16 and
 * at 48.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CelebBadge } from '../../ui/avatars/CelebBadge';
import { VectorDrawableBadge } from '../../ui/avatars/VectorDrawableBadge';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { PrimaryActionButton } from '../../ui/buttons/PrimaryActionButton';
import { SecondaryActionButton } from '../../ui/buttons/SecondaryActionButton';
import { colors } from '../../ui/colors';
import { RowItem } from '../../ui/RowItem';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { Section } from './Section';

export function Rows() {
  // Shared by the first two rows: pressing Add or Remind turns on the loading state of Add, the
  // success state of Remind and the loading state of the second close button together. Nothing
  // sets it back, so the first looks return only when Rows is mounted anew.
  const [busy, setBusy] = useState(false);
  // A plain function returning an element, not a component. The flexShrink lets a long name give
  // way to the buttons beside it.
  const name = (text: string) => (
    <BrivetTextWithEllipsis variant="title3" weight={700} style={{ flexShrink: 1 }}>
      {text}
    </BrivetTextWithEllipsis>
  );
  return (
    <>
      <View>
        <RowItem
          content={name('Maya')}
          buttons={
            <>
              <PrimaryActionButton vectorDrawableLeft="ic_plus" loading={busy} onPress={() => setBusy(true)}>
                Add
              </PrimaryActionButton>
              <CloseButton />
            </>
          }
        />
        <RowItem
          withAnimatedView
          content={name('Wilhelmina-Anastasia von Hohenschwangau')}
          buttons={
            <>
              <SecondaryActionButton success={busy} onPress={() => setBusy(true)}>
                Remind
              </SecondaryActionButton>
              <CloseButton loading={busy} />
            </>
          }
        />
        <RowItem content={name('محمد عبد الرحمن')} buttons={<CloseButton />} />
      </View>
      <Section title="Badges">
        <CelebBadge badgeSize={16} iconSize={10} insetColor={colors.BLACK} />
        <VectorDrawableBadge
          resourceName="ic_gold_heart"
          badgeSize={16}
          iconSize={10}
          insetColor={colors.BLACK}
        />
        <CelebBadge badgeSize={48} iconSize={30} />
        <VectorDrawableBadge
          resourceName="ic_gold_heart"
          badgeSize={48}
          iconSize={28}
          insetColor={colors.BACKGROUND}
          style={{ borderWidth: 4, borderColor: colors.DARK_GRAY }}
        />
      </Section>
    </>
  );
}
