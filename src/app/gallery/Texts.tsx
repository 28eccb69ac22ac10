/*
 * Shows the text components in each listed variant and weight, then single-line texts that are
 * hard to fit or draw. The first two sections map over the arrays below, so a new entry there gets
 * its own sample.
 */
import { BrivetText, type BrivetTextVariant, type BrivetTextWeight } from '../../ui/text/BrivetText';
import { BrivetTextWithEllipsis } from '../../ui/text/BrivetTextWithEllipsis';
import { Section } from './Section';

/**
 * Each name is key, prop and sample text at once. The added letters reach below the baseline and
 * carry marks above, which makes clipped line heights visible.
 */
const variants: BrivetTextVariant[] = [
  'largeTitle',
  'title1',
  'title2',
  'title3',
  'chatMessage',
  'body',
  'callout',
  'footnote',
  'caption1',
  'caption2',
];
const weights: BrivetTextWeight[] = [400, 500, 600, 700];

/**
 * The one-line samples mix a long name, joined emoji, right-to-left script, stacked accents and
 * Cyrillic; the Arabic one has the full width, so its alignment shows.
 */
export function Texts() {
  return (
    <>
      <Section title="Variants">
        {variants.map((variant) => (
          <BrivetText key={variant} variant={variant} weight={600}>
            {variant} jumpy Ågë
          </BrivetText>
        ))}
      </Section>
      <Section title="Weights">
        {weights.map((weight) => (
          <BrivetText key={weight} variant="title3" weight={weight}>
            Golden {weight}
          </BrivetText>
        ))}
      </Section>
      <Section title="One line">
        <BrivetTextWithEllipsis variant="title3" weight={700}>
          Wilhelmina-Anastasia von und zu Hohenschwangau-Langenfeld
        </BrivetTextWithEllipsis>
        <BrivetTextWithEllipsis variant="body" weight={600}>
          👩‍👩‍👧‍👧🌈 𝓐nna 🦄 gjpqy
        </BrivetTextWithEllipsis>
        <BrivetTextWithEllipsis variant="body" weight={600} style={{ width: '100%' }}>
          محمد عبد الرحمن — صديق الطفولة من المدرسة القديمة في المدينة
        </BrivetTextWithEllipsis>
        <BrivetTextWithEllipsis variant="body" weight={600}>
          Nguyễn Thị Ánh Tuyết · Łukasz · Дмитрий
        </BrivetTextWithEllipsis>
      </Section>
    </>
  );
}
