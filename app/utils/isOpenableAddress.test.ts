import { isOpenableAddress } from './isOpenableAddress';

test.each([
  ['https://apps.apple.com/app/id1', true],
  ['HTTP://127.0.0.1:4000/videos', true],
  ['tel:+441132000000', true],
  ['mailto:help@drovik.example', true],
  ['javascript:alert(document.cookie)//https://x', false],
  ['data:text/html,<script>1</script>', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['file:///data/data/app.drovik.mobile/databases', false],
  ['httpsx:1', false],
  ['', false],
])('%s may be opened: %s', (address, isOpenable) => {
  expect(isOpenableAddress(address)).toBe(isOpenable);
});
