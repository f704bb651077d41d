import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { HttpError } from '#/core/net/http';
import { queryClient } from '#/core/query';
import { UserProvider } from '#/core/session/UserProvider';
import { useServerData } from '#/core/useServerData';
import { Loaded } from './Loaded';

/** Each call to the server waits here until the test answers it. */
let waiting: { answer: (balance: string) => void; fail: (error: Error) => void }[] = [];
const load = () => new Promise<string>((answer, fail) => waiting.push({ answer, fail }));

function Balance() {
  const balance = useServerData({ name: ['balance'], load });
  return (
    <>
      <Text onPress={() => void balance.reload()}>Reload</Text>
      <Loaded from={balance}>{(amount) => <Text>{amount}</Text>}</Loaded>
      {balance.error ? <Text>Not up to date</Text> : null}
    </>
  );
}

async function call(index: number) {
  await expect.poll(() => waiting[index]).toBeDefined();
  return waiting[index];
}

beforeEach(() => {
  waiting = [];
  queryClient.clear();
  render(
    <QueryClientProvider client={queryClient}>
      <UserProvider>
        <Balance />
      </UserProvider>
    </QueryClientProvider>,
  );
});

test('a first load that fails says why, and offers another try; a later one leaves what is shown', async () => {
  (await call(0)).fail(new HttpError('Status 403', 403, { message: 'Your account is closed' }));
  await screen.findByText('Your account is closed');
  fireEvent.click(await screen.findByText('Try again'));
  (await call(1)).answer('AED 20');
  await screen.findByText('AED 20');
  fireEvent.click(screen.getByText('Reload'));
  (await call(2)).fail(new HttpError('Network error'));
  await screen.findByText('Not up to date');
  expect(screen.queryByText('AED 20')).not.toBeNull();
});

test('a reload during the first load asks anew, and its answer wins', async () => {
  const first = await call(0);
  fireEvent.click(screen.getByText('Reload'));
  (await call(1)).answer('AED 70');
  await screen.findByText('AED 70');
  await act(async () => first.answer('AED 20'));
  expect(queryClient.getQueryData(['', 'balance'])).toBe('AED 70');
});
