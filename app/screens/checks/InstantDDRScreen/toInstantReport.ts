import type { FormParts } from '@/utils/formParts';
import type { InstantDDRDraft } from '@/records/checks';

const photo = (uri: string, name: string) => ({ uri, name, type: 'image/jpeg' });

/** The body of an instant defect report. The position is put before it when it is sent. */
export function toInstantReport({
  trailer_image,
  questions: defects = [],
  ...draft
}: InstantDDRDraft): FormParts {
  return [
    ...Object.entries(draft).map(([name, value]): FormParts[number] => [name, String(value)]),
    ['trailer_image', trailer_image ? photo(trailer_image, 'Imagetrailer.jpg') : ''],
    ...defects.flatMap(({ question, answer, image }, i): FormParts => [
      [`question[${i}]`, question],
      [`answer[${i}]`, answer],
      ...(image ? ([[`image[${i}]`, photo(image, `reportImage${i}.jpg`)]] satisfies FormParts) : []),
    ]),
  ];
}
