/**
 * Builds SVG markup as strings and turns a finished document into a CSS url() value. Attribute
 * values are escaped on the way in, while content goes in as it stands, so that nested elements
 * keep their tags.
 */
type Attributes = Record<string, string | number>;

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

const escaped = (value: string | number) => String(value).replace(/[&<>"]/g, (character) => entities[character] ?? '');

export function element(name: string, attributes: Attributes, content = ''): string {
  const written = Object.entries(attributes).map(([key, value]) => ` ${key}="${escaped(value)}"`);
  const start = `<${name}${written.join('')}`;
  // Empty content gives a self-closed tag, such as `<circle r="2"/>`.
  return content ? `${start}>${content}</${name}>` : `${start}/>`;
}

/** A square drawing of the given side. */
export function svgDocument(side: number, opacity: number, drawing: string): string {
  const frame = { xmlns: 'http://www.w3.org/2000/svg', width: side, height: side, viewBox: `0 0 ${side} ${side}` };
  return element('svg', frame, element('g', { opacity }, drawing));
}

/**
 * The encoding turns double quotes into %22 and # into %23, so that neither ends the quoted url
 * nor starts a fragment.
 */
export const cssUrl = (document: string) => `url("data:image/svg+xml,${encodeURIComponent(document)}")`;
