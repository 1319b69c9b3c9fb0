import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Drovik',
  slug: 'drovik',
  version: '12.9.25',
  web: { bundler: 'metro', output: 'single' },
};

export default config;
