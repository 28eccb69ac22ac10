/**
 * Lets the app die before or after its nth dealing with its files, its uploads or the post of a moment:
 * from then on nothing of that run goes on. Call `restart` before opening the app again.
 *
 *     const { hasDied, restart } = dieAtStep(3, 'after');
 */
export function dieAtStep(step: number, when: 'before' | 'after') {
  let taken = 0;
  const { fetch } = window;
  const { put } = IDBObjectStore.prototype;

  function take<Result>(deal: () => Result): Result {
    taken++;
    if (taken < step || (taken === step && when === 'after')) {
      const result = deal();
      if (taken < step) return result;
    }
    return new Promise(() => {}) as Result;
  }

  const network = jest
    .spyOn(window, 'fetch')
    .mockImplementation((input, init) =>
      /\/storage\/|\/postMomentV2/.test(String(input)) ? take(() => fetch(input, init)) : fetch(input, init),
    );
  const disk = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (
    this: IDBObjectStore,
    value,
    key,
  ) {
    const write = () => put.call(this, value, key);
    return this.name === 'files' ? take(write) : write();
  });

  return {
    hasDied: () => taken >= step,
    restart() {
      network.mockRestore();
      disk.mockRestore();
    },
  };
}
