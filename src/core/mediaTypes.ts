/** The kinds of media that people send. */
export const MediaTypes = {
  cameraRollImage: 'cameraRollImage',
  capturedImage: 'capturedImage',
  capturedVideo: 'capturedVideo',
} as const;

export type MediaType = (typeof MediaTypes)[keyof typeof MediaTypes];
