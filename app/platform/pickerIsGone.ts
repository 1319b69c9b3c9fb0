import { Platform } from 'react-native';

import { windowsAreGone } from './windowTurns';

const closingMs = 600;

/** Settles once the system's picker has closed: until then an iPhone opens no other window. */
export const pickerIsGone = async () =>
  Platform.OS === 'ios' && new Promise(resolve => setTimeout(resolve, closingMs));

/** The camera or gallery that stands on a window of an iPhone, until its photo is where it was taken for. */
let picker: Promise<unknown> | undefined;
export const openPickerIsDone = () => picker;

/**
 * Has `withoutWindows` wait for a photo: an iPhone would close the picker in the place of the window below it. Without one,
 * nothing waits: a large video may take minutes to be copied, and a camera that was refused never ends.
 */
export function aboveWindows<Photo>(taking: Promise<Photo>): Promise<Photo> {
  if (Platform.OS !== 'ios') return taking;
  const done = Promise.race([taking, windowsAreGone()])
    .then(pickerIsGone, pickerIsGone)
    .finally(() => {
      if (picker === done) picker = undefined;
    });
  picker = done;
  return taking;
}
