// Makes the sounds that the local interpreter speaks with: soft tones with the rhythm of speech, as Opus frames.
// Chromium does the encoding. Run it after changing the sound: node tools/make-interpreter-voices.mjs
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findChromium } from './find-chromium.mjs';

const target = join(import.meta.dirname, '..', 'local', 'interpreter', 'voices.bin');
const pitches = [125, 165, 210];
const seconds = 6;
const rate = 48_000;
const frameLength = rate / 50;

/** Words of one to four syllables: each a short swell whose pitch falls a little, with a few soft overtones. */
function speak(basePitch) {
  const samples = new Array(rate * seconds).fill(0);
  let seed = basePitch;
  const random = () => {
    seed = (seed * 16_807) % 2_147_483_647;
    return seed / 2_147_483_647;
  };
  let start = 0;
  while (start < samples.length) {
    for (let syllables = 1 + Math.floor(random() * 4); syllables > 0; syllables--) {
      const length = Math.floor((0.11 + random() * 0.1) * rate);
      const pitch = basePitch * (0.9 + random() * 0.3);
      const brightness = 0.3 + random() * 0.4;
      let phase = 0;
      for (let i = 0; i < length && start + i < samples.length; i++) {
        const progress = i / length;
        phase += (2 * Math.PI * pitch * (1.05 - 0.1 * progress)) / rate;
        const tone = Math.sin(phase) + brightness * Math.sin(2 * phase) + brightness ** 2 * Math.sin(3 * phase);
        samples[start + i] = 0.16 * Math.sin(Math.PI * progress) * tone;
      }
      start += length;
    }
    start += Math.floor((0.06 + random() * 0.12) * rate);
  }
  return samples;
}

/** Decibels below the loudest possible sound, as media servers count. */
function levelOf(samples) {
  const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
  return Math.min(127, Math.round(-10 * Math.log10(power + 1e-13)));
}

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
// Pages have encoders only if they come from a safe address, such as this machine's.
await page.route('http://localhost/', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
await page.goto('http://localhost/');

const bytes = [];
for (const pitch of pitches) {
  const samples = speak(pitch);
  const frames = await page.evaluate(
    async ({ samples, rate }) => {
      const frames = [];
      const encoder = new AudioEncoder({
        output(chunk) {
          const data = new Uint8Array(chunk.byteLength);
          chunk.copyTo(data);
          frames.push([...data]);
        },
        error: (error) => console.error(error),
      });
      encoder.configure({ codec: 'opus', sampleRate: rate, numberOfChannels: 1, bitrate: 16_000 });
      encoder.encode(
        new AudioData({
          format: 'f32',
          sampleRate: rate,
          numberOfChannels: 1,
          numberOfFrames: samples.length,
          timestamp: 0,
          data: Float32Array.from(samples),
        }),
      );
      await encoder.flush();
      return frames;
    },
    { samples, rate },
  );
  // Each frame: its level, its length, its bytes. A length of 0 ends a voice.
  for (const [index, frame] of frames.slice(0, seconds * 50).entries()) {
    bytes.push(levelOf(samples.slice(index * frameLength, (index + 1) * frameLength)), frame.length, ...frame);
  }
  bytes.push(127, 0);
}
await browser.close();
writeFileSync(target, Uint8Array.from(bytes));
console.log(`${pitches.length} voices of ${seconds} seconds, ${bytes.length} bytes`);
