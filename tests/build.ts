import { build } from '../scripts/ready.js';

/** Runs before the browser tests, so that none of them meets an old build. */
export default () => build();
