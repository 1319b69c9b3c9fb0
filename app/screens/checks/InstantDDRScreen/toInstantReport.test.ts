import { toInstantReport } from './toInstantReport';

const draft = {
  odometer_reading: '120900',
  vehicle_id: 7,
  trailer_no: 'TR55',
  trailer_image: 'trailer.jpg',
  adblue_level: '57',
  fuel_level: '80',
};
const photo = (uri: string, name: string) => ({ uri, name, type: 'image/jpeg' });

test('keeps each photo with its defect, and all parts in their order', () => {
  const defects = [
    { question: 'Horn', answer: 'Silent' },
    { question: 'Mirrors', answer: 'Cracked', image: 'mirror.jpg' },
    { question: 'Lights', answer: 'Dim' },
  ];
  expect(toInstantReport({ ...draft, questions: defects })).toEqual([
    ['odometer_reading', '120900'],
    ['vehicle_id', '7'],
    ['trailer_no', 'TR55'],
    ['adblue_level', '57'],
    ['fuel_level', '80'],
    ['trailer_image', photo('trailer.jpg', 'Imagetrailer.jpg')],
    ['question[0]', 'Horn'],
    ['answer[0]', 'Silent'],
    ['question[1]', 'Mirrors'],
    ['answer[1]', 'Cracked'],
    ['image[1]', photo('mirror.jpg', 'reportImage1.jpg')],
    ['question[2]', 'Lights'],
    ['answer[2]', 'Dim'],
  ]);
});

test('says that a trailer has no photo', () =>
  expect(toInstantReport({ ...draft, trailer_image: '' }).at(-1)).toEqual(['trailer_image', '']));
