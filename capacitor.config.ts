import settings from './src/settings.json';

export default {
  appId: settings.packageId,
  appName: '园区生活',
  webDir: 'dist',
  plugins: {
    // The app takes it away itself, as soon as there is something to see.
    SplashScreen: { launchAutoHide: false },
    // The app is light and reaches under the bars; its style sheets keep clear of them.
    SystemBars: { style: 'LIGHT', insetsHandling: 'native', initialViewportFitValueHint: 'cover' },
  },
};
