/**
 * Reads an image's size from its header bytes, without decoding it: a PNG has it at a fixed place,
 * while a JPEG must be walked segment by segment.
 */
const PNG = 0x89504e47;
const JPEG = 0xffd8;

function jpegSize(data: Buffer) {
  // Starts behind the two opening bytes. A segment's length excludes its marker: length 16 at 2
  // leads to 20.
  for (let at = 2; at + 9 < data.length; at += 2 + data.readUInt16BE(at + 2)) {
    const marker = data.readUInt16BE(at);
    // These three markers lie in the range of the frame headers but hold no size.
    const isFrame =
      marker >= 0xffc0 && marker <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(marker);
    if (isFrame) return { width: data.readUInt16BE(at + 7), height: data.readUInt16BE(at + 5) };
  }
  return undefined;
}

/** The size of a PNG or JPEG in pixels; undefined for anything else. */
export function imageSizeOf(data: Buffer): { width: number; height: number } | undefined {
  // A PNG's height ends at byte 24.
  if (data.length < 24) return undefined;
  if (data.readUInt32BE(0) === PNG) {
    return { width: data.readUInt32BE(16), height: data.readUInt32BE(20) };
  }
  return data.readUInt16BE(0) === JPEG ? jpegSize(data) : undefined;
}
