import type { z } from 'zod';
import { isRefusal } from '../../core/ensureDone';
import { ServerRefusal, serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

/** The answer to a photo that breaks the rules. */
const ABUSIVE_CONTENT_STATUS_CODE = 451;

/** The server answered, and did not take the moment. Analytics know it by its name and code. */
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

/** Nobody answered: the server may have taken the moment. */
export class UnansweredPostError extends Error {
  override name = 'UnansweredPostError';
}

const postMomentV2 = serverFunction('postMomentV2', contract.postMomentV2);

export async function postMoment(request: z.input<typeof contract.postMomentV2.payload>) {
  try {
    return await postMomentV2(request);
  } catch (error) {
    if (error instanceof ServerRefusal) throw new PostMomentError(error.message, error.status);
    throw isRefusal(error) ? error : new UnansweredPostError('The answer got lost.', { cause: error });
  }
}

export const isAbusiveContentError = (error: unknown) =>
  error instanceof PostMomentError && error.code === ABUSIVE_CONTENT_STATUS_CODE;
