const texts: Record<number, string | undefined> = { 0: 'inactive', 1: 'active' };

/** How the lists of accounts are asked for those in use or out of use. */
export const statusText = (status: number | null | undefined) => texts[status ?? -1];
