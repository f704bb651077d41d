import { installCdnRewrite } from '#/core/media/cdnRewrite';

// What acts on every element when it is created, installed before anything is drawn.
installCdnRewrite();
