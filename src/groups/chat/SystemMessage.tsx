/*
 * Turns a message about the group itself into one centred gray line with names in bold. The
 * sentence and the words to stress are worked out together from the body, then cut into segments,
 * where the plain ones stay bare strings inside the outer text so that the whole wraps as one
 * paragraph.
 */
import { StyleSheet } from 'react-native';
import type { GroupMessage } from '../../messaging/groups/group';
import { getMemberName } from '../../messaging/groups/members/getMemberName';
import { systemMessageText } from '../../messaging/groups/systemMessageText';
import type { User } from '../../people/users';
import { useAuthState } from '../../session/AuthProvider';
import { BrivetText } from '../../ui/text/BrivetText';
import { splitIntoBoldSegments } from './splitIntoBoldSegments';

interface Props {
  message: GroupMessage;
  users: ReadonlyMap<string, User>;
}

/** Says in a chat what happened to the group. */
export function SystemMessage({ message: { body, senderId }, users }: Props) {
  const { authUserId } = useAuthState();
  // The uid goes along with the user, who may be missing from the map, and authUserId lets the
  // name depend on whether it is the reader.
  const nameOf = (uid: string) => getMemberName(users.get(uid), uid, authUserId);
  // The tokens have to come in the order in which they stand in the text, since each is searched
  // for after the one before.
  const { text, boldTokens } = systemMessageText(body, { senderId, authUserId, nameOf });
  return (
    <BrivetText variant="footnote" weight={500} color="WHITE40" textAlign="center" style={styles.line}>
      {splitIntoBoldSegments(text, boldTokens).map((segment, index) =>
        segment.isBold ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a name may stand there twice.
          <BrivetText key={index} variant="footnote" weight={700} color="WHITE40">
            {segment.text}
          </BrivetText>
        ) : (
          segment.text
        ),
      )}
    </BrivetText>
  );
}

const styles = StyleSheet.create({ line: { paddingVertical: 8, paddingHorizontal: 50 } });
