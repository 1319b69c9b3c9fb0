const names: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** A text as a page shows it: what looks like markup stays text. Missing values are empty. */
export const escapeHtml = (value: unknown) =>
  String(value ?? '').replace(/[&<>"']/g, character => names[character]);
