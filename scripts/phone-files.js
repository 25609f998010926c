const { mkdirSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withAppDelegate, withDangerousMod, withMainApplication } = require('expo/config-plugins');
const { addAfter, withMendedLibrary } = require('./mend-library');

const ROOTS = `<?xml version="1.0" encoding="utf-8"?>
<paths>
  <files-path name="files" path="/" />
  <cache-path name="cache" path="/" />
  <external-path name="shared" path="." />
</paths>
`;

/**
 * Two libraries hand files to other apps under the same name: the viewer of documents, and web pages that take a photo.
 * Android only keeps one of them. So each gets the folders of both, in place of its own list.
 */
const withSharedFolders = (config) =>
  withDangerousMod(config, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      for (const list of ['file_paths', 'file_provider_paths'])
        writeFileSync(join(folder, `${list}.xml`), ROOTS);
      return android;
    },
  ]);

/** Android keeps photos where only the graphics chip can draw them, and a picture of a view with one would fail. */
const withPhotosInPictures = (config) =>
  withMendedLibrary(config, {
    file: join(
      dirname(require.resolve('react-native-view-shot/package.json')),
      'android/src/main/java/fr/greweb/reactnativeviewshot/ViewShot.java',
    ),
    changes: [
      [
        'view.draw(c);',
        `final android.graphics.Picture drawn = new android.graphics.Picture();
                            view.draw(drawn.beginRecording(viewWidth, captureHeight));
                            drawn.endRecording();
                            if (Build.VERSION.SDK_INT < 28) {
                                c.drawPicture(drawn);
                            } else {
                                c.drawBitmap(
                                    Bitmap.createBitmap(drawn, viewWidth, captureHeight, Bitmap.Config.ARGB_8888),
                                    0, 0, null);
                            }`,
      ],
    ],
  });

const NETWORK = 'com.facebook.react.modules.network.OkHttpClientProvider';

/** When a connection breaks, Android sends its requests again by itself, also a payment that the server has taken. */
const SENT_ONCE = `{ chain ->
          val request = chain.request()
          val body = request.body ?: return@addInterceptor chain.proceed(request)
          val once = object : okhttp3.RequestBody() {
            override fun contentType() = body.contentType()
            override fun contentLength() = body.contentLength()
            override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
            override fun isOneShot() = true
          }
          chain.proceed(request.newBuilder().method(request.method, once).build())
        }`;

/**
 * A network may drop a connection without a word. Unless it is tested, Android sends requests into it for minutes. Tested
 * more often, files could no longer be sent over a slow network: the answer waits behind the file, and seems to be missing.
 */
const ANDROID_REQUESTS = `    java.io.File(cacheDir, "http-cache").deleteRecursively()
    ${NETWORK}.setOkHttpClientFactory {
      ${NETWORK}.createClientBuilder()
        .pingInterval(30, java.util.concurrent.TimeUnit.SECONDS)
        .addInterceptor ${SENT_ONCE}
        .build()
    }`;
const IPHONE_REQUESTS = `    URLCache.shared.removeAllCachedResponses()
    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0, directory: nil)`;

/** Otherwise both systems keep the servers' replies in plain files, the chats' key among them, even after a sign-out. */
const withoutKeptReplies = (config) => {
  const android = withMainApplication(config, (project) => {
    const { modResults } = project;
    modResults.contents = addAfter(modResults.contents, 'super.onCreate()', ANDROID_REQUESTS);
    return project;
  });
  return withAppDelegate(android, (project) => {
    const { modResults } = project;
    modResults.contents = addAfter(modResults.contents, ') -> Bool {', IPHONE_REQUESTS);
    return project;
  });
};

/** Tells when it has gone. One that the phone refuses to show is never closed, and tells it when it is forgotten. */
const VIEWER = `@interface HalvioViewer : RNDPreviewController
@property(nonatomic, copy, nullable) RCTPromiseResolveBlock tellGone;
@end

@implementation HalvioViewer
- (void)leave {
  if (_tellGone) _tellGone([NSNull null]);
  _tellGone = nil;
}

- (void)dealloc {
  [self leave];
}
@end

@implementation RNDocumentViewer
`;

/** The viewer of documents says at once that it is done. An app that hides a window below it loses all touches. */
const withKnownViewer = (config) =>
  withMendedLibrary(config, {
    system: 'ios',
    file: join(
      dirname(require.resolve('@react-native-documents/viewer/package.json')),
      'ios/RNDocumentViewer.mm',
    ),
    changes: [
      ['@implementation RNDocumentViewer {\n}\n', VIEWER],
      [
        'QLPreviewController *controller = [[RNDPreviewController',
        'HalvioViewer *controller = [[HalvioViewer',
      ],
      [
        'completion:nil];\n        resolve([NSNull null]);',
        'completion:nil];\n        controller.tellGone = resolve;',
      ],
      [
        'previewControllerDidDismiss:(QLPreviewController *)controller {',
        'previewControllerDidDismiss:(HalvioViewer *)controller {\n  [controller leave];',
      ],
    ],
  });

module.exports = {
  filePlugins: [withoutKeptReplies, withSharedFolders, withPhotosInPictures, withKnownViewer],
};
