import sharp, { type Sharp } from 'sharp';

/** The size of each picture of a film, and how many stand in a row of its sheet. */
export const filmed = { width: 300, height: 534 };
const columns = 6;

export async function contactSheet(pictures: Buffer[]): Promise<Sharp> {
  const { width, height } = await sharp(pictures[0]).metadata();
  const rows = Math.ceil(pictures.length / columns);
  const places = pictures.map((input, index) => ({
    input,
    left: (index % columns) * width,
    top: Math.floor(index / columns) * height,
  }));
  const sheet = { width: width * Math.min(columns, pictures.length), height: height * rows };
  return sharp({ create: { ...sheet, channels: 3, background: '#000000' } }).composite(places);
}
