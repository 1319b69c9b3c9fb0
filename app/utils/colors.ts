/** A translucent tint of a colour. Anything but a hexadecimal colour counts as black. */
export function hexToRgba(hex: string, alpha?: number): string {
  if (typeof alpha !== 'number' || !(alpha >= 0 && alpha <= 1)) return '';
  const [digits] = /^[\da-f]+/i.exec(hex.replace('#', '')) ?? ['0'];
  const value = parseInt(digits, 16);
  return `rgba(${(value >> 16) & 255}, ${(value >> 8) & 255}, ${value & 255}, ${alpha})`;
}

const randomLightChannel = () => 100 + Math.floor(Math.random() * 156);

/** Another light colour on every call: backgrounds of avatars. */
export function getRandomLightColorWithOpacity(alpha = 1): string {
  const channels = [randomLightChannel(), randomLightChannel(), randomLightChannel()];
  return `rgba(${channels.join(', ')}, ${Math.min(Math.max(alpha, 0), 1)})`;
}
