const texts: Record<number, string | undefined> = { 0: 'inactive', 1: 'active' };

/** The word by which lists are asked for active or inactive records. */
export const statusText = (status: number | null | undefined) => texts[status ?? -1];
