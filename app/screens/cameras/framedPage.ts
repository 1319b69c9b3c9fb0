import { scriptLiteral } from '@/utils/scriptLiteral';

/** For a desktop browser, the video server's page shows all of its buttons. */
export const deskBrowser =
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/78.0.3904.97 Safari/537.36';

/** A page that shows another one turned by a quarter, along the long side of the phone. */
export const framedPage = (address: string, degrees: 90 | -90) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0; overflow: hidden; background: #111; }
  iframe { position: absolute; top: 50%; left: 50%; width: 100vh; height: 100vw; border: 0;
    transform: translate(-50%, -50%) rotate(${degrees}deg); }
</style>
<iframe allow="autoplay; fullscreen" allowfullscreen></iframe>
<script>document.querySelector('iframe').src = ${scriptLiteral(address)};</script>`;
