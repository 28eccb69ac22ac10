/*
 * Offers one button for each sample dialog. A press hands the description to openDialog, and the
 * dialog appears in the host that the gallery mounts around its pages.
 */
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { useDialog } from '../../ui/dialog/Dialog';
import type { DialogProps } from '../../ui/dialog/dialogTypes';
import { Section } from './Section';

/**
 * The key is both the label of the button and its React key. "open" is left out of the type
 * because a description doesn't decide whether it is shown. The samples cover plain buttons, a
 * checkbox that starts checked, exclusive choices with vertical buttons, typed input, and a
 * message long enough to scroll. No button has an onPress, so "Delete" deletes nothing here.
 */
const dialogs: Record<string, Omit<DialogProps, 'open'>> = {
  Error: {
    title: 'No connection',
    message: 'Check your network and try again.',
    buttons: [{ text: 'OK' }],
  },
  Confirm: {
    title: 'Delete photo?',
    message: 'It disappears from your history and from the phones of everyone who received it.',
    buttons: [{ text: 'Cancel' }, { text: 'Delete', type: 'destructive' }],
  },
  Options: {
    title: 'Leave "Beach House 🏖️"?',
    message: 'You won’t get new messages of this group.',
    options: { items: [{ key: 'delete', label: 'Delete message history for me', initialValue: true }] },
    buttons: [{ text: 'Cancel' }, { text: 'Leave', type: 'destructive' }],
  },
  Survey: {
    title: 'How did you find us?',
    message: 'It helps us a lot.',
    verticalButtons: true,
    options: {
      exclusive: true,
      items: [
        { key: 'friend', label: 'A friend told me' },
        { key: 'video', label: 'I saw it in a video and had to try it at once with everybody I know' },
      ],
    },
    buttons: [{ text: 'Send', type: 'confirm' }, { text: 'Not now' }],
  },
  Typed: {
    title: 'Type DELETE to confirm',
    message: 'Your account and all your photos will be gone for good.',
    input: { placeholder: 'DELETE', autoCapitalize: 'characters' },
    backgroundTapDoesntDismissDialog: true,
    buttons: [{ text: 'Cancel' }, { text: 'Delete account', type: 'destructive' }],
  },
  Long: {
    title: 'Terms',
    message: 'Every word of this text matters, so the buttons stay in view while it scrolls. '.repeat(30),
    buttons: [{ text: 'OK', type: 'confirm' }],
  },
};

export function Dialogs() {
  const { openDialog } = useDialog();
  // Object.entries keeps the order in which the samples are written, so the buttons follow it.
  return (
    <Section title="Dialogs">
      {Object.entries(dialogs).map(([name, dialog]) => (
        <BrivetButtonV2
          key={name}
          size="medium"
          backgroundColor="white10"
          textColor="white"
          onPress={() => openDialog(dialog)}
        >
          {name}
        </BrivetButtonV2>
      ))}
    </Section>
  );
}
