import { buildConfig } from '../core/buildConfig';

/** The app's web site, as a link that a text message can carry. */
export const siteAddress = buildConfig.site.url;

/** Where username links begin, as people read it: without its scheme. */
export const usernameLinkAddress = buildConfig.usernameLink.domain.replace(/^https?:\/\//, '');
