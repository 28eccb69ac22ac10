import { type FunctionResult, validateFunctionResponseWithNestedData } from '../../core/serverFunctions';

/** The answer to a photo that breaks the rules. */
const ABUSIVE_CONTENT_STATUS_CODE = 451;

/** The server answered, and did not take the moment. */
export class PostMomentError extends Error {
  override name = 'PostMomentError';

  constructor(
    message: string,
    /** The answer's status. */
    readonly code: number,
  ) {
    super(message);
  }
}

export function assertPostMomentSucceeded(reply: FunctionResult) {
  try {
    validateFunctionResponseWithNestedData(reply);
  } catch (refusal) {
    throw new PostMomentError(
      refusal instanceof Error ? refusal.message : String(refusal),
      reply.data.status,
    );
  }
}

export const isAbusiveContentError = (error: unknown) =>
  error instanceof PostMomentError && error.code === ABUSIVE_CONTENT_STATUS_CODE;
