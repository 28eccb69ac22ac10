import { createQueue } from '../createQueue';
import type { SqlConnection, SqlDatabase } from './types';

/** Somebody has closed or deleted the database while others still had it open. */
export class DatabaseClosed extends Error {
  constructor() {
    super('This database is closed: open it again.');
  }
}

/** Lets many callers share one connection: none of them ever sees or joins half a transaction of another. */
export function queueStatements(connection: SqlConnection, queue = createQueue()): SqlDatabase {
  let isClosed = false;
  const enqueue: typeof queue = (work) => (isClosed ? Promise.reject(new DatabaseClosed()) : queue(work));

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
