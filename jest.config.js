/** Rules and widgets run as on an iPhone; `*.web.test.ts(x)` as in a browser. */

// Where the users are, and their clock changes.
process.env.TZ = 'Europe/London';

const transformIgnorePatterns = [
  '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|@gorhom/.*|lottie-react-native|@date-fns/.*|standard-navigation|react-redux|immer|idb-keyval)/?)',
];
const common = {
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/app/$1' },
  setupFiles: ['<rootDir>/jest.setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest.timers.ts'],
  transform: { '\\.page\\.ts$': '<rootDir>/scripts/pageScriptsInJest.js' },
  testPathIgnorePatterns: ['/node_modules/', '/dist', '/e2e/', '/android/', '/ios/'],
};

module.exports = {
  // The first test that draws a large screen also reads all that belongs to it, on a machine that does other things too.
  testTimeout: 30000,
  // A worker that has grown to a gigabyte needs half a second to end: Jest then ends it, and warns of tests that leak.
  workerIdleMemoryLimit: '500MB',
  projects: [
    {
      ...common,
      displayName: 'phone',
      preset: 'jest-expo/ios',
      transformIgnorePatterns,
      testMatch: ['<rootDir>/app/**/*.test.ts?(x)'],
      testPathIgnorePatterns: [...common.testPathIgnorePatterns, '\\.web\\.test\\.tsx?$'],
    },
    {
      ...common,
      displayName: 'browser',
      preset: 'jest-expo/web',
      transformIgnorePatterns,
      testMatch: ['<rootDir>/app/**/*.web.test.ts?(x)'],
    },
  ],
};
