/** The system shows notifications itself. */
export const NotificationHost = () => null;
