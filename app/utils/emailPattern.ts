const run = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const localPart = String.raw`(${run}(\.${run})*|".+")`;
const domain = String.raw`(\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|([A-Za-z\d-]+\.)+[A-Za-z]{2,})`;

/** Any e-mail address that an account may have. */
export const emailPattern = new RegExp(`^${localPart}@${domain}$`);
