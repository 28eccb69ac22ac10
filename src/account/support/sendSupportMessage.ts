/*
 * Sends a support message as one request. Details of the device go into the body ahead of the
 * user's text, while the app's versions and the tag have fields of their own.
 */
import { serverFunction } from '../../core/serverFunction';
import { buildNumber, getApiLevel, getModel, osVersion, versionName } from '../../native/device';
import * as contract from '../contract';
import { androidSendDebugInfo } from '../remoteValues';

const send = serverFunction('sendSupportMessage', contract.sendSupportMessage);

interface Message {
  email: string;
  message: string;
  tag: 'help' | 'feedback';
  /** What the phone's history holds, in numbers. */
  debugInfo: object;
}

export function sendSupportMessage({ email, message, tag, debugInfo }: Message) {
  // Three lines, which the body follows with an empty one: the message "Hi" stands on its fifth
  // line.
  const device = `Android Version: ${osVersion}\nAndroid API Level: ${getApiLevel()}\nDevice: ${getModel()}`;
  // If the remote value is off, false is spread, which adds nothing: debug_info is then absent,
  // not false.
  return send({
    email: email.trim(),
    body: `${device}\n\n${message.trim()}`,
    app_build: buildNumber || 'Unknown',
    app_version: versionName || 'Unknown',
    beta_tester: false,
    tags: [tag],
    ...(androidSendDebugInfo() && { debug_info: toWireNames(debugInfo) }),
  });
}

/** With all names, at any depth, as the server writes them: `serverMoments` is `server_moments`. */
function toWireNames(value: object): Record<string, unknown> {
  // Each capital gets its own underscore, so `userID` becomes `user_i_d`.
  const toWireName = (name: string) => name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      toWireName(name),
      typeof member === 'object' && member !== null ? toWireNames(member) : member,
    ]),
  );
}
