/** The other page gets no way back into this one. */
export const goToUrl = (url: string): void => void window.open(url, '_blank', 'noopener');

/** Does nothing in a browser without a share sheet. */
export const shareText = (text: string, title?: string): void =>
  void navigator.share?.({ text, title }).catch(() => undefined);

/** Positions are shared from phones only, whose own map opens them. */
export function shareMapByLatLng(_lat: number | string, _lng: number | string): void {}
