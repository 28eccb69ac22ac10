/*
 * Checks which style wins in BrivetText and how line and box heights answer to the phone's font
 * scale. The tests read computed styles from rendered texts and call the metric functions
 * directly.
 */
import { render, screen } from '@testing-library/react';
import { PixelRatio } from 'react-native';
import { BrivetText } from './BrivetText';
import { BrivetTextWithEllipsis } from './BrivetTextWithEllipsis';
import { getFontSizeForFixedHeightContainer, getSafeLineHeight } from './textMetrics';

const styleOf = (text: string) => getComputedStyle(screen.getByText(text));

test('single values win over the variant, and the style of the caller over both', () => {
  render(
    <>
      <BrivetText variant="body" weight={700} fontSize={30}>
        larger
      </BrivetText>
      <BrivetText variant="body" color="RED" lineHeight={40} style={[{ lineHeight: 50 }, { color: 'blue' }]}>
        own
      </BrivetText>
    </>,
  );
  // The fontSize prop replaces the size alone: the line height stays that of body, 17 * 1.26 =
  // 21.42.
  expect(styleOf('larger')).toMatchObject({
    fontSize: '30px',
    lineHeight: '21.42px',
    fontFamily: 'ProximaSoftBold',
  });
  expect(styleOf('own')).toMatchObject({ lineHeight: '50px', color: 'rgb(0, 0, 255)' });
});

test('lines and the box of a one-line text grow with the font size of the phone', () => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1.3);
  // 17 * 1.26 * 1.3 = 27.846.
  expect(getSafeLineHeight(17)).toBeCloseTo(27.846);
  // Phones stretch a line with its letters; stretched here as well, it would outgrow its box.
  jest.isolateModules(() => {
    // The variants are computed once, when their module loads, and the import above ran before the
    // mock. A fresh copy loads under scale 1.3 and would show it.
    const { getBrivetTextVariantStyle } = require('./BrivetText') as typeof import('./BrivetText');
    expect(getBrivetTextVariantStyle('body').lineHeight).toBeCloseTo(21.42);
  });
  render(<BrivetTextWithEllipsis variant="body">name</BrivetTextWithEllipsis>);
  expect(Number.parseFloat(styleOf('name').height)).toBeCloseTo(27.846);
  // 50 * 0.64 = 32 and 50 * 0.96 = 48, with the font scale left out.
  expect(getFontSizeForFixedHeightContainer({ containerHeight: 50 })).toEqual({
    fontSize: 32,
    lineHeight: 48,
  });
});
