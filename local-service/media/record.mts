/**
 * Records the films of this folder: a quiet landscape in which a circle breathes in and out.
 *
 *   npx tsx local-service/media/record.mts
 */
import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { findBrowser } from '../../scripts/browser.js';
import { draw } from '../pictures/picture';

const FILMS = [{ name: 'wide.mp4', width: 640, height: 360, scene: 'cover-4.svg' }];
const SECONDS = 12;

const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] });
const page = await browser.newPage();
for (const { name, width, height, scene } of FILMS) {
  const address = `data:image/svg+xml;base64,${Buffer.from(draw(scene)!).toString('base64')}`;
  // This function runs inside the browser and can't see the variables around it, so all it needs
  // is passed in, and the film comes back as a plain list of numbers.
  const bytes = await page.evaluate(
    async ({ width, height, address, seconds }) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const pen = canvas.getContext('2d')!;
      const picture = Object.assign(new Image(), { src: address });
      // The size is needed next, and it is only known once the picture has loaded.
      await picture.decode();
      // The larger ratio makes the picture cover the canvas, and what sticks out is cut evenly. A
      // picture of 800 × 800 would become 640 × 640 and start at -140 from the top.
      const scale = Math.max(width / picture.width, height / picture.height);
      const size = [picture.width * scale, picture.height * scale] as const;
      const recorder = new MediaRecorder(canvas.captureStream(24), {
        mimeType: 'video/mp4;codecs=avc1.42E01E',
        videoBitsPerSecond: 150_000,
      });
      const parts: Blob[] = [];
      recorder.ondataavailable = ({ data }) => parts.push(data);
      // The recorder hands over its last data before it stops, so parts is complete once this
      // settles.
      const ended = new Promise((done) => (recorder.onstop = done));
      recorder.start();
      const begun = performance.now();
      for (let now = 0; now < seconds; now = (performance.now() - begun) / 1000) {
        pen.drawImage(picture, (width - size[0]) / 2, (height - size[1]) / 2, ...size);
        // Goes from 0 to 1 and back in 6 seconds, so 12 seconds hold two whole breaths. At a
        // height of 360 the radius moves between 50.4 and 100.8.
        const breath = 0.5 - Math.cos((now / 6) * Math.PI * 2) / 2;
        pen.fillStyle = 'rgba(255, 255, 255, 0.55)';
        pen.beginPath();
        // An angle of 7 is more than a full turn, which closes the circle.
        pen.arc(width / 2, height / 2, Math.min(width, height) * (0.14 + 0.14 * breath), 0, 7);
        pen.fill();
        await new Promise(requestAnimationFrame);
      }
      recorder.stop();
      await ended;
      return [...new Uint8Array(await new Blob(parts).arrayBuffer())];
    },
    { width, height, address, seconds: SECONDS },
  );
  writeFileSync(new URL(name, import.meta.url), Buffer.from(bytes));
}
await browser.close();
