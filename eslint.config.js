const expoConfig = require('eslint-config-expo/flat');

/** Rooms of the app, lowest first. A room may import from itself and from those before it. */
const rooms = [
  ['constants', 'theme', 'utils', 'assets', 'records'],
  ['platform'],
  ['store'],
  ['services'],
  ['navigation'],
  ['hooks'],
  ['components'],
  ['screens'],
  ['shell'],
];

const folderOf = room => `./app/${room}`;
const zones = rooms.flatMap((room, level) =>
  room.map(folder => ({
    target: folderOf(folder),
    from: rooms.slice(level + 1).flatMap(higher => higher.map(folderOf)),
    message: 'Imports run one way: see docs/architecture.md.',
  })),
);

const fs = require('fs');
const features = fs.existsSync('./app/screens') ? fs.readdirSync('./app/screens') : [];
const featureZones = features.map(feature => ({
  target: `./app/screens/${feature}`,
  from: './app/screens',
  except: [`./${feature}`],
  message: 'Features share through components, hooks or services, never from folder to folder.',
}));

module.exports = [
  ...expoConfig,
  {
    ignores: [
      'dist*/**',
      'node_modules/**',
      'android/**',
      'ios/**',
      'public/**',
      '.expo/**',
      'test-results/**',
      'playwright-report/**',
    ],
  },
  {
    // What the type check finds anyway, more slowly.
    files: ['**/*.{ts,tsx}'],
    rules: Object.fromEntries(
      [
        'import/default',
        'import/export',
        'import/named',
        'import/namespace',
        'import/no-unresolved',
        'no-undef',
        '@typescript-eslint/no-redeclare',
        '@typescript-eslint/no-unused-vars',
      ].map(rule => [rule, 'off']),
    ),
  },
  {
    // A save whose failure nobody hears of is a lost report.
    files: ['**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-floating-promises': [
        'error',
        { allowForKnownSafeCalls: [{ from: 'package', package: 'node:test', name: ['describe', 'test'] }] },
      ],
    },
  },
  {
    rules: {
      // Screens, fonts and heavy parts are required when they are first used.
      '@typescript-eslint/no-require-imports': 'off',
      'import/no-named-as-default-member': 'off',
      // Packages, then the app's rooms, then neighbours.
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
        },
      ],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    rules: {
      'import/no-restricted-paths': [
        'error',
        { zones: [...zones.filter(zone => zone.from.length > 0), ...featureZones] },
      ],
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Alert'],
              message: 'It does nothing in a browser: use showAlert.',
            },
            {
              name: 'react-native',
              importNames: ['RefreshControl'],
              message: 'It does nothing in a browser: use PagedList.',
            },
            { name: '@expo/vector-icons', message: 'Import the family by path: @expo/vector-icons/Feather.' },
          ],
        },
      ],
      'no-console': 'error',
    },
  },
  {
    // `leaveTrace` writes for all others: a failure as it comes may hold tokens and names.
    files: ['app/utils/quietly.ts'],
    rules: { 'no-console': 'off' },
  },
  {
    files: ['app/platform/**'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    // A test may walk through several features, as a user does.
    files: ['app/**/*.test.{ts,tsx}'],
    rules: { 'import/no-restricted-paths': 'off' },
  },
];
