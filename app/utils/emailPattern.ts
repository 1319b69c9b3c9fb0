const run = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const localPart = String.raw`(${run}(\.${run})*|".+")`;
const domain = String.raw`(\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|([A-Za-z\d-]+\.)+[A-Za-z]{2,})`;

/** Any e-mail address that an account may have. */
export const emailPattern = new RegExp(`^${localPart}@${domain}$`);

/** Stricter, for accounts that are made for others: at the sign-up, people enter their own address. */
export const newAccountEmailPattern = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;
