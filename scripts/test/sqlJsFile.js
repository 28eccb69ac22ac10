// Tests have no server from which the browser's build of the package could fetch its other half.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const file = join(__dirname, '../../node_modules/sql.js/dist/sql-wasm-browser.wasm');
module.exports = `data:application/wasm;base64,${readFileSync(file, 'base64')}`;
