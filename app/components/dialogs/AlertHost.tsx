/** The system shows alerts itself. */
export const AlertHost = () => null;
