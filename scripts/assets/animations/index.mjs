import { empty } from './empty.mjs';
import { truck } from './truck.mjs';

export const animations = { empty, truck };
