interface ImageRequest {
  imagePath: string;
  options: { width?: number; height?: number; rotation?: number | null; platform?: string };
}

/** Asks the image host for a size, a turn and a format, such as "…=w118-h118-r90-c-rw". */
export function imageUrlBuilder({ imagePath, options }: ImageRequest): string {
  const { width, height, rotation, platform } = options;
  const wishes = [
    width && `w${Math.floor(width)}`,
    height && `h${Math.floor(height)}`,
    rotation && `r${rotation}`,
    width === height && 'c',
    platform === 'android' ? 'rw' : 'rj',
  ];
  return `${imagePath}=${wishes.filter(Boolean).join('-')}`;
}
