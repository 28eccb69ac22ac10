import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from 'react-native';

interface DynamicValue {
  placeholder: string;
  content: string;
  style: StyleProp<TextStyle>;
}

interface Props {
  string: string;
  dynamicValues: DynamicValue[];
}

/** A translated text in which some words are replaced and look different. Not every language puts spaces around them. */
export const IntlStyleParser = ({ string, dynamicValues }: Props) =>
  dynamicValues.reduce<ReactNode[]>(
    (parts, value) => parts.flatMap((part) => replace(part, value)),
    [string],
  );

function replace(part: ReactNode, { placeholder, content, style }: DynamicValue): ReactNode[] {
  if (typeof part !== 'string') return [part];
  const value = (place: number) => (
    <Text key={place} style={style}>
      {content}
    </Text>
  );
  return part.split(placeholder).flatMap((text, index) => (index === 0 ? [text] : [value(index), text]));
}
