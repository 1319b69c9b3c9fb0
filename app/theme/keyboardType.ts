/** The keyboards that text inputs ask for. */
export const KeyboardType = {
  default: 'default',
  numeric: 'numeric',
  emailAddress: 'email-address',
  numberPad: 'number-pad',
} as const;
