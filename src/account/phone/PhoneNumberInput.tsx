import { type RefObject, useEffect, useState } from 'react';
import type { TextInput } from 'react-native';
import { logger } from '../../core/logger';
import { formatPhoneForDisplay, toE164 } from '../../core/phoneNumbers';
import { getNetworkCountryIso } from '../../native/countryCode';
import { PhoneInput } from '../../profile/credentials/PhoneInput';
import { selectCountry } from '../../profile/credentials/phoneField';

interface Props {
  initialValue?: string;
  /** Gets "+" and digits, or nothing while that is no phone number. */
  onChange: (phone: string) => void;
  inputRef: RefObject<TextInput | null>;
}

/** Begins with the calling code of the country that the phone is in, unless there is a number already. */
export function PhoneNumberInput({ initialValue, onChange, inputRef }: Props) {
  const [text, setText] = useState(() => (initialValue ? formatPhoneForDisplay(initialValue) : ''));
  const [country, setCountry] = useState<string>();

  const [asksForCountry] = useState(!initialValue);
  useEffect(() => {
    if (!asksForCountry) return undefined;
    let isLate = false;
    getNetworkCountryIso().then((answer) => {
      if (isLate) return;
      setCountry(answer || 'us');
      setText((typed) => selectCountry(typed, answer || 'us'));
    }, logger.error);
    return () => {
      isLate = true;
    };
  }, [asksForCountry]);

  return (
    <PhoneInput
      text={text}
      setText={(typed) => {
        setText(typed);
        onChange(toE164(typed));
      }}
      country={country}
      textInputRef={inputRef}
    />
  );
}
