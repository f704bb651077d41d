import { installCdnRewrite } from '#/core/media/cdnRewrite';
import { installNight } from '#/core/theme/nightRewrite';

// What acts on every element when it is created, installed before anything is drawn.
installCdnRewrite();
installNight();
