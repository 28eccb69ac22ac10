/*
 * Centres a drawing of two cards above a title and a description in whatever space the parent
 * leaves. The caller supplies the texts and may replace the icon on the front card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';

interface Props {
  /** A check mark unless given. */
  icon?: ReactNode;
  title: string;
  description: string;
}

/** Says on two tilted cards why there are no photos. */
export const EmptyStateMessage = ({ icon, title, description }: Props) => (
  <View style={styles.message}>
    <View style={styles.cards}>
      <View style={[styles.card, styles.backCard]} />
      <View style={[styles.card, styles.frontCard]}>
        <View style={styles.upright}>
          {icon ?? <BrivetVectorDrawable resourceName="ic_checkmark" style={styles.check} />}
        </View>
      </View>
    </View>
    <BrivetText variant="title2" weight={700} textAlign="center" style={styles.title}>
      {title}
    </BrivetText>
    <BrivetText variant="body" weight={700} color="WHITE40" textAlign="center" style={styles.description}>
      {description}
    </BrivetText>
  </View>
);

/**
 * Both cards are absolute, so they lie on top of each other in the middle of the 130 by 150 box,
 * and the later one in the tree is in front. The turn of upright cancels that of frontCard (-11 +
 * 11 = 0), so a given icon stands straight, whereas the default check mark keeps its own 7
 * degrees.
 */
const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  cards: { width: 130, height: 150, alignItems: 'center', justifyContent: 'center', marginBottom: 24 },
  card: {
    position: 'absolute',
    width: 90,
    height: 120,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
  backCard: { opacity: 0.5, transform: [{ rotate: '8deg' }] },
  frontCard: { transform: [{ rotate: '-11deg' }] },
  upright: { transform: [{ rotate: '11deg' }] },
  check: { width: 38, height: 38, tintColor: colors.BLACK, transform: [{ rotate: '7deg' }] },
  title: { maxWidth: '60%', marginBottom: 8 },
  description: { maxWidth: '70%' },
});
