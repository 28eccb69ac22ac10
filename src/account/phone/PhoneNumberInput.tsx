import { type RefObject, useEffect, useState } from 'react';
import type { TextInput } from 'react-native';
import { logger } from '../../core/logger';
import { formatPhoneForDisplay, toE164 } from '../../core/phoneNumbers';
import { getNetworkCountryIso } from '../../native/countryCode';
import { PhoneInput } from '../../profile/credentials/PhoneInput';
import { getCountry, selectCountry } from '../../profile/credentials/phoneField';

interface Props {
  initialValue?: string;
  /** Gets "+" and digits, or nothing while that is no phone number. */
  onChange: (phone: string) => void;
  inputRef: RefObject<TextInput | null>;
}

/**
 * Begins with the given number, or else with the calling code of the country that the phone is in. A number typed
 * without any belongs to that country, too, or to the given number's if the phone's isn't known.
 */
export function PhoneNumberInput({ initialValue, onChange, inputRef }: Props) {
  const initialText = initialValue ? formatPhoneForDisplay(initialValue) : '';
  const [typed, setTyped] = useState<string>();
  const [networkCountry, setNetworkCountry] = useState<string>();
  const country = networkCountry?.toUpperCase() || getCountry(initialText, undefined);

  useEffect(() => {
    let isLate = false;
    getNetworkCountryIso().then((answer) => {
      if (!isLate) setNetworkCountry(answer);
    }, logger.error);
    return () => {
      isLate = true;
    };
  }, []);

  useEffect(() => {
    if (typed !== undefined) onChange(toE164(typed, country));
  }, [typed, country, onChange]);

  const callingCode = networkCountry === undefined ? '' : selectCountry('', country);
  return (
    <PhoneInput
      text={typed ?? (initialText || callingCode)}
      setText={setTyped}
      country={country}
      textInputRef={inputRef}
    />
  );
}
