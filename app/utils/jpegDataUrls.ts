const prefix = 'data:image/jpeg;base64,';

/**
 * A photo as the back end takes it within a JSON body; empty text for none. Checks have a blank after the comma,
 * the closing of a defect has none.
 */
export const toJpegDataUrl = (photo: string | null | undefined, blank: ' ' | '' = ' '): string =>
  !photo || photo.includes('data:image/jpeg;base64') ? (photo ?? '') : prefix + blank + photo;

/** A photo of `toJpegDataUrl` as an address for an image: phones don't read past the blank. */
export const addressOfPhoto = (photo: string) => photo.replace(`${prefix} `, prefix);
