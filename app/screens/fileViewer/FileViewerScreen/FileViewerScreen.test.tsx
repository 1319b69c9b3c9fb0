import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { FileViewerParams } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { downloadFileAnyFile } from '@/platform/downloads';
import type { PdfViewProps } from '@/platform/PdfView';
import { toasts } from '@/platform/toasts';

import { FileViewerScreen } from '.';

jest.mock('@/platform/downloads', () => ({ downloadFileAnyFile: jest.fn() }));
jest.mock('@/platform/PdfView', () => {
  const { Text } = jest.requireActual('react-native');
  return {
    PdfView: ({ uri, isFresh, onError }: PdfViewProps) => (
      <Text onPress={onError}>
        {isFresh ? 'fresh PDF' : 'PDF'} {uri}
      </Text>
    ),
  };
});
jest.mock('@/platform/ZoomableImage', () => {
  const { Text } = jest.requireActual('react-native');
  return { ZoomableImage: ({ uri }: { uri: string }) => <Text>picture {uri}</Text> };
});

beforeEach(() => jest.useFakeTimers());

const open = (params: FileViewerParams) => render(<FileViewerScreen route={{ params }} />);
const buttons = () =>
  ['Previous', 'Next', 'PMI Sheet'].filter(name => screen.queryByRole('button', { name }) !== null);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const lastToast = () => {
  const [toast] = toasts.get();
  return 'text' in toast ? toast.text : undefined;
};

test('files are paged one at a time, each after a pause', () => {
  open({
    paths: ['https://files.test/front.PDF', 'https://files.test/side.png', 'sheet.pdf?token=1'],
    heading: 'Inspection sheets of AB12',
    onLastButton: 'PMI Sheet',
  });
  screen.getByText('Inspection sheets of...');
  screen.getByText('PDF https://files.test/front.PDF');
  expect(buttons()).toEqual(['Next']);

  press('Next');
  act(() => jest.advanceTimersByTime(1499));
  screen.getByText('PDF https://files.test/front.PDF');
  press('Next');
  act(() => jest.advanceTimersByTime(1));
  screen.getByText('picture https://files.test/side.png');
  expect(buttons()).toEqual(['Previous', 'PMI Sheet']);

  press('PMI Sheet');
  act(() => jest.advanceTimersByTime(1500));
  // The sheet may have been edited, so it is loaded again although its address is the same.
  screen.getByText('fresh PDF sheet.pdf?token=1');
  expect(buttons()).toEqual(['Previous']);
});

test('says that a document can’t be had, and asks for it again', () => {
  open({ paths: ['https://files.test/sheet.pdf'] });
  fireEvent.press(screen.getByText('PDF https://files.test/sheet.pdf'));
  screen.getByText('This document could not be loaded');
  press('Refresh');
  screen.getByText('fresh PDF https://files.test/sheet.pdf');
});

test('a download says how it went', async () => {
  open({ paths: ['https://files.test/a.docx'] });
  await act(async () => press('Download'));
  expect(lastToast()).toBe('File downloaded successfully!');

  jest.mocked(downloadFileAnyFile).mockRejectedValueOnce(new Error('Download failed'));
  await act(async () => press('Download'));
  expect(lastToast()).toBe('Download failed. Please try again.');
});

test.each([
  ['no file', [], false],
  ['a file that is none', ['null'], true],
])('%s: nothing to see', (_, paths, hasButton) => {
  open({ paths });
  screen.getByText('No File Exists');
  expect(buttons()).toEqual([]);
  expect(screen.queryByRole('button', { name: 'Download' }) !== null).toBe(hasButton);
  if (!hasButton) return;
  press('Download');
  expect(showAlert).toHaveBeenCalledWith('Alert', 'No Download Available');
});
