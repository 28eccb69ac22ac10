import type { StyleProp, TextStyle } from 'react-native';
import { Text } from 'react-native';

interface DynamicValue {
  placeholder: string;
  content: string;
  style: StyleProp<TextStyle>;
}

/** A translated text in which some words are replaced and look different. Only a whole word is a placeholder. */
export const IntlStyleParser = ({
  string,
  dynamicValues,
}: {
  string: string;
  dynamicValues: DynamicValue[];
}) =>
  string.split(' ').map((word, index) => {
    const space = index > 0 ? ' ' : '';
    const value = dynamicValues.find(({ placeholder }) => placeholder === word);
    if (!value) return space + word;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a word has nothing else to be known by.
      <Text key={index} style={value.style}>
        {space + value.content}
      </Text>
    );
  });
