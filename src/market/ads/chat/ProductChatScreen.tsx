import { useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { usePillShown } from '#/shell/NetworkStatus';
import { IconButton } from '#/ui/IconButton';
import { LoadFailed } from '#/ui/LoadFailed';
import { Screen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { AdPicture } from '../AdCard';
import { groupedPrice } from '../adTexts';
import { pageAfter } from '../listingApi';
import { Bubble } from './Bubble';
import { fetchMessages } from './chatApi';
import { ChatFailed } from './ChatSheet';
import { MessageField } from './MessageField';
import type { Product, ProductChatMessage } from './records';

export default function ProductChatScreen({ route, navigation }: ScreenProps<'ProductChatScreen'>) {
  const parties = route.params;
  const pillShown = usePillShown();
  const scroll = useRef<FlatList>(null);
  const [product, setProduct] = useState<Product>();
  const chat = usePagedList<ProductChatMessage>({
    name: ['adChatPages', parties],
    gcTime: 0,
    idOf: (message) => message._id,
    async load(next = 1, signal) {
      const page = Number(next);
      const answer = await fetchMessages(parties, signal, page);
      if (page === 1) setProduct(answer.product);
      return { rows: answer.messages, next: pageAfter(page, answer.totalPages) };
    },
  });

  const showSent = () => {
    // First: at the far end the shorter list would ask for its next page at once.
    scroll.current?.scrollToOffset({ offset: 0, animated: false });
    void chat.reload();
  };

  return (
    <Screen
      header={<ChatHeader product={product} onBack={() => navigation.goBack()} />}
      footer={<MessageField parties={parties} onSent={showSent} />}
    >
      {chat.status === 'loading' ? <Spinner style={styles.whole} /> : null}
      {chat.status === 'failed' ? <LoadFailed error={chat.error} onRetry={chat.retry} /> : null}
      {chat.status === 'ready' ? (
        <>
          {chat.moreFailed ? <ChatFailed onRetry={chat.retry} /> : null}
          <FlatList
            inverted
            ref={scroll}
            data={chat.rows}
            keyExtractor={(message) => message._id}
            renderItem={({ item }) => <Bubble message={item} viewerId={parties.userId} />}
            initialNumToRender={20}
            onEndReached={chat.more}
            onEndReachedThreshold={0.2}
            ListFooterComponent={
              chat.ended ? null : (
                <ActivityIndicator animating={chat.loadingMore} color={D.primary} style={styles.older} />
              )
            }
            keyboardShouldPersistTaps="handled"
            style={styles.whole}
            contentContainerStyle={[styles.messages, pillShown && styles.abovePill]}
          />
        </>
      ) : null}
    </Screen>
  );
}

/** The ad that the conversation is about, once it is known. */
const ChatHeader = ({ product, onBack }: { product?: Product; onBack: () => void }) => (
  <View style={styles.header}>
    <IconButton icon="arrow-back" label="Back" onPress={onBack} />
    {product ? (
      <>
        <AdPicture ad={product} style={styles.picture} />
        <View style={styles.whole}>
          <UserText accessibilityRole="header" numberOfLines={1} style={D.font.name}>
            {product.shortTitle}
          </UserText>
          <UserText numberOfLines={1} style={styles.price}>
            {groupedPrice(product)}
          </UserText>
        </View>
      </>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  messages: { paddingVertical: D.space.sm },
  // The list is upside down.
  abovePill: { paddingTop: 56 },
  older: { height: 44 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    height: 64,
    paddingHorizontal: D.space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  picture: { width: 46, height: 46, borderRadius: D.radius.md },
  price: { ...D.font.action, color: D.primary, marginTop: 1 },
});
