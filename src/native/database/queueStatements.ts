import type { SqlConnection, SqlDatabase } from './types';

type Enqueue = <Result>(work: () => Promise<Result>) => Promise<Result>;

/** Runs one piece of work after another, whether or not the one before has failed. */
export function createQueue(): Enqueue {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const result = last.then(work, work);
    last = result;
    return result;
  };
}

/** Lets many callers share one connection: none of them ever sees or joins half a transaction of another. */
export function queueStatements(connection: SqlConnection, queue = createQueue()): SqlDatabase {
  let isClosed = false;
  const enqueue: Enqueue = (work) =>
    isClosed ? Promise.reject(new Error('This database is closed: open it again.')) : queue(work);

  return {
    run: (sql, values) => enqueue(() => connection.run(sql, values)),
    all: (sql, values) => enqueue(() => connection.all(sql, values)),

    transaction: (work) =>
      enqueue(async () => {
        await connection.run('BEGIN IMMEDIATE');
        try {
          const result = await work(connection);
          await connection.run('COMMIT');
          return result;
        } catch (error) {
          // A full disk ends the transaction by itself.
          await connection.run('ROLLBACK').catch(() => {});
          throw error;
        }
      }),

    close() {
      const closed = enqueue(() => connection.close());
      isClosed = true;
      return closed;
    },
  };
}
