import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Badge } from '#/ui/Badge';
import { OptionRow } from '#/ui/form/OptionRow';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { Loaded } from '#/ui/Loaded';
import { NavRow } from '#/ui/NavRow';
import { Sheet } from '#/ui/Sheet';
import { Section, SectionsScreen } from '../settings/Section';
import { useAnalyticsConsent, usePrivacy } from './usePrivacy';

/** Of areas and audiences. What the server adds later is shown by its key. */
const labels = new Map(
  Object.entries({
    posts: 'Your posts',
    stories: 'Your stories',
    reels: 'Your reels',
    followersList: 'Your followers list',
    profilePhoto: 'Profile photo',
    bio: 'Bio',
    onlineStatus: 'Online status',
    messages: 'Who can message you',
    comments: 'Who can comment',
    tagging: 'Who can tag you',
    mentions: 'Who can mention you',
    everyone: 'Everyone',
    followers: 'Followers',
    closeFriends: 'Close friends',
    nobody: 'No one',
  }),
);
const labelOf = (key = '—') => labels.get(key) ?? key;

/** Under "custom" the choices further down say it. */
const hints: Record<string, string | undefined> = {
  private: 'Only your followers can see what you post. New followers have to ask first.',
  public: 'Anyone can see your posts, stories and reels, and follow you without asking.',
};

export default function AccountPrivacy({ navigation }: ScreenProps<'AccountPrivacy'>) {
  const { settings, saving, togglePrivate, setArea } = usePrivacy();
  const { shared, toggleAnalytics } = useAnalyticsConsent();
  // The area stays while its sheet fades out.
  const [{ area, open }, setPicker] = useState({ area: '', open: false });
  const close = () => setPicker({ area, open: false });

  return (
    <SectionsScreen
      title="Account privacy"
      actions={saving ? <ActivityIndicator size="small" color={D.primary} /> : null}
    >
      <Loaded from={settings} failed="Could not load your privacy settings">
        {({ privacy, effective, options, pendingFollowRequests }) => (
          <>
            <Section>
              <SwitchRow
                title="Private account"
                subtitle={hints[privacy]}
                value={privacy === 'private'}
                onChange={togglePrivate}
              />
            </Section>
            <Section>
              <NavRow
                title="Follow requests"
                icon="person-add-outline"
                end={
                  <BeforeChevron>
                    <Badge count={pendingFollowRequests} max={Infinity} />
                  </BeforeChevron>
                }
                onPress={() => navigation.navigate('PeopleList', { mode: 'requests' })}
              />
              <NavRow
                title="Blocked accounts"
                icon="ban-outline"
                onPress={() => navigation.navigate('PeopleList', { mode: 'blocked' })}
              />
              <NavRow
                title="Delete account"
                icon="trash-outline"
                destructive
                onPress={() => navigation.navigate('DeleteAccount')}
              />
            </Section>
            <Section title="DATA AND ANALYTICS">
              <SwitchRow
                title="Share usage analytics"
                subtitle="What you do in the app, your phone model and app version, your approximate location from your internet address, and Wi-Fi or mobile data. Used to improve Plendi. Never your contacts or Wi-Fi network names."
                value={shared ?? true}
                disabled={shared === undefined}
                onChange={toggleAnalytics}
              />
              <NavRow
                title="Find friends from contacts"
                icon="people-outline"
                onPress={() => navigation.navigate('FindFriendsContacts')}
              />
            </Section>
            <Section
              title="WHO CAN SEE AND DO WHAT"
              hint="Changing any of these switches your account to custom, so these choices are what apply rather than the private preset."
            >
              {options.areas.map((one) => (
                <NavRow
                  key={one}
                  title={labelOf(one)}
                  end={
                    <BeforeChevron>
                      <Text style={D.font.meta}>{labelOf(effective[one])}</Text>
                    </BeforeChevron>
                  }
                  onPress={() => setPicker({ area: one, open: true })}
                />
              ))}
            </Section>
            <Sheet visible={open} title={labelOf(area)} onClose={close}>
              <View style={styles.audiences}>
                {options.audiences.map((audience) => (
                  <OptionRow
                    key={audience}
                    label={labelOf(audience)}
                    selected={audience === effective[area]}
                    onPress={() => {
                      close();
                      setArea(area, audience);
                    }}
                  />
                ))}
              </View>
            </Sheet>
          </>
        )}
      </Loaded>
    </SectionsScreen>
  );
}

const BeforeChevron = ({ children }: PropsWithChildren) => (
  <View style={styles.end}>
    {children}
    <Ionicons name="chevron-forward" size={18} color={D.textTertiary} />
  </View>
);

const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  audiences: { paddingVertical: D.space.sm },
});
