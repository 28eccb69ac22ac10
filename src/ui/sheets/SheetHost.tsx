/*
 * Renders the entries of openSheetsAtom in order, each as a modal of its own. Closing takes two
 * steps: isClosing first makes the modal invisible, then its onClose removes the entry.
 */
import { useAtomValue } from 'jotai';
import { Suspense, useEffect } from 'react';
import { PageBoundary } from '../PageBoundary';
import { DynamicBottomSheetModal } from './DynamicBottomSheetModal';
import { OpenSheetIdContext, openSheetsAtom, removeAllSheets, removeSheet } from './openSheets';

const ignoreReturn = () => {};

/** Shows every sheet that `openSheet` opens. It goes with the signed-in user, and the open sheets with it. */
export function SheetHost() {
  const sheets = useAtomValue(openSheetsAtom);
  // The atom outlives this component, so without this cleanup the next mount would show the old
  // sheets again.
  useEffect(() => removeAllSheets, []);
  return sheets.map(({ id, sheet: { Content, getOptions }, props, isClosing }) => {
    const { stacked: _stacked, takesWidgetTap: _takesWidgetTap, onClosed, ...look } = getOptions(props);
    return (
      <DynamicBottomSheetModal
        key={id}
        {...look}
        stackBehavior="push"
        visible={!isClosing}
        onOpen={ignoreReturn}
        onClose={() => {
          // Removed before onClosed runs, so that a callback opening the same sheet adds a new
          // entry instead of updating this one.
          removeSheet(id);
          onClosed?.();
        }}
      >
        <OpenSheetIdContext.Provider value={id}>
          <PageBoundary name="SheetHost">
            <Suspense>
              <Content {...props} />
            </Suspense>
          </PageBoundary>
        </OpenSheetIdContext.Provider>
      </DynamicBottomSheetModal>
    );
  });
}
