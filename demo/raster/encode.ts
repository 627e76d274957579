/*
 * Encodes painted bitmaps as files: one as a PNG in full colour, or several as an endless GIF. The
 * GIF is limited to a palette, which is counted from the first frame. Each frame's pixels are then
 * replaced by places in that palette, compressed, and wrapped in the format's blocks. Counting and
 * replacing both go by stretches of equal pixels, which spares work on flat drawings.
 */
import { crc32, deflateSync } from 'node:zlib'
import type { Bitmap } from './paint.ts'

function bigEndian(number: number) {
  const bytes = Buffer.alloc(4)
  bytes.writeUInt32BE(number)
  return bytes
}

/**
 * The length counts the content without the four letters of the type, hence the 4 taken off, while
 * the checksum covers both. `IEND` has no content and so a length of 0.
 */
function chunk(type: string, ...content: Uint8Array[]) {
  const body = Buffer.concat([Buffer.from(type), ...content])
  return [bigEndian(body.length - 4), body, bigEndian(crc32(body))]
}

export function png({ width, height, pixels }: Bitmap): Buffer {
  const length = width * 3
  // Each row begins with the number of its filter, 0 for none.
  const rows = Buffer.alloc((length + 1) * height)
  // The extra 1 leaves each row's filter byte at the 0 that `alloc` gave it. At a width of 2, row
  // 1 is read from byte 6 and written from byte 8.
  for (let y = 0; y < height; y++)
    rows.set(pixels.subarray(y * length, (y + 1) * length), y * (length + 1) + 1)
  // 8 bits for each channel, colour type 2 for RGB, then the standard compression and filtering,
  // and no interlacing.
  const eightBitsOfRgb = Buffer.from([8, 2, 0, 0, 0])
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    ...chunk('IHDR', bigEndian(width), bigEndian(height), eightBitsOfRgb),
    ...chunk('IDAT', deflateSync(rows, { level: 4 })),
    ...chunk('IEND'),
  ])
}

/**
 * Must be a power of two, because its logarithm goes into the header and the LZW data.
 */
const COLOURS = 128

const channels = (colour: number) => [colour >> 16, (colour >> 8) & 255, colour & 255]

/**
 * The squares are left without a root, since distances are only compared with each other.
 */
function distance(one: number, other: number) {
  let sum = 0
  for (let shift = 0; shift < 24; shift += 8) sum += (((one >> shift) & 255) - ((other >> shift) & 255)) ** 2
  return sum
}

/** Calls back for each stretch of pixels of one colour: flat drawings have long ones. */
function eachStretch({ pixels }: Bitmap, take: (colour: number, from: number, to: number) => void) {
  // Positions count pixels, not bytes, and `to` is the first pixel after the stretch. Stretches
  // run on across the ends of rows.
  const colourAt = (at: number) => (pixels[at * 3]! << 16) | (pixels[at * 3 + 1]! << 8) | pixels[at * 3 + 2]!
  for (let from = 0, to = 0; from < pixels.length / 3; from = to) {
    const colour = colourAt(from)
    while (to < pixels.length / 3 && colourAt(to) === colour) to++
    take(colour, from, to)
  }
}

/** The most frequent colours do for all. */
function paletteOf(bitmap: Bitmap) {
  const counts = new Map<number, number>()
  eachStretch(bitmap, (colour, from, to) => counts.set(colour, (counts.get(colour) ?? 0) + to - from))
  const frequent = [...counts].sort((a, b) => b[1] - a[1])
  // A drawing with fewer colours is filled up with black, as the file must hold exactly as many
  // entries as its header promises.
  return Array.from({ length: COLOURS }, (_, index) => frequent[index]?.[0] ?? 0)
}

/** For each pixel the place of the nearest colour in the palette. */
function placesOf(bitmap: Bitmap, palette: number[]) {
  const places = new Uint8Array(bitmap.width * bitmap.height)
  // Starts with the palette's own colours and then also remembers each shade that was looked up,
  // so the search below runs once per shade.
  const known = new Map(palette.map((colour, place) => [colour, place]))
  eachStretch(bitmap, (colour, from, to) => {
    // The shades along edges are many, and needn't be told apart finely.
    const shade = known.has(colour) ? colour : colour & 0xf8f8f8
    if (!known.has(shade)) {
      const distances = palette.map(each => distance(each, shade))
      known.set(shade, distances.indexOf(Math.min(...distances)))
    }
    places.fill(known.get(shade)!, from, to)
  })
  return places
}

/** The format's LZW, in blocks of 255 bytes at most. */
function compressed(places: Uint8Array): number[] {
  const [CLEAR, END] = [COLOURS, COLOURS + 1]
  const bytes: number[] = []
  // Holds the code for a known run followed by one more place. 0 means there's none yet, which is
  // unambiguous because new codes begin at 130.
  const codes = new Uint16Array(4096 * COLOURS)
  let [newest, pending, bits] = [END, 0, 0]
  function write(code: number) {
    pending |= code << bits
    // A code is as wide as the newest one needs: 8 bits from 129, 9 from 256, 12 at most. Bits
    // fill each byte from its low end.
    for (bits += 32 - Math.clz32(newest); bits >= 8; bits -= 8, pending >>= 8) bytes.push(pending & 255)
  }

  write(CLEAR)
  let run = places[0]!
  // The run grows while the table knows it. The places 5 5 5 give the codes 5 and 130: the first
  // pair is unknown, so 5 is written and the pair becomes 130, which the next pair then finds.
  for (const place of places.subarray(1)) {
    const longer = codes[run * COLOURS + place]
    if (!longer) {
      write(run)
      // Codes have 12 bits at most, so a full table stays as it is and goes on being used.
      if (newest < 4095) codes[run * COLOURS + place] = ++newest
    }
    run = longer || place
  }
  write(run)
  write(END)
  bytes.push(pending, 0)

  // `splice` empties `bytes` on the way, but the number of blocks is fixed before: 600 bytes give
  // 255, 255 and 90.
  const blocks = Array.from({ length: Math.ceil(bytes.length / 255) }, () => bytes.splice(0, 255))
  return [Math.log2(COLOURS), ...blocks.flatMap(block => [block.length, ...block]), 0]
}

/** Plays the frames there and back without end, each standing for so many hundredths of a second. */
export function gif(frames: Bitmap[], delay: number): Buffer {
  // Needs at least one frame, and all frames must have the size of the first.
  const { width, height } = frames[0]!
  const size = [width & 255, width >> 8, height & 255, height >> 8]
  // One palette serves all frames. Colours that appear only in later ones are drawn in the nearest
  // of these.
  const palette = paletteOf(frames[0]!)
  const packed = frames.map(frame => Buffer.from(compressed(placesOf(frame, palette))))
  // Says that a palette for the whole file follows. Its size is given as a power of two less one:
  // 6 for 128 colours.
  const withPalette = 0xf0 + Math.log2(COLOURS) - 1
  // The way back leaves out both ends, or they'd stand twice as long: four frames play as 0 1 2 3
  // 2 1. The delay has a single byte here, so 255 is its limit.
  return Buffer.concat([
    Buffer.from('GIF89a'),
    Buffer.from([...size, withPalette, 0, 0, ...palette.flatMap(channels)]),
    Buffer.from('!\xff\x0bNETSCAPE2.0\x03\x01\0\0\0', 'latin1'),
    ...[...packed, ...packed.slice(1, -1).reverse()].flatMap(picture => [
      Buffer.from([0x21, 0xf9, 4, 0, delay, 0, 0, 0, 0x2c, 0, 0, 0, 0, ...size, 0]),
      picture,
    ]),
    Buffer.from(';'),
  ])
}
