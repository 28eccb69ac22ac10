import type { UploadRequest } from '../../src/moments/upload/createLocalMoment';

/** What the camera hands over for a photo that goes to all friends. */
export const makeUploadRequest = (
  mediaToUpload: UploadRequest['mediaToUpload'],
  rest: Partial<UploadRequest> = {},
): UploadRequest => ({
  mediaToUpload,
  recipients: [],
  group_id: null,
  analyticsData: {
    showPersonally: false,
    friendsCount: 1,
    totalFriendCount: 1,
    destination: 'all',
    sentToGroupOnly: false,
    flashOn: false,
    backFacing: true,
  },
  ...rest,
});
