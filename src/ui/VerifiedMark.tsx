import Ionicons from '@expo/vector-icons/Ionicons';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

/** Follows the name of an account that was checked. */
export const VerifiedMark = ({ size = 14 }: { size?: number }) => (
  <Ionicons name="checkmark-circle" size={size} color={D.primary} accessibilityLabel={t('Verified')} />
);
