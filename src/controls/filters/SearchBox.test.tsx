import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '../../core/translator';
import { SearchBox } from './SearchBox';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

function List({ onSearch }: { onSearch: (text: string) => void }) {
  const [name, setName] = useState('');
  const search = (text: string) => {
    onSearch(text);
    setName(text);
  };
  return (
    <>
      <SearchBox value={name} onSearch={search} />
      <button type="button" onClick={() => setName('Lyon')}>
        Elsewhere
      </button>
    </>
  );
}

function openBox() {
  const onSearch = vi.fn();
  render(<List onSearch={onSearch} />);
  const box = screen.getByRole<HTMLInputElement>('textbox');
  const type = (value: string) => fireEvent.change(box, { target: { value } });
  return { box, type, onSearch };
}

test('typing searches once, when the user pauses', () => {
  const { type, onSearch } = openBox();
  type('n');
  vi.advanceTimersByTime(600);
  type(' no');
  vi.advanceTimersByTime(699);
  expect(onSearch).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onSearch.mock.calls).toEqual([['no']]);
});

test('enter searches at once, and clearing finds everything again', () => {
  const { box, type, onSearch } = openBox();
  type('noël');
  fireEvent.keyDown(box, { key: 'Enter' });
  fireEvent.click(screen.getByRole('button', { name: 'Effacer' }));
  vi.runAllTimers();
  expect(onSearch.mock.calls).toEqual([['noël'], ['']]);
  expect(box.value).toBe('');
});

test('a pause between two words keeps the blank; a search from elsewhere takes the place of the text', () => {
  const { box, type, onSearch } = openBox();
  type('petite ');
  fireEvent.keyDown(box, { key: 'Enter' });
  expect(box.value).toBe('petite ');
  fireEvent.click(screen.getByText('Elsewhere'));
  vi.runAllTimers();
  expect(box.value).toBe('Lyon');
  expect(onSearch.mock.calls).toEqual([['petite']]);
});
