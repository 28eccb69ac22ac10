/** Answers every method that `known` lacks with nothing. */
const silent = (known = {}) =>
  new Proxy(known, { get: (own, name) => (name in own || typeof name === 'symbol' ? own[name] : () => {}) });

module.exports = { silent };
