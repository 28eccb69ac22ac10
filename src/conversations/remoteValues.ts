import { remoteFlag } from '../core/remoteConfig/remoteValue';

export const androidUnsendMessageEnabled = remoteFlag('android_unsend_message_enabled');
