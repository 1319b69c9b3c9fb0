import { appConstants } from '@/constants/appConstants';

import { greetings } from './aiTypoGraphy';
import { isImageURL, isSentence, parseStringData, picturesIn } from './answers';

test.each([
  ['Hello!,How can I assist you?', true],
  ['hello!,How can I assist you?', false],
  ['Hello! ,How can I assist you?', false],
  ['Hello Claire , Ruvo is Drovik’s AI and is here to help you navigate your compliance requirements!', true],
  ['Hello Tom , Ruvo is Drovik’s AI and is here to help you navigate your compliance requirements!', false],
])('"%s" is a sentence: %p', (text, expected) => expect(isSentence(text, 'Claire')).toBe(expected));

test('the known sentences keep their odd blanks and apostrophes', () => {
  expect(greetings.has('Good morning!, How can I assist you?')).toBe(true);
  expect([...greetings].filter(text => text.startsWith(' '))).toHaveLength(1);
  expect([...greetings].filter(text => text.includes('’')).length).toBeGreaterThan(2);
});

test('an answer becomes rows of cells, empty ones included', () =>
  expect(parseStringData('YJ21 KLM , 1,200,,\r\nall\n')).toEqual([
    ['YJ21 KLM', '1', '200', '', ''],
    ['all'],
    [''],
  ]));

test.each([
  ['HTTPS://a.example/truck.PNG', true],
  ['https://a.example/1.jpg https://a.example/2.jpg', true],
  ['https://a.example/truck.png?size=2', false],
  ['see https://a.example/truck.png', false],
])('%s is a picture: %p', (cell, expected) => expect(isImageURL(cell)).toBe(expected));

const { server } = appConstants;
const host = server.replace('http://', '');
test.each([
  ['a picture of the app’s own', `${server}/uploads/truck.png`, [`${server}/uploads/truck.png`]],
  ['two of them', `${server}/1.jpg ${server}/2.jpg`, [`${server}/1.jpg`, `${server}/2.jpg`]],
  ['one beside a stranger’s', `${server}/1.jpg https://a.example/2.jpg`, []],
  ['an address without a scheme behind one', `${server}/1.jpg //a.example/2.jpg`, []],
  ['a stranger’s', 'https://a.example/YJ21KLM.png', []],
  ['a host that begins like the own', `${server}.a.example/1.png`, []],
  ['a user who is called like it', `${server}@a.example/1.png`, []],
  ['the same, as iPhones read it', `http://${host}\\@a.example/1.png`, [`${server}/@a.example/1.png`]],
])('%s', (_, cell, pictures) => expect(picturesIn(cell)).toEqual(pictures));
