import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import ImageGallery from './ImageGallery';

const names = ['1.jpg', '2.jpg', '3.jpg', '4.jpg', '5.jpg', '6.jpg', 'clip.MP4'];

test('three tiles lead to all pictures, one after the other; a clip among them plays', async () => {
  render(<ImageGallery pictures={names.map((url) => ({ url }))} />);
  expect(screen.getAllByLabelText(/^Photo/)).toHaveLength(3);
  fireEvent.click(screen.getByText('+4'));
  expect(await screen.findByText('3 / 7')).toBeTruthy();
  for (let page = 4; page <= 7; page += 1) fireEvent.click(screen.getByLabelText('Next'));
  expect(screen.getByText('7 / 7')).toBeTruthy();
  expect(screen.queryByLabelText('Next')).toBeNull();
  expect(document.querySelector('video')).toMatchObject({ controls: true, loop: true });
  fireEvent.click(screen.getByLabelText('Previous'));
  expect(document.querySelector('video')).toBeNull();
  fireEvent.click(screen.getByLabelText('Close'));
  expect(screen.queryByText('6 / 7')).toBeNull();
});
