/*
 * Shows the buttons, checkboxes, and capture and send controls in their various states. A single
 * boolean drives the samples that change, so pressing one of them flips all the others at the same
 * time. Samples without a handler are there just to be looked at, and the rest have their state
 * fixed by constants.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { CaptureButton } from '../../ui/buttons/CaptureButton';
import { Checkbox } from '../../ui/buttons/Checkbox';
import { IonIconButton } from '../../ui/buttons/IonIconButton';
import { LargeIonIconButton } from '../../ui/buttons/LargeIonIconButton';
import { SendButton } from '../../ui/buttons/SendButton';
import { bell, checkMark, share_outline } from '../../ui/icons/icons';
import { Section } from './Section';

/**
 * The state belongs to this page alone and starts afresh when the page is mounted again, for
 * example after a visit to another tab.
 */
export function Buttons() {
  // Starts as true, so at first "Save" is disabled, "Success" shows its success state, the first
  // checkbox of each shape is checked and the second is not, and the last send button counts as
  // sent. One press on any control wired to toggle turns all of this round.
  const [on, setOn] = useState(true);
  // Uses the value of the current render, so two calls from the same render don't cancel out: with
  // on being true, both would set false. For single presses this makes no difference, since each
  // render creates a new function.
  const toggle = () => setOn(!on);
  // "Save" passes toggle twice, as onPress and as onDisabledPress, so it can be pressed back and
  // forth: while disabled, a press sets on to false and enables it, and the next press disables it
  // again. "Requested" passes the same colours for its disabled state as for its normal one,
  // whereas "Disabled" passes none and shows the defaults. Buttons that consist only of an icon
  // need an accessibilityLabel, because they have no text for a screen reader. The four send
  // buttons go through ready, not enabled, loading and sent in this order.
  return (
    <>
      <Section title="Call to action">
        <View style={{ width: '100%', gap: 12 }}>
          <BrivetButtonV2 size="large" backgroundColor="gold" textColor="dark" fullWidth onPress={toggle}>
            Enjoy the trip, Peggy
          </BrivetButtonV2>
          <BrivetButtonV2
            size="large"
            backgroundColor="gold"
            disabledBackgroundColor="white10"
            textColor="dark"
            fullWidth
            disabled={on}
            onDisabledPress={toggle}
            onPress={toggle}
          >
            Save
          </BrivetButtonV2>
          <BrivetButtonV2 size="large" backgroundColor="gold" textColor="dark" fullWidth loading>
            Loading
          </BrivetButtonV2>
          <BrivetButtonV2 size="large" backgroundColor="gold" textColor="dark" fullWidth success={on}>
            Success
          </BrivetButtonV2>
          <BrivetButtonV2 size="large" backgroundColor="white10" textColor="white" fullWidth>
            A label that is much too long for any button on a phone
          </BrivetButtonV2>
        </View>
      </Section>
      <Section title="Sizes and colours">
        <BrivetButtonV2 size="small" backgroundColor="yellow" textColor="dark" vectorDrawableLeft="ic_plus">
          Add
        </BrivetButtonV2>
        <BrivetButtonV2 size="small" backgroundColor="red" textColor="white" vectorDrawableLeft="ic_refresh">
          Retry
        </BrivetButtonV2>
        <BrivetButtonV2 size="medium" backgroundColor="gray" textColor="mediumGray">
          Medium
        </BrivetButtonV2>
        <BrivetButtonV2 size="large" backgroundColor="gold" textColor="dark" vectorDrawableLeft="ic_plus">
          Add Friends
        </BrivetButtonV2>
      </Section>
      <Section title="Round">
        <BrivetButtonV2
          size="medium"
          backgroundColor="gray"
          textColor="mediumGray"
          vectorDrawableLeft="ic_arrow_back"
          accessibilityLabel="Back"
        />
        <BrivetButtonV2
          size="large"
          backgroundColor="gray"
          textColor="mediumGray"
          vectorDrawableLeft="ic_close"
          iconDiameter={28}
          accessibilityLabel="Close"
        />
        <BrivetButtonV2
          size="small"
          backgroundColor="gray"
          textColor="white"
          vectorDrawableLeft="ic_delete"
          iconDiameter={16}
          accessibilityLabel="Delete"
        />
        <IonIconButton iconName="close" size={32} accessibilityLabel="Close" />
        <IonIconButton iconName="eye" size={24} accessibilityLabel="Show" />
        <IonIconButton iconName="eye-off" size={24} accessibilityLabel="Hide" />
        <IonIconButton iconName="checkmark-circle-outline" size={24} accessibilityLabel="Done" />
        <LargeIonIconButton iconName="close" accessibilityLabel="Close" />
      </Section>
      <Section title="Inline images">
        <BrivetButton size="large" backgroundColor="yellow" textColor="dark" svgLeft={bell} svgDiameter={16}>
          Notify me
        </BrivetButton>
        <BrivetButton
          size="large"
          backgroundColor="yellow"
          textColor="dark"
          disabledBackgroundColor="yellow"
          disabledTextColor="dark"
          svgLeft={checkMark}
          disabled
        >
          Requested
        </BrivetButton>
        <BrivetButton
          size="small"
          backgroundColor="gray"
          textColor="white"
          svgLeft={share_outline}
          svgDiameter={20}
          svgSetStroke
        >
          Share username
        </BrivetButton>
        <BrivetButton size="large" backgroundColor="gold" textColor="dark" disabled>
          Disabled
        </BrivetButton>
        <BrivetButton size="small" backgroundColor="gray" textColor="mediumGray" loading>
          Forgot password
        </BrivetButton>
      </Section>
      <Section title="Checkboxes">
        <Checkbox checked={on} onPress={toggle} aria-label="Circle" />
        <Checkbox checked={!on} onPress={toggle} aria-label="Circle" />
        <Checkbox checked={on} shape="square" size={22} onPress={toggle} aria-label="Square" />
        <Checkbox checked={!on} shape="square" size={22} onPress={toggle} aria-label="Square" />
        <Checkbox checked size={28} aria-label="Large" />
      </Section>
      <Section title="Capture and send">
        <CaptureButton onPress={toggle} />
        <SendButton onPress={toggle} enabled loading={false} sent={false} />
        <SendButton onPress={toggle} enabled={false} loading={false} sent={false} />
        <SendButton onPress={toggle} enabled loading sent={false} />
        <SendButton onPress={toggle} enabled loading={false} sent={on} />
      </Section>
    </>
  );
}
