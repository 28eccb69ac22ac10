/*
 * Drives both pages of the phone check through their rendered fields and buttons, with mocks for
 * sending, checking and the final report. A small stateful owner holds the step, because the
 * component only asks for a change of it. Time is faked, so a test has to move it on by hand
 * before it can expect the countdown to end or the report to come.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { phone } from '../../native/browser/phone';
import { PhoneVerificationError } from '../../profile/credentials/signInErrors';
import { Dialog } from '../../ui/dialog/Dialog';
import { PhoneVerificationSteps, type VerificationStep } from './PhoneVerificationSteps';

/**
 * Names a channel unless a test overrides one call: null then stands for a number proved without a
 * code, undefined for a sender that tells no channel.
 */
const send = jest.fn(async (_phone: string): Promise<string | null | undefined> => 'whatsapp');
const verify = jest.fn(async (_phone: string, _code: string) => {});
const onVerified = jest.fn();
// Forgets the recorded calls but keeps the default answers of the mocks.
afterEach(() => jest.clearAllMocks());

function Owner({ initialPhone }: { initialPhone?: string }) {
  const [step, setStep] = useState<VerificationStep>('phone');
  return (
    <SafeAreaProvider initialMetrics={safeAreaMetrics}>
      <GestureHandlerRootView>
        <PhoneVerificationSteps
          step={step}
          initialPhone={initialPhone}
          onStepChange={setStep}
          copy={{ phoneTitle: 'Your number' }}
          onSendCode={send}
          onResend={send}
          onVerify={verify}
          onVerified={onVerified}
        />
        <Dialog />
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}

const type = (field: string, value: string) =>
  act(async () => fireEvent.change(screen.getByLabelText(field), { target: { value } }));
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));
/**
 * Goes second by second, each in its own `act`, because the countdown sets its next timer only
 * after React has rendered the last change. One long jump would not run through the whole count.
 */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
}

test('a number is proved by its code, which is sent again on request and checked once it is complete', async () => {
  jest.useFakeTimers();
  render(<Owner />);
  await pass(1);
  // The field is still empty, so the button is disabled and the press must not send anything.
  await press('Continue');
  expect(send).not.toHaveBeenCalled();

  await type('What’s your number?', '+1 506 234 5678');
  await press('Continue');
  expect(send).toHaveBeenLastCalledWith('+15062345678');
  screen.getByText(/via Whatsapp to\s+\+1 506 234 5678/);

  // The wait began when the code page was asked for, and the button takes the caption's place at
  // zero.
  await pass(30);
  await press('Resend code');
  // This error brings its own words, which have to appear in place of the general ones. The button
  // is back right after it, without a second wait.
  send.mockRejectedValueOnce(new PhoneVerificationError('Not now', 'Try tomorrow.'));
  await press('Confirm');
  screen.getByText('Try tomorrow.');
  await press('OK');
  // No channel is told this time, so "via Whatsapp" from the first sending has to give way to the
  // plain sentence.
  send.mockResolvedValueOnce(undefined);
  await press('Resend code');
  await press('Confirm');
  screen.getByText('Resent to +1 506 234 5678');
  screen.getByText(/was just sent to/);

  verify.mockRejectedValueOnce(new Error('offline'));
  // The sixth digit submits by itself. That is the first call of `verify`, and the press on Verify
  // below makes the second.
  await type('6-Digit Code', '123456');
  screen.getByText("Couldn't verify number");
  await press('OK');
  await press('Verify');
  expect(verify).toHaveBeenCalledTimes(2);
  // The report comes a second after the success, so it is still due here.
  expect(onVerified).not.toHaveBeenCalled();
  await pass(1);
  expect(onVerified).toHaveBeenCalledTimes(1);
});

test('a number that is proved without a code is saved at once', async () => {
  jest.useFakeTimers();
  // Null skips the code page: the number is checked at once with an empty code.
  send.mockResolvedValueOnce(null);
  render(<Owner />);
  await pass(1);
  await type('What’s your number?', '+1 506 234 5678');
  await press('Continue');
  expect(verify).toHaveBeenLastCalledWith('+15062345678', '');
  await pass(1);
  expect(onVerified).toHaveBeenCalledTimes(1);
});

test('a code proves the number to which it was sent, though the field holds another one by then', async () => {
  jest.useFakeTimers();
  // Keeps the sending open for a second, in which the field can be changed.
  send.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 1000, 'sms')));
  render(<Owner />);
  await pass(1);
  await type('What’s your number?', '+1 506 234 5678');
  await press('Continue');
  await type('What’s your number?', '+1 506 234 5679');
  await pass(1);
  screen.getByText(/\+1 506 234 5678/);
  await type('6-Digit Code', '123456');
  expect(verify).toHaveBeenLastCalledWith('+15062345678', '123456');
});

// On a French network "0687654321" drops its 0 and becomes "+33687654321". An empty network
// country falls back to that of the British initial number, and a typed "+1" outweighs the
// network.
test.each([
  ['fr', '0687654321', 'FR', '+33687654321'],
  ['in', '8123456789', 'IN', '+918123456789'],
  ['', '07400 123456', 'GB', '+447400123456'],
  ['fr', '+1 506 234 5678', 'CA', '+15062345678'],
])('on a network in %p, %s is a number of %s', async (networkCountry, typed, flag, number) => {
  jest.useFakeTimers();
  // Has to be set before rendering, since the field asks for the network's country once, when it
  // mounts.
  Object.assign(phone, { networkCountry });
  render(<Owner initialPhone="+447400654321" />);
  // The network tells its country only after that.
  fireEvent.change(screen.getByLabelText('What’s your number?'), { target: { value: typed } });
  await pass(1);
  screen.getByLabelText(flag);
  await press('Continue');
  expect(send).toHaveBeenLastCalledWith(number);
});
