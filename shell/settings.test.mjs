/*
 * Checks the Android and iOS project files that `writeSettings` produces, starting from the
 * templates in the Capacitor command line package. Both templates are unpacked once into a
 * temporary folder and the settings are written twice, with a rising version. The tests only read
 * the result, so they can share the folder and need no order among themselves. The second writing
 * matters: settings that were added again instead of replaced would show up in the tests that
 * count matches.
 */
import plist from 'plist';
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { fileURLToPath } from 'node:url';
import { writeSettings } from './settings.mjs';

const folder = mkdtempSync(join(tmpdir(), 'shells-'));
const read = (file) => readFileSync(join(folder, file), 'utf8');

before(async () => {
  // What the Capacitor command line starts from, too.
  for (const [template, shell] of [
    ['android-template', 'android'],
    ['ios-pods-template', 'ios'],
  ]) {
    // Resolved from this file, so the tests can be started from any working directory.
    const archive = new URL(`node_modules/@capacitor/cli/assets/${template}.tar.gz`, import.meta.url);
    // `tar -C` changes into a folder that has to exist already.
    mkdirSync(join(folder, shell));
    execFileSync('tar', ['-xzf', fileURLToPath(archive), '-C', join(folder, shell)]);
  }
  await writeSettings(folder, { version: '1.9.0' });
  await writeSettings(folder, { version: '1.10.2' });
});
after(() => rmSync(folder, { recursive: true }));

test('Android asks for what the app uses, keeps no copy of the session and stands upright', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const permissions = [
    ...manifest.matchAll(/uses-permission android:name="android\.permission\.(\w+)"(.*?)\/>/g),
  ];
  // The rest of the tag keeps its leading space and loses the one before `/>`, so `INTERNET` stays
  // bare while a limited permission reads `READ_EXTERNAL_STORAGE android:maxSdkVersion="29"`.
  // Comparing the whole list also catches an extra, repeated or reordered permission.
  assert.deepEqual(
    permissions.map(([, name, limits]) => name + limits.trimEnd()),
    [
      'INTERNET',
      'CAMERA',
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'READ_EXTERNAL_STORAGE android:maxSdkVersion="29"',
      'WRITE_EXTERNAL_STORAGE android:maxSdkVersion="29"',
    ],
  );
  assert.match(manifest, /android:allowBackup="false"/);
  assert.match(manifest, /android:dataExtractionRules="@xml\/backup"/);
  // From Android 12 on, `allowBackup="false"` alone no longer stops a transfer from phone to
  // phone, so the rules file has to exclude the data as well.
  assert.match(read('android/app/src/main/res/xml/backup.xml'), /<device-transfer>\s*<exclude domain="root"/);
  assert.match(manifest, /android:screenOrientation="portrait"/);
});

test('Android takes the version, and a later version has a higher code', () => {
  const properties = read('android/gradle.properties');
  assert.match(properties, /^android\.injected\.version\.name=1\.10\.2$/m);
  // 1 × 10000 + 10 × 100 + 2 = 11002. By the same sum 1.9.0 gives 10900, which is lower, although
  // as text "1.10.2" sorts before "1.9.0". Android refuses an update whose code is lower.
  assert.match(properties, /^android\.injected\.version\.code=11002$/m);
});

test("links of the app's own scheme open it", () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  assert.equal(manifest.match(/<data android:scheme="@string\/custom_url_scheme" \/>/g).length, 1);
  const { CFBundleURLTypes: types } = plist.parse(read('ios/App/App/Info.plist'));
  // Xcode fills in the variable when it builds, so the scheme follows the app's identifier.
  assert.deepEqual(types, [{ CFBundleURLSchemes: ['$(PRODUCT_BUNDLE_IDENTIFIER)'] }]);
});

test('an iPhone says in Chinese why it asks, and stands upright unless it is an iPad', () => {
  const entries = plist.parse(read('ios/App/App/Info.plist'));
  // iOS ends an app that reaches for one of these without a stated reason.
  for (const subject of [
    'Camera',
    'PhotoLibrary',
    'PhotoLibraryAdd',
    'LocationWhenInUse',
    'LocationAlwaysAndWhenInUse',
  ])
    assert.match(entries[`NS${subject}UsageDescription`], /^用于/);
  assert.deepEqual(entries.UISupportedInterfaceOrientations, ['UIInterfaceOrientationPortrait']);
  assert.equal(entries['UISupportedInterfaceOrientations~ipad'].length, 4);
});

test('an iPhone takes the version, and the privacy manifest once', () => {
  const project = read('ios/App/App.xcodeproj/project.pbxproj');
  assert.match(project, /MARKETING_VERSION = 1\.10\.2;/);
  assert.match(read('ios/App/Podfile'), /^platform :ios, '16\.4'$/m);
  // The comma picks out the entry in the list of resources. The line that defines the build file
  // has the same words, followed by ` = {`.
  assert.equal(project.match(/PrivacyInfo\.xcprivacy in Resources \*\/,/g).length, 1);
});
