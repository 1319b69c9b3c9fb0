import type { Page } from '@playwright/test';

import { press, signIn, withApp, type Measurement } from './app';
import { typingRatio } from './keysToPaint';

const photos = ['companyLogo.jpg', 'accident/vehicle.jpg', 'accident/accident.png'];

/** The insurers' form with a full coach, compared with the short form. */
export default function measureAccidentForm(): Promise<Measurement[]> {
  return withApp(async ({ newPage }) => {
    const open = async (kind: string) => {
      const page = await newPage();
      await signIn(page, 'driver');
      await press(page, 'Menu', 'Accident Reports', kind, 'Add Report');
      return page;
    };
    const road = await open('Road Traffic Accident');
    for (let passenger = 2; passenger <= 10; passenger++) await press(road, 'Add passenger');
    for (const [index, photo] of photos.entries()) {
      await press(road, 'Add photo');
      const chooser = road.waitForEvent('filechooser');
      await press(road, 'Gallery');
      await (await chooser).setFiles(`app/assets/images/${photo}`);
      await road.getByRole('button', { name: `Photo ${index + 1}` }).waitFor();
    }
    const workshop = await open('Workshop Accident');

    const story = (page: Page) => page.getByLabel('DESCRIBE HOW THE EVENT OCCURRED');
    const name =
      'From key to paint in the road accident form with ten passengers and three photos, against the workshop’s';
    return [{ name, ratio: await typingRatio(story(road), story(workshop)), goal: 1.5 }];
  });
}
