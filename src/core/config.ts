import { localSettings } from './localSettings';

export const USE_LOCAL_SERVER = localSettings.USE_LOCAL_SERVER === true;

export const BASE_URL = USE_LOCAL_SERVER ? localSettings.LOCAL_SERVER : 'https://api.plendi.example';
export const MEDIA_URL = USE_LOCAL_SERVER ? (localSettings.LOCAL_MEDIA ?? BASE_URL) : 'https://media.plendi.example';
export const MUSIC_URL = BASE_URL;
/** What the page for trying the sound player plays. */
export const SAMPLE_SOUND_URL = `${MEDIA_URL}${USE_LOCAL_SERVER ? '/uploads/music/slow-friday.m4a' : '/samples/sound.mp3'}`;
export const SOCKET_URL = BASE_URL;
export const PROFILE_IMAGE_URL = BASE_URL;
/** Public pages of ads and sellers. */
export const SHARE_URL = 'https://share.plendi.example';
/** The product's own web site: terms, policy, live links. */
export const WEB_URL = 'https://plendi.example';
/** The sample videos of the four reel templates. */
export const TEMPLATE_VIDEOS = ['balloon-ride', 'dune-wind', 'night-fireworks', 'jellyfish'].map((clip, index) =>
  USE_LOCAL_SERVER
    ? `${BASE_URL}/uploads/clips/${clip}.mp4`
    : `https://stream.plendi.example/template-${index + 1}.m3u8`,
);

export const Product_name = 'plendi';
export const currency = 'AED';
export const productpath = '/uploads/products/optimized/';
export const sendEmail = 'hello@plendi.example';
export const PRIVACY_EMAIL = 'privacy@plendi.example';
/** Stands before a number when it is hashed for contact matching. The server must use the same. */
export const CONTACT_HASH_PREFIX = 'plendi-phone-v1:';

export const AGORA_APP_ID = localSettings.AGORA_APP_ID;
export const googlemapapi = 'replace-with-the-maps-key-of-the-build.';
/** Google's place search and geocoding, which a local server plays. */
export const MAPS_URL = USE_LOCAL_SERVER ? BASE_URL : 'https://maps.googleapis.com';
export const STRIPE_PUBLISHABLE_KEY = 'replace-with-the-publishable-key';
export const GOOGLE_PAY_TEST_ENV = USE_LOCAL_SERVER;
/** OAuth web client of the app's Google project; without it the log-in screen has no Google button. */
export const GOOGLE_WEB_CLIENT_ID = USE_LOCAL_SERVER ? 'local' : '';
