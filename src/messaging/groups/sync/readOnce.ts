/** Reads each record anew only when it differs: an unchanged one stays the same object and isn't drawn again. */
export function readOnce<Stored, Result>(read: (record: Stored) => Result) {
  let known = new Map<string, Result>();
  return (records: readonly Stored[]): Result[] => {
    const texts = records.map((record) => JSON.stringify(record));
    const results = records.map((record, index) => known.get(texts[index] as string) ?? read(record));
    known = new Map(texts.map((text, index) => [text, results[index] as Result]));
    return results;
  };
}
