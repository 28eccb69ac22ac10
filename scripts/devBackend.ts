/*
 * Runs the backend with the bundler's address as its `devServer`.
 */
import { BUNDLER_URL, runBackend } from './runBackend';

runBackend(() => ({ devServer: BUNDLER_URL }));
