/*
 * Pins how the schema of friend recommendations treats its version: a missing one is filled in as
 * v1, while v2 fails the whole parse.
 */
import { FriendRecommendationsResponseSchema } from './contract';

test('recommendations without a version are of the first; a later one is refused', () => {
  const recommendations = [{ user_uid: 'ada', mutual_friend_count: 2 }];
  const read = (answer: unknown) => FriendRecommendationsResponseSchema.safeParse(answer);

  expect(read({ recommendations }).data).toEqual({ version: 'v1', recommendations });
  expect(read({ version: 'v2', recommendations }).success).toBe(false);
  expect(read(null).success).toBe(false);
});
