/*
 * Lists the ways to share an invite link as rows, built from the configured link types whose apps
 * are installed. The list is reported to the parent once the check for apps has finished, and a
 * press goes to the share actions with the row's position.
 */
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { inviteLinkTypes } from '../../core/remoteConfig/structuredValues';
import { t } from '../../i18n/t';
import { GrowingView } from '../../native/GrowingView';
import { usePlatformsInstalled } from '../../sharing/targets/usePlatformsInstalled';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { styles as rowStyles } from '../../ui/RowItem';
import { BrivetText } from '../../ui/text/BrivetText';
import { SectionHeader } from '../lists/List';
import { listShareKinds } from './listShareKinds';
import { getShareLabel, ShareIcon } from './ShareIcon';
import { type ShareSectionProps, useShareActions } from './useShareActions';

/** Every app on the phone that takes a link. */
export const ShareBottomSection = memo(function ShareBottomSection({
  onboarding,
  onImpression,
  onShared,
}: ShareSectionProps) {
  const { isInstalled, isLoading } = usePlatformsInstalled();
  const kinds = listShareKinds(inviteLinkTypes().filter(isInstalled), onboarding);
  // The joined string compares by value, so a new array with the same kinds does not run the
  // effect again. `onImpression` is a dependency too and should keep its identity, or the same
  // list is reported repeatedly.
  const names = kinds.join();
  useEffect(() => {
    if (!isLoading) onImpression(names);
  }, [isLoading, names, onImpression]);
  // `loading` is compared with each kind, so only the pressed row's icon spins. Positions count
  // from 1.
  const { loading, press } = useShareActions({ onboarding, onShared, source: 'other_apps' });

  return (
    <GrowingView style={onboarding && styles.aboveButton}>
      <SectionHeader text={t('invite_from_other_apps')} />
      {kinds.map((kind, index) => (
        <HapticPressable
          key={kind}
          accessibilityRole="button"
          onPress={() => press(kind, index + 1)}
          style={[rowStyles.container, styles.row]}
        >
          <ShareIcon kind={kind} isLoading={kind === loading} />
          <BrivetText variant="chatMessage" weight={700} color="WHITE90">
            {getShareLabel(kind, false)}
          </BrivetText>
        </HapticPressable>
      ))}
    </GrowingView>
  );
});

const styles = StyleSheet.create({
  aboveButton: { paddingBottom: 60 },
  row: { justifyContent: 'flex-start', gap: 16 },
});
