import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { Screen } from '#/ui/Screen';
import { Bars } from '../actions/Bars';
import { MessageActions } from '../actions/MessageActions';
import type { ChatInfo } from '../chatParams';
import { Composer } from '../compose/Composer';
import type { ChatKey } from '../store/serverMessage';
import { ChatContext, createChat } from './chat';
import { ChatHeaders } from './ChatHeaders';
import { createHistory } from './history';
import { Messages } from './Messages';
import { useOpenChat } from './useOpenChat';

function OpenChat({ userinfo, ...key }: ChatKey & { userinfo?: ChatInfo }) {
  const [chat] = useState(() => createChat(key, userinfo));
  const [history] = useState(() => createHistory(chat));
  useOpenChat(chat, history);
  return (
    <ChatContext value={chat}>
      <Screen header={<ChatHeaders />}>
        <Messages history={history} />
        {chat.deserted ? <Bars /> : <Composer />}
      </Screen>
      <MessageActions />
    </ChatContext>
  );
}

export default function ChatDetails({ route: { params } }: ScreenProps<'ChatDetails'>) {
  const { user } = useUser();
  const { partner, userinfo } = params;
  const me = user?._id ?? params.me ?? '';
  const type = params.type ?? userinfo?.type ?? 'private';
  // Another partner starts with an empty list.
  return <OpenChat key={`${me} ${partner} ${type}`} me={me} partner={partner} type={type} userinfo={userinfo} />;
}
