import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';

import { images } from '@/assets/images';

import { BaseImage } from './BaseImage';

const source = () => screen.UNSAFE_getByType(Image).props.source;

test('the camera picture stands in for a photo that fails to load, and for that one only', () => {
  const { rerender } = render(<BaseImage source={{ uri: 'https://media.test/gone.jpg' }} />);
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(source()).toBe(images.camera);

  rerender(<BaseImage source={{ uri: 'https://media.test/there.jpg' }} />);
  expect(source()).toEqual({ uri: 'https://media.test/there.jpg' });

  rerender(<BaseImage source={{ uri: '' }} />);
  expect(source()).toBe(images.camera);
});
