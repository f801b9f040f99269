/*
 * Checks that the URL fields of bio links, UTM links and a brand's design file refuse
 * `javascript:` and `data:` URLs.
 */
import { describe, expect, test } from 'vitest';
import { zBrand } from './design/brands.ts';
import { zBioLink } from './publishing/bio-pages.ts';
import { zUtmLink } from './utm.ts';

describe.each([
  ['a link of a bio page', zBioLink.shape.url],
  ['a link before tagging', zUtmLink.shape.url],
  ['a tagged link', zUtmLink.shape.final_url],
  ["a brand's design file", zBrand.shape.figma_url],
])('%s', (_, link) => {
  // The first two URLs must fail and the last two pass, hence `slice(2)`.
  test("can't run code in its reader's page, but may open another program", () => {
    const urls = ['javascript:alert(1)', 'data:text/html,<script>', 'tg://resolve?domain=a', 'mailto:ana@example.com'];
    expect(urls.filter((url) => link.safeParse(url).success)).toEqual(urls.slice(2));
  });
});
