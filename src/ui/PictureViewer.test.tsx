import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { PictureViewer } from './PictureViewer';

test('opens at the chosen picture, and the caller’s controls follow the one shown', async () => {
  const onClose = vi.fn();
  const pictures = ['/a.jpg', '/b.jpg', <Text key="clip">A clip</Text>];
  render(
    <PictureViewer pictures={pictures} first={1} onClose={onClose} footer={(at) => <Text>{`Save ${at}`}</Text>} />,
  );
  await expect.poll(() => document.querySelector('img[src$="/b.jpg"]')).not.toBeNull();
  await screen.findByText('Save 1');
  expect(screen.queryByText('A clip')).toBeNull();
  fireEvent.click(screen.getByLabelText('Next'));
  for (const text of ['3 / 3', 'Save 2', 'A clip']) await screen.findByText(text);
  expect(screen.queryByLabelText('Next')).toBeNull();
  fireEvent.click(screen.getByLabelText('Close'));
  expect(onClose).toHaveBeenCalledOnce();
});
