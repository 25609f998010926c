import { asList, asRecord, asText, type Fields } from '@/server/app-types';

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

/** An entry of the home carousel: a banner or a promotion, each with the fields of its list. */
export type BannerRecord = Fields & { _id: string; name: string };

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
  return { ...banner, _id: asText(banner._id), name: asText(banner.name) };
}
