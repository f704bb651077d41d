import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';
import { Video, type VideoProgress } from '#/platform/Video';
import { IconButton } from '#/ui/IconButton';
import { adMedia, ctaLabel, type DeliveredAd, reportImpression, reportVideoProgress, trackAdEvent } from './adDelivery';
import { explainAd, openAd } from './ads/adActions';
import { adPlayback, adTimeLeft } from './inStreamAds';
import { overVideo } from './video/overVideo';

interface InStreamAdProps {
  ad: DeliveredAd;
  /** On screen, with the app in front. */
  active?: boolean;
  /** Over a video that fills the screen. */
  vertical?: boolean;
  /** The break is over, however it ended. */
  onFinished?: () => void;
  /** Something else is heard now. Without this the ad plays on silently. */
  onPause?: () => void;
}

/** An ad that covers the video it interrupts. */
export function InStreamAd({ ad, active = true, vertical = false, onFinished, onPause }: InStreamAdProps) {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const [{ position, duration, watched }, setWatch] = useState({ position: 0, duration: 0, watched: 0 });
  const [loading, setLoading] = useState(true);
  const [muted, setMuted] = useState(false);
  const [menuOpen, setMenuOpen] = useState(false);
  const [ended, setEnded] = useState(false);
  const over = useRef(false);
  const lastPosition = useRef<number>(undefined);
  const uri = adMedia(ad.media?.[0]);

  const end = () => {
    if (over.current) return;
    over.current = true;
    setEnded(true);
    onFinished?.();
  };

  const giveUp = useEffectEvent(end);
  useEffect(() => {
    if (!active || !loading) return;
    const timer = setTimeout(giveUp, uri ? 15_000 : 0);
    return () => clearTimeout(timer);
  }, [active, loading, uri]);

  useEffect(() => {
    if (!active) lastPosition.current = undefined;
  }, [active]);

  const progress = ({ currentTime, seekableDuration }: VideoProgress) => {
    if (!active || ended || loading) return;
    const step = lastPosition.current === undefined ? Math.min(currentTime, 0.25) : currentTime - lastPosition.current;
    lastPosition.current = currentTime;
    const now = {
      position: currentTime,
      duration: seekableDuration || duration,
      watched: watched + Math.min(Math.max(step, 0), 1),
    };
    setWatch(now);
    if (now.watched >= 1) reportImpression(ad.deliveryId);
    reportVideoProgress(ad.deliveryId, { currentTime, duration: now.duration });
  };

  const refuse = (eventType: 'AD_HIDE' | 'AD_REPORT') => {
    trackAdEvent(ad.deliveryId, eventType);
    end();
  };

  const left = adTimeLeft(duration, position);
  const { canSkip, remaining } = adPlayback(ad, watched);
  const wait = ad.skipMode !== 'NON_SKIPPABLE' ? `Skip in ${remaining}s` : left ? `Resumes in ${left}` : 'Ad playing';
  return (
    <View role="region" aria-label={t('In-stream advertisement')} style={styles.cover}>
      {uri ? (
        <Video
          source={{ uri }}
          poster={adMedia(ad.thumbnail)}
          resizeMode={vertical ? 'cover' : 'contain'}
          paused={!active || ended}
          muted={muted}
          style={StyleSheet.absoluteFill}
          onLoad={(seconds) => {
            setWatch((watch) => ({ ...watch, duration: seconds }));
            setLoading(false);
          }}
          onBuffer={setLoading}
          onProgress={progress}
          onEnd={end}
          onError={end}
          onPause={onPause}
        />
      ) : null}
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(0,0,0,0.6)', 'rgba(0,0,0,0)']}
        style={[styles.shade, { top: 0, height: 72 + (vertical ? insets.top : 0) }]}
      />
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.75)']}
        style={[styles.shade, { bottom: 0, height: 150 }]}
      />

      <View style={[styles.top, vertical && { top: insets.top }]}>
        <Text style={styles.disclosure}>
          {'Ad'}
          {left || loading ? ' · ' : ''}
          {left ?? (loading ? 'Loading' : '')}
        </Text>
        <IconButton
          {...overVideo}
          icon={muted ? 'volume-mute' : 'volume-high'}
          label={muted ? 'Unmute ad' : 'Mute ad'}
          onPress={() => setMuted(!muted)}
        />
        <IconButton {...overVideo} icon="ellipsis-vertical" label="Ad options" onPress={() => setMenuOpen(!menuOpen)} />
      </View>

      <View style={[styles.bottom, { bottom: vertical ? 28 : 12 }]}>
        <View style={styles.row}>
          <View style={styles.names}>
            <Text notranslate={!!ad.advertiser?.name} numberOfLines={1} style={styles.name}>
              {ad.advertiser?.name || 'Sponsored'}
            </Text>
            <Text style={styles.sponsored}>Sponsored</Text>
          </View>
          {canSkip ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('Skip ad')}
              hitSlop={6}
              onPress={end}
              style={({ pressed }) => [styles.skip, pressed && styles.pressed]}
            >
              <Text style={styles.skipText}>Skip ad</Text>
              <Ionicons name="play-skip-forward" size={14} color={V.text} />
            </Pressable>
          ) : (
            <View style={styles.wait}>
              <Text style={styles.waitText}>{wait}</Text>
            </View>
          )}
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t(ctaLabel(ad))}
          onPress={() => openAd(ad, navigation)}
          style={({ pressed }) => [styles.cta, pressed && styles.pressed]}
        >
          <View style={styles.names}>
            <Text notranslate={!!ad.headline} numberOfLines={1} style={styles.headline}>
              {ad.headline || 'Learn more'}
            </Text>
          </View>
          <Text numberOfLines={1} style={styles.ctaLabel}>
            {ctaLabel(ad)}
            {' ›'}
          </Text>
        </Pressable>
      </View>
      <LeftToRight pointerEvents="none" style={styles.track}>
        <View style={[styles.played, { width: `${duration ? Math.min(100, (position / duration) * 100) : 0}%` }]} />
      </LeftToRight>

      {menuOpen ? (
        <>
          <Pressable
            accessibilityLabel={t('Close')}
            style={StyleSheet.absoluteFill}
            onPress={() => setMenuOpen(false)}
          />
          <View style={[styles.menu, vertical && { top: 44 + insets.top }]}>
            <MenuRow title="Hide ad" onPress={() => refuse('AD_HIDE')} />
            <MenuRow title="Report ad" onPress={() => refuse('AD_REPORT')} />
            <MenuRow
              title="Why this ad?"
              onPress={() => {
                setMenuOpen(false);
                void explainAd(ad, 'Why this ad?');
              }}
            />
          </View>
        </>
      ) : null}
    </View>
  );
}

const MenuRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.menuRow, pressed && { backgroundColor: V.glass }]}
  >
    <Text style={styles.menuText}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, overflow: 'hidden', backgroundColor: V.background },
  pressed: { opacity: 0.7 },
  shade: { position: 'absolute', start: 0, end: 0 },
  top: { position: 'absolute', top: 0, start: 12, end: 0, flexDirection: 'row', alignItems: 'center' },
  disclosure: {
    ...V.font.meta,
    ...V.textShadow,
    flex: 1,
    fontWeight: '600',
    color: V.text,
    fontVariant: ['tabular-nums'],
  },
  bottom: { position: 'absolute', start: 12, end: 12, gap: V.space.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: V.space.md },
  // A name in other letters would begin on the other side of a full-width text.
  names: { flex: 1, alignItems: 'flex-start' },
  name: { ...V.font.name, ...V.textShadow, fontSize: 14 },
  sponsored: { ...V.font.meta, ...V.textShadow },
  skip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    paddingHorizontal: V.space.md,
    borderRadius: V.radius.sm,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.6)',
    backgroundColor: V.scrimStrong,
  },
  skipText: { fontSize: 13, fontWeight: '700', color: V.text },
  wait: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: V.space.md,
    borderRadius: V.radius.sm,
    backgroundColor: V.scrimStrong,
  },
  waitText: { fontSize: 12, fontWeight: '600', color: V.text, fontVariant: ['tabular-nums'] },
  cta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: V.space.md,
    minHeight: 44,
    paddingHorizontal: V.space.md,
    borderRadius: V.radius.md,
    backgroundColor: 'rgba(255,255,255,0.92)',
  },
  headline: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: fixedColor(D.text) },
  ctaLabel: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: D.primary },
  track: { position: 'absolute', start: 0, end: 0, bottom: 0, height: 3, backgroundColor: 'rgba(255,255,255,0.25)' },
  played: { height: 3, backgroundColor: '#FFC400' },
  // In the lowest frame of a small phone its rows move together.
  menu: {
    position: 'absolute',
    top: 44,
    end: 8,
    minWidth: 170,
    maxHeight: '70%',
    borderRadius: V.radius.md,
    overflow: 'hidden',
    backgroundColor: V.surface,
  },
  menuRow: { height: 44, flexShrink: 1, justifyContent: 'center', paddingHorizontal: V.space.lg },
  menuText: { fontSize: 14, fontWeight: '500', color: V.text },
});
