/*
 * Shows the password field with the pieces that accompany it: a back button, a text with a
 * highlighted word and the offset for the keyboard. All of them but the text and the offset depend
 * on one password.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BackButton } from '../../ui/buttons/BackButton';
import { colors } from '../../ui/colors';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { PasswordInput } from '../../ui/PasswordInput';
import TextWithHighlight from '../../ui/text/TextWithHighlight';
import { Section } from './Section';

export function Fields() {
  // Not empty at first, so the back button is visible. Pressing it empties the password and
  // thereby hides the button until something is typed.
  const [password, setPassword] = useState('correct horse');
  return (
    <Section title="Password">
      <BackButton visible={password !== ''} onPress={() => setPassword('')} />
      <View style={{ width: '100%', gap: 16 }}>
        <PasswordInput password={password} setPassword={setPassword} />
        <TextWithHighlight
          textKey="this_helps_keep_your_account_secure"
          highlightKey="secure"
          textStyle={{
            color: colors.WHITE60,
            fontFamily: 'ProximaSoftSemibold',
            fontSize: 14,
            textAlign: 'center',
          }}
          highlightStyle={{ color: colors.YELLOW }}
        />
        <KeyboardOffset />
      </View>
    </Section>
  );
}
