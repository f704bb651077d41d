import { installCdnRewrite } from '#/core/media/cdnRewrite';
import { installNight } from '#/core/theme/nightRewrite';
import { installLocalisation } from '#/i18n/rewrite';

// What acts on every element when it is created, installed before anything is drawn.
installCdnRewrite();
installNight();
installLocalisation();
