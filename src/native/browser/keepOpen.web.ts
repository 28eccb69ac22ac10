/**
 * Gives a database that opens with its first use, and again when that failed or the browser has closed it: it does
 * so by itself when it cleans up.
 */
export function keepOpen<Database>(open: (onClosed: () => void) => Promise<Database>) {
  let database: Promise<Database> | undefined;
  const forget = () => {
    database = undefined;
  };
  return () => {
    if (!database) {
      database = open(forget);
      database.catch(forget);
    }
    return database;
  };
}
