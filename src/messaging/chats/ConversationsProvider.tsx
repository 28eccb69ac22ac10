// Stand-in: nobody has written to anybody yet.
export interface Conversation {
  /** Missing until the server has said so. */
  isRead?: boolean;
}

interface ConversationsState {
  conversations: Readonly<Record<string, Conversation>>;
}

const noConversations: ConversationsState = { conversations: {} };

export const useConversations = () => noConversations;
