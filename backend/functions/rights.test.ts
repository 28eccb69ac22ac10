/*
 * Checks what four people can do to Ada's things, and what they see and hear of her, once
 * friendships and memberships have changed. fillWorld makes everything while they are still close
 * and only then parts them, leaving the ids in the shared variable ada. The first block tries
 * functions and read rules against one world that its rows share; the second builds a new world
 * for each test and looks at pushes, lists and group updates. Payloads are built by functions,
 * because the tables are written down before any world exists.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { callAs } from '../../scripts/test/callAs';
import type { WireUpdate } from '../../src/messaging/groups/contract';
import { getUpdateTime } from '../../src/messaging/groups/storage/mergeRules';
import { mayRead } from '../documents/rules';
import { friendshipsIn } from '../friendships';
import type { MomentEntry } from '../momentEntries';

// Ada has a friend, Ben. Chloé was one and in Ada's group, too, until Ada removed her from both. Dan was one until Ada
// blocked him; he is still in the group, and a friend of Ben's. Eve knows nobody.
const OTHERS = ['ben', 'chloe', 'dan', 'eve'] as const;
type Other = (typeof OTHERS)[number];

const backend = startTestBackend();

// biome-ignore lint/suspicious/noExplicitAny: each function answers something else.
const call = (uid: string, name: string, payload: object = {}) => callAs<any>(backend(), uid, name, payload);

const WEEK = { year: 2030, week_of_year: 7 };
const picture = { main_url: 'http://localhost/p', thumbnail_url: 'http://localhost/p' };

/**
 * The md5 is only a label here, by which findMoment finds the photo again. Without a group_id the
 * group is left out altogether.
 */
const takePhoto = (md5: string, group_id?: string) => ({
  thumbnail_url: 'http://localhost/p',
  md5,
  recipients: [],
  ...(group_id && { group: { id: group_id, message_client_token: '' } }),
});
const post = (uid: string, md5: string, group_id?: string) =>
  call(uid, 'postMomentV2', takePhoto(md5, group_id));

/**
 * Looks through the user's own history, whose entry ids are the moment uids that the functions
 * expect. The cast hides a miss: a label that was never posted gives undefined.
 */
const findMoment = (uid: string, wanted: string) =>
  backend()
    .documents.list<MomentEntry>(`history/${uid}/entries`, 'brivet')
    .find(({ data }) => data.md5 === wanted)?.id as string;

const write = (uid: string, group_id: string, message: string) =>
  call(uid, 'groupChatOp', { type: 'sendMessage', group_id, message, intensity: null });

const readChat = async (uid: string, group_id: string) =>
  (await call(uid, 'getGroupMessages', { group_id })).data.messages;

const shareWeek = (uid: string) =>
  call(uid, 'postQuorvale', {
    ...WEEK,
    tagged_users: [],
    items: [{ ...picture, creation_date: 1, width: 3, height: 4 }],
  });

/**
 * The list holds the weeks of friends, too, so the user's own has to be picked out. The fields are
 * named as the functions want them, so that the result can be spread into a payload. It throws if
 * the user has shared nothing.
 */
async function findWeek(uid: string) {
  const { posts } = (await call(uid, 'getQuorvalePosts', WEEK)).data;
  const week = posts.find(({ user }: { user: string }) => user === uid);
  return { post_uid: week.uid as string, post_user_uid: uid, post_item_uid: week.items[0].uid as string };
}

/** All that Ada has, and what others had with her before. */
async function fillWorld() {
  const { documents, accounts } = backend();
  await backend().reset();
  accounts.create({ uid: 'eve' });
  documents.update('users/eve', { first_name: 'Eve', temp: false });
  // Ben is not made a friend here, as he is one already after the reset. This has to come before
  // the group, since only friends can be put into a new one.
  for (const friend of ['chloe', 'dan']) friendshipsIn(documents).befriend('ada', friend);
  friendshipsIn(documents).befriend('ben', 'dan');

  const { data } = await call('ada', 'createGroup', {
    name: 'Picnic',
    image_url: null,
    users: ['ben', 'chloe', 'dan'],
    initial_message: { content: 'Sunday?', client_token: 'first', intensity: null },
  });
  const group_id: string = data.group.id;
  await post('ada', 'to friends');
  await post('ada', 'to group', group_id);
  await call('ben', 'reactToMoment', {
    moment_uid: findMoment('ada', 'to friends'),
    owner_uid: 'ada',
    reaction: '🔥',
  });
  // Each gets a message while they are still Ada's friends, so that there is a chat left to try
  // things on after the parting.
  for (const receiver_uid of ['ben', 'chloe', 'dan']) {
    await call('ada', 'sendChatMessageV2', {
      msg: 'Hi',
      receiver_uid,
      moment_uid: null,
      client_token: receiver_uid,
    });
  }
  // Returns the week with the id of the new comment, so that one object serves for calls about the
  // post and about the comment.
  const commentOn = async (week: object, uid: string) => {
    const { data } = await call(uid, 'postQuorvaleComment', { ...week, body: 'Lovely' });
    return { ...week, post_comment_id: data.comment.uid };
  };
  for (const uid of ['ada', 'ben']) await shareWeek(uid);
  const onWeek = await commentOn(await findWeek('ada'), 'ada');
  const onBensWeek = await commentOn(await findWeek('ben'), 'ada');
  // Ada and Dan have now both written under Ben's week, the one place where each could come across
  // the other's comment after the block.
  await commentOn(onBensWeek, 'dan');

  // Read before Chloé writes, so that the last message is one of Ada's. This is the message_id
  // that the rows try to delete, report and react to.
  const texts = await readChat('ada', group_id);
  // Has to be sent while Chloé is still in the group. It is what Ben reacts to later, when its
  // writer has left.
  await write('chloe', group_id, 'I bring cake');
  // The parting comes last, because what is above needs everybody to be friends and members. Dan
  // is blocked but not removed, so he keeps his rights in the group.
  await call('ada', 'groupUserOp', { type: 'removeUser', group_id, user_id: 'chloe', timestamp: 1 });
  await call('ada', 'removeFriend', { user_uid: 'chloe' });
  await call('ada', 'blockFriend', { user_uid: 'dan' });

  const chatWith = (uid: string) => {
    const conversations = documents.list<{ members: string[] }>('users/ada/conversations');
    // Eve has no chat with Ada, so she gets the first one there is and tries her luck with
    // somebody else's conversation and a message that really exists.
    const conversation_uid =
      conversations.find(({ data }) => data.members.includes(uid))?.id ?? conversations[0]?.id;
    const message = documents
      .list<{ sender: string }>(`conversations/${conversation_uid}/messages`)
      .find(({ data }) => data.sender === 'ada');
    return { conversation_uid: conversation_uid as string, message_uid: message?.id as string };
  };
  return {
    group_id,
    message_id: texts.at(-1).id as string,
    photo: { owner_uid: 'ada', moment_uid: findMoment('ada', 'to friends') },
    groupPhoto: { owner_uid: 'ada', moment_uid: findMoment('ada', 'to group') },
    onWeek,
    onBensWeek,
    chatWith,
  };
}

let ada: Awaited<ReturnType<typeof fillWorld>>;
const fill = async () => {
  ada = await fillWorld();
};

/**
 * Undefined stands for an answer without a status, as fetchUserV2 gives for a uid that is really a
 * path.
 */
type Status = number | undefined;
/**
 * In the order of OTHERS, since the answers are compared by position.
 */
type Answers = [ben: Status, chloe: Status, dan: Status, eve: Status];
/**
 * The payload is a function because ada is still empty when the table is built. It gets the
 * caller, for rows in which each needs a chat or a token of their own.
 */
type Case = [name: string, getPayload: (caller: Other) => object, answers: Answers];

const chat = (caller: Other) => ada.chatWith(caller);
const reactionInChat = (caller: Other) => {
  const { conversation_uid, message_uid } = chat(caller);
  return { conversation_id: conversation_uid, message_id: message_uid, emoji: '💛' };
};
/**
 * The fields come last, so a row can add to the group and message of Ada's or replace them.
 */
const inGroup = (type: string, fields: object = {}) => {
  const { group_id, message_id } = ada;
  return { type, group_id, message_id, ...fields };
};
/**
 * The table hands over the caller as the token, so no two of them send the same one.
 */
const groupWithAda = (client_token: string) => ({
  name: null,
  image_url: null,
  users: ['ada'],
  initial_message: { content: 'Us', client_token, intensity: null },
});
const answerInGroup = ({ moment_uid }: typeof ada.photo) =>
  inGroup('sendMessage', { message: 'Where?', intensity: null, moment_id: moment_uid });

/**
 * Ben looks the message up, as he is in the group throughout. The 200 matters: when a row then
 * expects no push, it is because the reaction was made quietly, not because it was refused.
 */
const reactTo = async (writer: string, caller: string) => {
  const messages: { id: string; user_id: string }[] = await readChat('ben', ada.group_id);
  const message_id = messages.find(({ user_id }) => user_id === writer)?.id;
  const reaction = { type: 'addReaction', group_id: ada.group_id, message_id, emoji: '💛' };
  expect(await call(caller, 'groupChatOp', reaction)).toMatchObject({ status: 200 });
};

describe('What is Ada’s', () => {
  // Filled once, so what a row changes stays for the next ones: after the row with
  // toggleFriendHidden, Ben has Ada hidden. A new row must leave alone what later rows rely on.
  beforeAll(fill);

  // What Ben, Chloé, Dan and Eve are answered. Who can't see a thing hears the same as if it didn't exist.
  test.each<Case>([
    ['fetchUserV2', () => ({ user_uid: 'ada/friends/ben' }), [undefined, undefined, undefined, undefined]],
    ['getUserByUsername', () => ({ username: 'ada' }), [200, 200, 404, 200]],
    ['fetchUserForInviteToken', () => ({ invite_token: 'ada' }), [200, 200, 404, 200]],
    ['sendFriendRequest', () => ({ user_uid: 'ada' }), [200, 200, 404, 200]],
    ['acceptFriendRequest', () => ({ user_uid: 'ada' }), [200, 404, 404, 404]],
    ['toggleFriendHidden', () => ({ user_uid: 'ada' }), [200, 404, 404, 404]],

    ['markMomentAsViewed', () => ada.photo, [200, 404, 404, 404]],
    ['markMomentAsViewed', () => ada.groupPhoto, [200, 404, 404, 404]],
    ['reactToMoment', () => ({ ...ada.photo, reaction: '🔥' }), [200, 404, 404, 404]],
    ['reactToMoment', () => ({ ...ada.groupPhoto, reaction: '🔥' }), [200, 404, 404, 404]],
    ['reportMoment', () => ada.photo, [200, 200, 200, 404]],
    ['getMomentViews', () => ada.photo, [403, 403, 403, 403]],
    ['markReactionAsViewed', () => ({ ...ada.photo, reaction_uid: 'any' }), [403, 403, 403, 403]],
    ['deleteMomentV2', () => ({ ...ada.photo, delete_globally: true }), [403, 403, 403, 200]],

    [
      'sendChatMessageV2',
      (caller) => ({ msg: 'Hi', receiver_uid: 'ada', moment_uid: null, client_token: caller }),
      [200, 403, 403, 403],
    ],
    ['sendChatMessageReaction', reactionInChat, [200, 403, 403, 403]],
    ['removeChatMessageReaction', reactionInChat, [200, 200, 200, 403]],
    ['markAsRead', chat, [200, 200, 200, 403]],
    ['reportMessage', chat, [200, 200, 200, 403]],
    ['deleteChatMessage', chat, [403, 403, 403, 403]],

    ['createGroup', groupWithAda, [200, 403, 403, 403]],
    ['postMomentV2', (caller) => takePhoto(caller, ada.group_id), [200, 403, 200, 403]],
    ['getGroupMessages', () => inGroup(''), [200, 200, 200, 403]],
    ['updateGroup', () => inGroup('', { name: 'Mine' }), [200, 403, 200, 403]],
    ['groupChatOp', () => inGroup('sendMessage', { message: 'Hi', intensity: null }), [200, 403, 200, 403]],
    ['groupChatOp', () => inGroup('addReaction', { emoji: '💛' }), [200, 403, 200, 403]],
    ['groupChatOp', () => inGroup('removeReaction'), [200, 403, 200, 403]],
    ['groupChatOp', () => inGroup('deleteMessage'), [403, 403, 403, 403]],
    ['groupChatOp', () => inGroup('reportMessage'), [200, 200, 200, 403]],
    ['groupUserOp', () => inGroup('addUser', { user_id: 'nova' }), [403, 403, 403, 403]],
    // A photo that was for Ben alone is nothing for the group.
    ['groupChatOp', () => answerInGroup(ada.photo), [404, 404, 404, 404]],
    ['groupChatOp', () => answerInGroup(ada.groupPhoto), [200, 403, 200, 404]],
    ['groupUserOp', () => inGroup('removeUser', { user_id: 'eve', timestamp: 1 }), [200, 200, 200, 403]],

    ['postQuorvaleComment', () => ({ ...ada.onWeek, body: 'Hi' }), [200, 404, 404, 404]],
    [
      'postQuorvaleReaction',
      () => ({ ...ada.onWeek, reaction: '🔥', rotation: 0.1, scale: 1, x: 0, y: 1 }),
      [200, 404, 404, 404],
    ],
    ['likeQuorvaleComment', () => ({ ...ada.onWeek, like: true }), [200, 404, 404, 404]],
    ['reportQuorvalePost', () => ada.onWeek, [200, 404, 404, 404]],
    ['reportQuorvaleComment', () => ada.onWeek, [200, 404, 404, 404]],
    ['deleteQuorvaleComment', () => ada.onWeek, [403, 200, 200, 200]],
    ['deleteQuorvalePost', () => ada.onWeek, [403, 200, 200, 200]],
  ])('is safe from %s', async (name, getPayload, answers) => {
    // All four call at the same time, but Promise.all keeps the order of OTHERS, whoever is
    // answered first.
    const given = await Promise.all(OTHERS.map((caller) => call(caller, name, getPayload(caller))));
    expect(given.map((body) => body?.status)).toEqual(answers);
    // An answer that hides what there is must not have done it either.
    expect(findMoment('ada', 'to friends')).toBe(ada.photo.moment_uid);
    // Group message and photo have to outlive each row, also where somebody was told 200 for a
    // deletion, as Eve is by deleteMomentV2.
    expect(await readChat('ada', ada.group_id)).toContainEqual(
      expect.objectContaining({ id: ada.message_id }),
    );
    expect((await call('ada', 'getQuorvalePosts', WEEK)).data.posts[0]?.comments).not.toEqual([]);
  });

  // Asks the read rules directly, without calling a function. The id takes the place of the
  // question mark. In the last row Dan may still read his own chat with Ada although she has
  // blocked him, while Ben, her friend, may not.
  test.each<[path: string, getId: () => string, answers: [boolean, boolean, boolean, boolean]]>([
    ['users/?/friends', () => 'ada', [false, false, false, false]],
    ['history/?/entries', () => 'ada', [false, false, false, false]],
    ['moments/?/reactions', () => ada.photo.moment_uid, [true, false, false, false]],
    ['moments/?/reactions', () => ada.groupPhoto.moment_uid, [true, false, false, false]],
    ['conversations/?/messages', () => ada.chatWith('dan').conversation_uid, [false, false, true, false]],
  ])('is read by nobody else: %s', (path, getId, answers) => {
    const { documents } = backend();
    // The history lies in a database of its own, the same that findMoment reads; the other paths
    // are in the default one.
    const database = path.startsWith('history') ? 'brivet' : undefined;
    expect(OTHERS.map((uid) => mayRead(documents, uid, path.replace('?', getId()), database))).toEqual(
      answers,
    );
  });
});

describe('When somebody has blocked, hidden or left', () => {
  // A new world each time, because these tests block, hide, post and leave, and count what was
  // sent.
  beforeEach(fill);

  test.each<[what: string, act: () => Promise<unknown>, heardBy: string[]]>([
    ['a photo', () => post('ada', 'new'), ['ben']],
    [
      'a photo of somebody hidden',
      async () => {
        await call('ben', 'toggleFriendHidden', { user_uid: 'ada' });
        await post('ada', 'new');
      },
      [],
    ],
    ['words of somebody blocked, in the group', () => write('dan', ada.group_id, 'Hi'), ['ben']],
    ['a photo of somebody blocked, in the group', () => post('dan', 'new', ada.group_id), ['ben']],
    ['a reaction of somebody blocked', () => reactTo('ada', 'dan'), []],
    ['a reaction to somebody who has left', () => reactTo('chloe', 'ben'), []],
    [
      'a like of somebody blocked',
      () => call('dan', 'likeQuorvaleComment', { ...ada.onBensWeek, like: true }),
      [],
    ],
    [
      'the removal of somebody who is not in the group',
      () => call('dan', 'groupUserOp', inGroup('removeUser', { user_id: 'eve', timestamp: 1 })),
      [],
    ],
  ])('%s rings for those who want to hear of it', async (_what, act, heardBy) => {
    // Filling the world has sent pushes already, and these must not count.
    const before = backend().outbox.list().length;
    await act();
    // The newest come first, so cutting the old ones off the end leaves what act has sent. This
    // needs at least one old entry: with 0 the slice would be empty whatever was sent.
    const pushes = backend().outbox.list().slice(0, -before);
    // The order of the pushes doesn't matter, but their number does: somebody who is rung twice
    // appears twice and fails the row.
    expect(pushes.map(({ to }) => to).sort()).toEqual(heardBy.sort());
  });

  test('outside of their group, nobody is shown whom they have blocked or who has blocked them', async () => {
    await post('dan', 'to group, too', ada.group_id);
    // Wide enough that nothing is missing for another reason: the end lies a minute ahead and the
    // count is far above what the world holds.
    const all = { start: 0, end: Date.now() + 60_000, count: 1000 };
    const listUsers = (records: { user: string }[]) => records.map(({ user }) => user);
    const look = async (uid: string) => {
      const { posts } = (await call(uid, 'getQuorvalePosts', WEEK)).data;
      const friends = (await call(uid, 'getFriendRecommendations', { version: 'v1' })).data.recommendations;
      return {
        film: listUsers((await call(uid, 'getSampledMoments', all)).data),
        widget: listUsers((await call(uid, 'getLatestMomentV2', { include_group_moments: true })).data),
        comments: listUsers(posts.flatMap(({ comments }: { comments: { user: string }[] }) => comments)),
        suggestions: friends.map(({ user_uid }: { user_uid: string }) => user_uid),
      };
    };
    // The quotes are part of the search, so that only a whole uid matches and not a word that
    // contains it.
    expect(JSON.stringify(await look('ada'))).not.toContain('"dan"');
    const { film, widget, ...rest } = await look('dan');
    expect(JSON.stringify(rest)).not.toContain('"ada"');
    // The one that she sent to the group.
    expect(film.filter((uid) => uid === 'ada')).toHaveLength(1);
    expect(widget).toEqual(['ada']);
  });

  test('whoever has left a group hears of deletions alone, and misses nothing when they return', async () => {
    const { group_id } = ada;
    const describe = async () =>
      (await call('chloe', 'getGroupsState')).data.groups.find(({ id }: { id: string }) => id === group_id);
    // Starts after the world was filled, so nothing from before counts as news.
    let last_fetched_at = Date.now();
    /** As her phone does, which goes on behind the last change that it heard of. */
    const catchUp = async () => {
      const groups = [{ group_id, last_fetched_at }];
      const updates: WireUpdate[] = (await call('chloe', 'getGroupChatsUpdates', { groups })).data.updates;
      // Keeps the old time among the values, so that it stays put when there are no updates and
      // never goes back.
      last_fetched_at = Math.max(last_fetched_at, ...updates.map(getUpdateTime));
      return updates.map(({ update }) =>
        update.type === 'messageSent'
          ? (update.message.content as { content?: string }).content
          : update.type,
      );
    };
    const before = await describe();
    // Puts the following changes into a later millisecond than last_fetched_at. Otherwise they
    // might be missing for their time alone, not because Chloé has left.
    await new Promise((resolve) => setTimeout(resolve, 5));
    await call('ada', 'updateGroup', { group_id, name: 'Without her', image_url: 'http://localhost/new' });
    await reactTo('chloe', 'ben');
    await write('ben', group_id, 'She is gone');
    // A new name, a reaction to her own message and a new message have happened, and she is shown
    // the group as she left it.
    expect([await describe(), await catchUp()]).toEqual([before, []]);
    await call('ada', 'groupChatOp', inGroup('deleteMessage'));
    expect(await catchUp()).toEqual(['messageDeleted']);

    friendshipsIn(backend().documents).befriend('ada', 'chloe');
    await call('ada', 'groupUserOp', inGroup('addUser', { user_id: 'chloe' }));
    // The deletion has moved her time past Ben's message and reaction, which are older. They have
    // to come all the same, now that she is back.
    expect(await catchUp()).toEqual(expect.arrayContaining(['She is gone', 'reactionAdded']));
    // What she missed is delivered once, not with each fetch.
    expect(await catchUp()).toEqual([]);
    expect((await describe()).name).toBe('Without her');
  });

  test('whoever wanted nothing of a group any more, and is in it again, changes nothing from before', async () => {
    // Ada has removed her already; this goes further and gives up what she could still read. Being
    // added again below must not bring back her hold on old messages.
    const leave = inGroup('removeUser', { user_id: 'chloe', timestamp: 1, fully_remove_self: true });
    await call('chloe', 'groupUserOp', leave);
    friendshipsIn(backend().documents).befriend('ada', 'chloe');
    await call('ada', 'groupUserOp', inGroup('addUser', { user_id: 'chloe' }));
    const before = await readChat('ada', ada.group_id);
    const answers = [
      await call('chloe', 'groupChatOp', inGroup('deleteMessage')),
      await call('chloe', 'groupChatOp', inGroup('addReaction', { emoji: '💛' })),
      await call('chloe', 'groupChatOp', inGroup('removeReaction')),
    ];
    // The message is from before, so for her it doesn't exist: there is nothing to react to, and
    // deleting it or taking a reaction back counts as done. In the table above, where she has
    // merely been removed, the same deletion gets a 403.
    expect(answers.map(({ status }) => status)).toEqual([200, 404, 200]);
    // Shows that the two answers of 200 have done nothing.
    expect(await readChat('ada', ada.group_id)).toEqual(before);
  });
});
