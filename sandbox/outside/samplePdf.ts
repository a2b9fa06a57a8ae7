/** Text in the encoding of the Chinese font that every PDF reader has. */
const encoded = (text: string) =>
  Array.from({ length: text.length }, (_, index) =>
    text.charCodeAt(index).toString(16).padStart(4, '0'),
  ).join('')

const TOP = 760

/** A page of text as a PDF: a large first line, then smaller ones. */
export function samplePdf([title = '', ...lines]: string[]): string {
  // Positions count from the bottom of the page: the title stands at 760, the first line at 716,
  // the next at 692.
  const shown = [
    `BT /F1 20 Tf 60 ${TOP} Td <${encoded(title)}> Tj ET`,
    ...lines.map(
      (line, index) => `BT /F1 12 Tf 60 ${TOP - 44 - index * 24} Td <${encoded(line)}> Tj ET`,
    ),
  ].join('\n')
  // An object's number is its place in this list plus one, so references such as "4 0 R" depend on
  // the order.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${shown.length} >>\nstream\n${shown}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> /FontDescriptor 7 0 R >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  const places: number[] = []
  let file = '%PDF-1.4\n'
  for (const [index, object] of objects.entries()) {
    // Noted before the object is added, so it is the object's start: 9 for the first. Characters
    // equal bytes because the text is ASCII throughout.
    places.push(file.length)
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
  }
  // Each entry must be exactly 20 bytes, space and line break included.
  const table = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('')
  // file.length is where xref begins; the size of 8 includes the free entry 0.
  return `${file}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
}
