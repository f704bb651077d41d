import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';

interface ListEndProps {
  loading: boolean;
  failed: boolean;
  ended: boolean;
  onRetry: () => void;
  onRefresh: () => void;
}

/** Below the last post. Always of one height: a list that grows here would report its end again. */
export function ListEnd({ loading, failed, ended, onRetry, onRefresh }: ListEndProps) {
  return (
    <View style={styles.box}>
      {loading ? (
        <ActivityIndicator color={D.primary} />
      ) : failed || ended ? (
        <>
          <Text style={styles.title}>{failed ? "Couldn't load more posts" : "You're all caught up"}</Text>
          {failed ? (
            <Button title="Try again" variant="outline" onPress={onRetry} />
          ) : (
            <Button title="Refresh" variant="outline" onPress={onRefresh} />
          )}
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 132, alignItems: 'center', justifyContent: 'center', gap: D.space.md },
  title: { ...D.font.name, color: D.textSecondary },
});
