import type { TextQuestion, Validation } from '../forms/fields';

const rules: Record<Validation, [shape: RegExp, message: string]> = {
  email: [/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'Invalid email format.'],
  number: [/^\d+$/, 'Only numbers are allowed.'],
  text: [/^[A-Za-z\s]+$/, 'Only letters and spaces are allowed.'],
  alphanumeric: [/^[A-Za-z\d]+$/, 'Only letters and numbers are allowed.'],
  alphanumericWithSpaces: [/^[A-Za-z\d\s]+$/, 'Only letters, numbers, and spaces are allowed.'],
};

/** What is wrong with a text. It can be sent all the same, since the back end decides. */
export function checkText(
  {
    name,
    label,
    required,
    validation,
  }: Pick<TextQuestion, 'required' | 'validation'> & { name: string; label: string },
  text: string,
): string {
  if (required && !text.trim()) return `${label || name} is required.`;
  if (!text || !validation) return '';
  const [shape, message] = rules[validation];
  return shape.test(text) ? '' : message;
}
