/*
 * A large round button with a back arrow. Having no label, it needs the spoken one, and the space
 * of 3 after the arrow moves it 1.5 left of the middle.
 */
import { t } from '../../i18n/t';
import { BrivetButton } from './BrivetButton';

const arrow =
  '<svg width="11" height="17" viewBox="0 0 11 17" xmlns="http://www.w3.org/2000/svg"><path d="M10.13.53a1.4 1.4 0 0 1 0 1.98L4.3 8.15l5.83 5.64a1.4 1.4 0 0 1-1.95 2.01L.42 9.16a1.4 1.4 0 0 1 0-2.02L8.15.5a1.4 1.4 0 0 1 1.98.03Z"/></svg>';

export const BackArrowButton = ({ onPress }: { onPress: () => void }) => (
  <BrivetButton
    size="large"
    backgroundColor="gray"
    textColor="mediumGray"
    svgLeft={arrow}
    svgDiameter={16}
    svgOffset={3}
    accessibilityLabel={t('go_back')}
    onPress={onPress}
  />
);
