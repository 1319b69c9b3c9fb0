/** A phone reaches a stand-in on this machine through `adb reverse tcp:4000 tcp:4000`; the iOS simulator without it. */
export const standInOrigin = 'http://127.0.0.1:4000';
