/*
 * Gives the journaling and chat tabs the same header: a centred title that scales with
 * `centerScale`. The two exported components only choose the tab index and the translated title;
 * the shared one passes the index to `TabHeaderRow`, which uses it to gate touches.
 */
import { t } from '../../../i18n/t';
import { BrivetText } from '../../../ui/text/BrivetText';
import { CHAT_TAB, JOURNALING_TAB } from '../navTabs';
import { type CenterScale, CenterScaleWrapper } from './CenterScaleWrapper';
import { TabHeaderRow } from './TabHeaderRow';

/**
 * The title is looked up during render, not once when the module loads.
 */
export const JournalingTabHeader = ({ centerScale }: { centerScale: CenterScale }) => (
  <TitleTabHeader tab={JOURNALING_TAB} title={t('memories')} centerScale={centerScale} />
);

export const ConversationTabHeader = ({ centerScale }: { centerScale: CenterScale }) => (
  <TitleTabHeader tab={CHAT_TAB} title={t('chat')} centerScale={centerScale} />
);

function TitleTabHeader({
  tab,
  title,
  centerScale,
}: {
  tab: number;
  title: string;
  centerScale: CenterScale;
}) {
  return (
    <TabHeaderRow tab={tab}>
      <CenterScaleWrapper scale={centerScale}>
        <BrivetText variant="title2" weight={700} accessibilityRole="header" style={{ letterSpacing: -0.03 }}>
          {title}
        </BrivetText>
      </CenterScaleWrapper>
    </TabHeaderRow>
  );
}
