/*
 * Pins the exact SVG that the background builders produce, from the shape of a wallpaper preset to
 * the finished data URI. Exact strings are compared, so even a reordered attribute fails here.
 */
import { expect, test } from 'vitest';
import { patternDataUri, patternTile, wallpaperDataUri, wallpaperShape, wallpaperTile } from './index.ts';

test.each([
  ['default', null],
  ['plain', null],
  ['grid', { kind: 'path', d: 'M0 0H28M0 0V28', strokeWidth: 1 }],
  ['dots', { kind: 'circle', cx: 11, cy: 11, r: 2 }],
  ['diagonal', { kind: 'path', d: 'M0 24L24 0', strokeWidth: 1 }],
  ['waves', { kind: 'path', d: 'M0 16Q8 0 16 16T32 16', strokeWidth: 1.2 }],
] as const)('the wallpaper %s', (preset, shape) => expect(wallpaperShape(preset)).toEqual(shape));

test('a wallpaper is a small drawing, or nothing', () => {
  expect(wallpaperTile('grid', '#1D7347')).toBe(
    '<svg xmlns="http://www.w3.org/2000/svg" width="28" height="28" viewBox="0 0 28 28"><g opacity="0.22">' +
      '<path d="M0 0H28M0 0V28" stroke="#1D7347" stroke-width="1" fill="none"/></g></svg>',
  );
  // The colour's "#" must arrive as %23, since a bare one would start the URL's fragment.
  expect(wallpaperDataUri('dots', '#1D7347')).toMatch(/^url\("data:image\/svg\+xml,%3Csvg%20.*%231D7347.*%3E"\)$/);
  expect(wallpaperDataUri('plain', '#1D7347')).toBeNull();
});

test('the pattern holds seven motifs in the given colour', () => {
  const tile = patternTile('#123456');
  // Counts motifs by their `translate(`, so a motif that used two would break the count.
  expect(tile.match(/translate\(/g)).toHaveLength(7);
  expect(tile).toContain(
    '<g opacity="0.8"><g transform="translate(36,158)"><path d="M-8 0L-2 6 9-7" fill="none" stroke="#123456" ' +
      'stroke-width="2.1" stroke-linecap="round" stroke-linejoin="round"/></g></g>',
  );
  expect(tile).toMatch(
    /^<g transform="translate\(52,54\)"><circle r="17" fill="none" stroke="#123456" stroke-width="2"\/>/,
  );
  // The tile carries no overall opacity of its own; the data URI adds it in an outer group.
  expect(decodeURIComponent(patternDataUri('#123456', 0.13))).toContain(`<g opacity="0.13">${tile}</g></svg>`);
});

test('a colour text cannot add markup to a drawing', () => {
  const hostile = '"/><script>alert(1)</script>&';
  for (const drawing of [patternTile(hostile), wallpaperTile('dots', hostile)]) {
    expect(drawing).not.toContain('<script');
    // The absence of a tag would also hold if the text were dropped; this proves that it is kept,
    // escaped.
    expect(drawing).toContain('&quot;/&gt;&lt;script&gt;');
  }
});
