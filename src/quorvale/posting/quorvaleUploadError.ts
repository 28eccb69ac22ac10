import { ServerRefusal } from '../../core/serverFunction';

type QuorvaleUploadErrorStep = 'rendering_image' | 'uploading_asset' | 'posting_to_database';

/** Says at which step the week could not be shared. */
export class QuorvaleUploadError extends Error {
  override name = 'QuorvaleUploadError';

  constructor(
    message: string,
    readonly step: QuorvaleUploadErrorStep,
    options?: ErrorOptions,
  ) {
    super(message, options);
  }
}

const ABUSIVE_CONTENT_STATUS_CODE = 451;

/** The pictures break the rules: sent again, they would be refused again. */
export const isAbusiveContentError = ({ cause }: QuorvaleUploadError) =>
  cause instanceof ServerRefusal && cause.status === ABUSIVE_CONTENT_STATUS_CODE;
