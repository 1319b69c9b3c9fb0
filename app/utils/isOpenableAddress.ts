/** Web pages, calls and mails. Addresses come from servers too: none may run a script or command another app. */
export const isOpenableAddress = (address: string) => /^(https?|tel|mailto):/i.test(address);
