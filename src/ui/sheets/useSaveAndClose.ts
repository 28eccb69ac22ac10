import { useState } from 'react';
import { useSubmission } from '../useSubmission';
import { useCloseSheet } from './openSheets';

interface Saving {
  save: () => Promise<unknown>;
  /** Tells the user; the sheet stays open with what was typed. */
  onFailure: (error: unknown) => void;
  /** How long the button says that it is done, before the sheet closes. */
  goodbyeMs: number;
}

/** For a sheet that saves what was typed in it, says so and closes. */
export function useSaveAndClose({ save, onFailure, goodbyeMs }: Saving) {
  const close = useCloseSheet();
  const [isSaved, setSaved] = useState(false);
  const [isSaving, submit] = useSubmission(async () => {
    if (isSaved) return;
    try {
      await save();
    } catch (error) {
      onFailure(error);
      return;
    }
    setSaved(true);
    setTimeout(close, goodbyeMs);
  });
  return { isSaved, isSaving, submit };
}
