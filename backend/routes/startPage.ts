import { htmlPage } from './layout';

export const startPage = (phones: string[]) =>
  htmlPage('Brivet', phones.map((phone) => `<iframe src="${phone}"></iframe>`).join(''));
