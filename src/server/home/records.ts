import {
  asFlag,
  asList,
  asNumber,
  asOwnTexts,
  asRecord,
  asText,
  type Fields,
  type LocalText,
  readAll,
} from '@/server/app-types';

export type HomeArticleRecord = {
  title: string;
  description: string;
  button: string;
  link: string;
  fontColor: string;
  buttonBackgroundColor: string;
  buttonFontColor: string;
  image: string;
  home_article_blur_hash: string;
};

const flags = ['isStatic', 'active', 'isActive', 'isOutsideKSA', 'halvioPlus'] as const;
const texts = ['_id', 'name', 'type', 'url', 'consultant', 'course', 'event', 'program', 'testType'] as const;

/** An entry of the home carousel: a banner or a promotion, with all other fields that its list gives. */
export type BannerRecord = Fields &
  Record<(typeof flags)[number], boolean> &
  Record<(typeof texts)[number], string> & {
    /** Its place; absent when the server gives none. */
    order: number | undefined;
    /** The file of its picture, and its preview. */
    image: string;
    blurHash: string;
    /** Only promotions have one. */
    title: LocalText;
    subtitle: LocalText;
    /** What the consultants of a promotion are for. */
    query: { subcategories?: string[] };
  };

export const readArticles = (value: unknown): HomeArticleRecord[] =>
  asList(value, (entry) => {
    const article = asRecord(entry);
    return {
      title: asText(article.title),
      description: asText(article.description),
      button: asText(article.button),
      link: asText(article.link),
      fontColor: asText(article.fontColor),
      buttonBackgroundColor: asText(article.buttonBackgroundColor),
      buttonFontColor: asText(article.buttonFontColor),
      image: asText(article.image),
      home_article_blur_hash: asText(article.home_article_blur_hash),
    };
  });

export function readBanner(value: unknown): BannerRecord {
  const banner = asRecord(value);
  const place = asNumber(banner.order, Number.NaN);
  // Promotions have the picture and its preview in one record.
  const picture = asRecord(banner.image);
  return {
    ...banner,
    ...readAll(flags, banner, asFlag),
    ...readAll(texts, banner, (text) => asText(text)),
    order: Number.isNaN(place) ? undefined : place,
    image: asText(picture.url) || asText(banner.image),
    blurHash: asText(picture.blurHash) || asText(banner.blurHash),
    title: asOwnTexts(banner.title),
    subtitle: asOwnTexts(banner.subtitle),
    query: asRecord(banner.query),
  };
}
