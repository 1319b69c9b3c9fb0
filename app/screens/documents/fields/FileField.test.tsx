import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { pickDocuments } from '@/platform/documents';
import type { UploadFile } from '@/utils/formParts';

import { FileField } from './FileField';

jest.mock('@/platform/documents', () => ({ pickDocuments: jest.fn() }));

/** A form with a file and its date. */
function Form({ onPicking }: { onPicking: (isPicking: boolean) => void }) {
  const [form, setForm] = useState<{ day: string; file: UploadFile[] }>({ day: 'no day', file: [] });
  return (
    <>
      <Text onPress={() => setForm({ ...form, day: '05/03/2025' })}>{form.day}</Text>
      <FileField
        files={form.file}
        onChange={file => setForm({ ...form, file })}
        showMessage={jest.fn()}
        onPicking={onPicking}
      />
    </>
  );
}

test('what is entered while a paper is copied stays, and the form knows that it has to wait', async () => {
  let copied!: (files: UploadFile[]) => void;
  jest.mocked(pickDocuments).mockReturnValue(new Promise(resolve => (copied = resolve)));
  const onPicking = jest.fn();
  render(<Form onPicking={onPicking} />);
  fireEvent.press(screen.getByLabelText('Select Document'));
  fireEvent.press(screen.getByText('no day'));
  await act(async () => copied([{ uri: 'file:///1f.pdf', name: 'MOT.pdf', type: 'application/pdf' }]));
  screen.getByText('MOT.pdf');
  screen.getByText('05/03/2025');
  expect(onPicking.mock.calls).toEqual([[true], [false]]);
});
