import type { CapacitorConfig } from '@capacitor/cli';
import settings from './src/settings.json';

const config: CapacitorConfig = {
  appId: settings.packageId,
  appName: '园区生活',
  webDir: 'dist',
  plugins: {
    // The app takes it away itself, as soon as there is something to see.
    SplashScreen: { launchAutoHide: false },
  },
};

export default config;
