// The bundler can't tell that the router's components may be left out, so it keeps all of them, also those that nothing
// uses, a page of errors that only routes with loaders would show, and warnings for developers: over 2 KB more for each
// first visit.

/** @returns {import('vite').Plugin} */
export const routerCode = () => ({
  name: 'router-code',
  apply: 'build',
  transform: {
    filter: { id: /\/react-router\/dist\// },
    handler: (code) => ({
      code: code
        .replace(/^\w+\.displayName = "\w+";$/gm, '')
        .replace(/(ENABLE_DEV_WARNINGS = )true/, '$1false')
        .replace(/(var defaultErrorElement = ).+;/, '$1null;')
        .replace(/= (React\w*\.(?:createContext|forwardRef|memo)\()/g, '= /* @__PURE__ */ $1'),
      map: null,
    }),
  },
})
