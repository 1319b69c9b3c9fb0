import { checkFileTypeFromUrl, isMediaType } from './fileTypes';

test.each([
  ['https://files.test/uploads/sheet.pdf', 'document', 'pdf'],
  ['https://files.test/uploads/SHEET.PDF', 'document', 'pdf'],
  ['https://files.test/sheet.pdf?name=front.jpg', 'document', 'pdf'],
  ['blob:https://app.test/9f8b-41#front%20axle.v2.jpeg', 'image', 'jpeg'],
  [' uploads/walk.around.MOV ', 'video', 'mov'],
])('%s is a file of the kind %s', (address, type, ext) => {
  expect(checkFileTypeFromUrl(address)).toEqual({ isValid: true, type, ext });
});

test.each([undefined, null, 7, '', '  ', 'null', 'undefined', 'https://files.test/uploads/sheet'])(
  '%p names no file',
  address => expect(checkFileTypeFromUrl(address)).toEqual({ isValid: false, type: 'unknown' }),
);

test('an extension that no screen can use is told, but not valid', () => {
  expect(checkFileTypeFromUrl('setup.exe')).toEqual({ isValid: false, type: 'unknown', ext: 'exe' });
});

test.each([
  ['https://chat.test/voice.M4A', 'audio'],
  ['https://chat.test/card.ddd', 'document'],
  ['https://chat.test/clip.mkv', 'video'],
  ['https://chat.test/photo.webp', 'image'],
  ['https://chat.mp4/photo', 'unknown'],
  ['', 'unknown'],
  [undefined, 'unknown'],
])('the chat takes %s for %s', (address, kind) => expect(isMediaType(address)).toBe(kind));
