/** Whether a version is older than another. The first three parts count: "12.9.25" is older than "12.10". */
export function isOlderVersion(version: string, than: string): boolean {
  const [own, other] = [version, than].map(text => text.split('.').map(part => parseInt(part, 10) || 0));
  for (let part = 0; part < 3; part++) {
    const difference = (own[part] ?? 0) - (other[part] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
