import { installCdnRewrite } from '#/core/media/cdnRewrite';
import '#/core/theme/nightRewrite';
import '#/i18n/rewrite';

// What acts on every element when it is created, ready before anything is drawn: night and language join by themselves.
installCdnRewrite();
