// Writes the app's settings into the Android and iOS projects that Capacitor makes from its templates.
import { MobileProject } from '@trapezedev/project';
import { copyFile, readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

// Silences the tools' log.
process.env.VERBOSE ??= 'false';

const beside = (name) => fileURLToPath(new URL(name, import.meta.url));

/** Writes the settings into the projects in a folder. Can be repeated. */
export async function writeSettings(folder, { version }) {
  const project = new MobileProject(folder, { android: { path: 'android' }, ios: { path: 'ios/App' } });
  await project.load();
  if (project.android) await writeAndroid(project.android, version);
  if (project.ios) await writeIos(project.ios, version);
  await project.commit();
}

async function writeAndroid(android, version) {
  const manifest = android.getAndroidManifest();
  manifest.setAttrs('/manifest/application', {
    'android:allowBackup': 'false',
    'android:dataExtractionRules': '@xml/backup',
  });
  await android.copyToResources('xml', 'backup.xml', beside('backup.xml'));
  manifest.setAttrs('/manifest/application/activity', { 'android:screenOrientation': 'portrait' });

  // Links of the app's own scheme, which the template names after the package, open it.
  if (!manifest.find('//intent-filter[data]')?.length)
    manifest.injectFragment(
      '/manifest/application/activity',
      `<intent-filter>
        <action android:name="android.intent.action.VIEW" />
        <category android:name="android.intent.category.DEFAULT" />
        <category android:name="android.intent.category.BROWSABLE" />
        <data android:scheme="@string/custom_url_scheme" />
      </intent-filter>`,
    );

  manifest.deleteNodes('/manifest/uses-permission');
  for (const permission of ['INTERNET', 'CAMERA', 'ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'])
    manifest.injectFragment(
      '/manifest',
      `<uses-permission android:name="android.permission.${permission}" />`,
    );
  // Up to Android 10 a download asks for these, wherever it goes.
  for (const permission of ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'])
    manifest.injectFragment(
      '/manifest',
      `<uses-permission android:name="android.permission.${permission}" android:maxSdkVersion="29" />`,
    );

  // The app has no dark theme that the system bars could match.
  const styles = android.getResourceXmlFile('values/styles.xml');
  await styles.load();
  styles.setAttrs('/resources/style[@name="AppTheme.NoActionBar"]', {
    parent: 'Theme.AppCompat.Light.NoActionBar',
  });

  // Gradle uses these instead of the version in its build files, which only a Java program can edit safely.
  const properties = android.getPropertiesFile('gradle.properties');
  await properties.load();
  const [major, minor = 0, patch = 0] = version.split('.').map(Number);
  await properties.updateProperties({
    'android.injected.version.name': version,
    'android.injected.version.code': (major * 100 + minor) * 100 + patch,
  });
}

async function writeIos(ios, version) {
  const findingTheCity = '用于查找您所在城市的园区';
  const entries = {
    NSCameraUsageDescription: '用于拍摄您要提交的照片和扫描二维码',
    NSPhotoLibraryUsageDescription: '用于选择您要提交的照片',
    NSPhotoLibraryAddUsageDescription: '用于把图片保存到您的相册',
    NSLocationWhenInUseUsageDescription: findingTheCity,
    NSLocationAlwaysAndWhenInUseUsageDescription: findingTheCity,
    CFBundleURLTypes: [{ CFBundleURLSchemes: ['$(PRODUCT_BUNDLE_IDENTIFIER)'] }],
    CFBundleDevelopmentRegion: 'zh_CN',
    UISupportedInterfaceOrientations: ['UIInterfaceOrientationPortrait'],
    UIUserInterfaceStyle: 'Light',
  };
  await ios.updateInfoPlist(null, null, entries, { replace: true });
  await ios.setVersion(null, null, version);
  await ios.setBuild(null, null, version);
  // The oldest version whose web view can run the app.
  const oldest = '16.4';
  ios.setBuildProperty(null, null, 'IPHONEOS_DEPLOYMENT_TARGET', oldest);
  const podfile = `${ios.project.config.ios.path}/Podfile`;
  const pods = await readFile(podfile, 'utf8');
  await writeFile(podfile, pods.replace(/(platform :ios, )'.*'/, `$1'${oldest}'`));
  await addPrivacyManifest(ios);
}

/** The store takes no app without it. */
async function addPrivacyManifest(ios) {
  const name = 'PrivacyInfo.xcprivacy';
  await copyFile(beside(name), `${ios.project.config.ios.path}/App/${name}`);
  const xcode = ios.getPbxProject();
  const file = xcode.addFile(name, xcode.findPBXGroupKey({ path: 'App' }), {
    lastKnownFileType: 'text.xml',
    defaultEncoding: 4,
  });
  if (!file) return; // It is there from the last time.
  Object.assign(file, { uuid: xcode.generateUuid(), target: ios.getAppTarget().id });
  xcode.addToPbxBuildFileSection(file);
  xcode.addToPbxResourcesBuildPhase(file);
}
