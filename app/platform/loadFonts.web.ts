/**
 * The files are addresses here. The package for phones would find out by measuring texts when a font shows: that takes
 * longer than anything else before the login.
 */
export async function loadFonts(files: Record<string, unknown>): Promise<void> {
  const faces = Object.entries(files).map(([family, address]) => new FontFace(family, `url(${address})`));
  await Promise.all(faces.map(async face => document.fonts.add(await face.load())));
}
