module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // The bundler divides the app at each `import()`; Jest can only load them as plain modules.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
