/*
 * Shows the consent sentence with two links that open the same action sheet. The page picked there
 * is loaded in a web view modal, whose address and visibility are kept in state.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { buildConfig } from '../../core/buildConfig';
import { keepTogether } from '../../core/text';
import { t } from '../../i18n/t';
import { dismissKeyboard } from '../../native/keyboard';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import { BrivetText } from '../../ui/text/BrivetText';
import { WebViewModal } from '../../ui/WebViewModal';

/**
 * The order must match the first two options of the sheet: index 0 opens '/terms' and index 1
 * '/privacy'.
 */
const PAGES = ['/terms', '/privacy'];

/** What people agree to by going on, and the way to read it. */
export function ConsentLine() {
  const { showActionSheetWithOptions } = useActionSheet();
  const look = useActionSheetDefaults();
  const [isOpen, setOpen] = useState(false);
  const [uri, setUri] = useState('');

  function chooseLegalPage() {
    dismissKeyboard();
    const options = [t('terms_of_service'), t('privacy_policy'), t('nevermind')];
    // Cancelling gives index 2, and a missing index defaults to PAGES.length, which is 2 as well.
    // PAGES has no entry there, so nothing opens.
    showActionSheetWithOptions({ ...look, options, cancelButtonIndex: 2 }, (index = PAGES.length) => {
      const page = PAGES[index];
      if (!page) return;
      // The address is set together with the visibility, so the modal opens on the page just
      // chosen.
      setUri(buildConfig.site.url + page);
      setOpen(true);
    });
  }

  const link = (text: string) => (
    <BrivetText
      weight={600}
      color="WHITE90"
      accessibilityRole="link"
      onPress={chooseLegalPage}
      style={styles.link}
    >
      {keepTogether(text)}
    </BrivetText>
  );

  return (
    <>
      <BrivetText variant="footnote" weight={500} color="WHITE60" textAlign="center">
        {t('agree_to_our')} {link(t('terms_of_service'))} {t('and')} {link(t('privacy_policy'))}
      </BrivetText>
      <WebViewModal visible={isOpen} setVisible={setOpen} uri={uri} />
    </>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
