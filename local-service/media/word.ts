/*
 * Writes a ZIP archive by hand, holding the parts that make up a small Word document. One loop
 * fills two lists: bodies with each file behind its header, and entries with the directory. place
 * follows the length of the bodies, so each entry can say where its file begins. The directory and
 * an end record close the archive.
 */
import { crc32 } from 'node:zlib';

const TYPES = [
  '<Types xmlns="http://schemas.openxmlformats.org/package/2006/content-types">',
  '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>',
  '<Override PartName="/word/document.xml" ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/>',
  '</Types>',
].join('');

const RELATIONS = [
  '<Relationships xmlns="http://schemas.openxmlformats.org/package/2006/relationships">',
  '<Relationship Id="r1" Type="http://schemas.openxmlformats.org/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/>',
  '</Relationships>',
].join('');

/**
 * `<` and `&` would break the XML, so each becomes a space.
 */
const documentOf = (lines: string[]) =>
  [
    '<w:document xmlns:w="http://schemas.openxmlformats.org/wordprocessingml/2006/main"><w:body>',
    ...lines.map((line) => `<w:p><w:r><w:t>${line.replace(/[<&]/g, ' ')}</w:t></w:r></w:p>`),
    '</w:body></w:document>',
  ].join('');

/** A Word document (.docx) with a few lines. It is an archive of three files without compression. */
export function word(...lines: string[]): Buffer {
  const files = {
    '[Content_Types].xml': TYPES,
    '_rels/.rels': RELATIONS,
    'word/document.xml': documentOf(lines),
  };
  const bodies: Buffer[] = [];
  const entries: Buffer[] = [];
  let place = 0;
  for (const [name, xml] of Object.entries(files)) {
    const bytes = Buffer.from(`<?xml version="1.0" encoding="UTF-8" standalone="yes"?>${xml}`);
    // The same description stands before each file, and in the list at the end.
    const about = Buffer.alloc(26);
    // Fields that aren't written stay 0 from alloc, among them the compression method, where 0
    // means stored.
    about.writeUInt16LE(20, 0);
    // 1 January 1980, the earliest date the format knows.
    about.writeUInt16LE(0x21, 8);
    about.writeUInt32LE(crc32(bytes), 10);
    // Both sizes are the same, since nothing is compressed.
    about.writeUInt32LE(bytes.length, 14);
    about.writeUInt32LE(bytes.length, 18);
    // Counts characters, which equals bytes as long as the names are ASCII.
    about.writeUInt16LE(name.length, 22);
    const body = Buffer.concat([Buffer.from('PK\x03\x04'), about, Buffer.from(name), bytes]);
    const rest = Buffer.alloc(14);
    // Must come before place moves on, as it is the start of this file.
    rest.writeUInt32LE(place, 10);
    entries.push(Buffer.concat([Buffer.from('PK\x01\x02\x14\x00'), about, rest, Buffer.from(name)]));
    bodies.push(body);
    place += body.length;
  }
  const list = Buffer.concat(entries);
  const end = Buffer.alloc(18);
  end.writeUInt16LE(entries.length, 4);
  end.writeUInt16LE(entries.length, 6);
  end.writeUInt32LE(list.length, 8);
  // By now place is the length of all bodies, which is where the directory starts.
  end.writeUInt32LE(place, 12);
  return Buffer.concat([...bodies, list, Buffer.from('PK\x05\x06'), end]);
}
