/*
 * Reads XML into a tree of nodes with one pass over its tokens and a stack of open elements.
 * Whatever breaks the nesting or matches no token ends in the same refusal with status 400.
 */
import { Refusal } from './answers';

export interface XmlNode {
  name: string;
  attributes: Record<string, string>;
  children: XmlNode[];
  text: string;
}

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

const plainText = (text: string) =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (entity, hexadecimal, decimal, name) => {
    // "&#x41;" and "&#65;" both give "A". A name missing from the table, such as "nbsp", stays as
    // written.
    const code = hexadecimal ? Number.parseInt(hexadecimal, 16) : Number(decimal);
    return name ? (ENTITIES[name] ?? entity) : String.fromCodePoint(code);
  });

/**
 * Being sticky, the pattern cannot skip characters: matching stops at the first piece that is no
 * token, for example a doctype.
 */
const TOKEN =
  /<\?[^>]*\?>|<!--[\s\S]*?-->|<\/(?<end>[\w:.-]+)\s*>|<(?<start>[\w:.-]+)(?<attributes>(?:\s+[\w:.-]+\s*=\s*(?:"[^"<]*"|'[^'<]*'))*)\s*(?<alone>\/?)>|(?<text>[^<]+)/gy;

const unreadable = () => new Refusal(400, 'Document XML illisible.');

/** Reads the XML that a client sent, and gives its document element. Refuses anything that is not well-formed. */
export function readXml(document: string): XmlNode {
  const top: XmlNode = { name: '', attributes: {}, children: [], text: '' };
  // `top` is a nameless holder at the bottom of the stack, so a surplus end tag never matches it.
  const open = [top];
  let read = 0;
  for (const { 0: token, groups: { end, start, attributes = '', alone, text } = {} } of document.matchAll(TOKEN)) {
    read += token.length;
    const parent = open.at(-1);
    if (!parent) throw unreadable();
    if (text) parent.text += plainText(text);
    if (end && open.pop()?.name !== end) throw unreadable();
    if (!start) continue;
    const pairs = attributes.matchAll(/([\w:.-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g);
    const node: XmlNode = {
      name: start,
      attributes: Object.fromEntries([...pairs].map(([, name, one, other]) => [name, plainText(one ?? other ?? '')])),
      children: [],
      text: '',
    };
    parent.children.push(node);
    if (!alone) open.push(node);
  }
  const [element, ...others] = top.children;
  // `read` falls short of the length when matching stopped early, and a longer stack means an
  // element was left open.
  if (!element || others.length > 0 || open.length !== 1 || read !== document.length) throw unreadable();
  return element;
}

export const childNode = (node: XmlNode | undefined, name: string) =>
  node?.children.find((child) => child.name === name);
