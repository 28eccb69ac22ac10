/*
 * Turns personal values into salted digests for events. getPhoneParams hashes a number first and
 * parses it second, so a failed hash also keeps the country from being sent.
 */
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { buildConfig } from '../core/buildConfig';
import { logger } from '../core/logger';
import { parsePhone } from '../core/phoneNumbers';

/**
 * Hashes the salt followed by the value exactly as given. Two spellings of one number therefore
 * give different digests, and changing the salt changes them all.
 */
export async function hashPii(value: string): Promise<string> {
  const salt = buildConfig.analyticsPiiSalt;
  if (typeof salt !== 'string' || salt === '') {
    throw new Error('analyticsPiiSalt is missing from the app config');
  }
  return digestStringAsync(CryptoDigestAlgorithm.SHA256, salt + value);
}

/** What an event may say about a phone number; nothing at all when the number can't be hashed. */
export async function getPhoneParams(phone: string, eventName: string) {
  try {
    const phone_sha256 = await hashPii(phone);
    const { isE164, country, countryCallingCode } = parsePhone(phone);
    if (!isE164) {
      logger.warn(
        `"${eventName}" received a non-E.164 phone number; phone_sha256 will not match other platforms`,
      );
    }
    return { phone_sha256, phone_country: country, phone_country_code: countryCallingCode };
  } catch (error) {
    logger.warn(
      `Failed to compute phone params for "${eventName}": ${error instanceof Error ? error.message : error}`,
    );
    // Failures end here, so the caller can spread the result and still send its event.
    return {};
  }
}
