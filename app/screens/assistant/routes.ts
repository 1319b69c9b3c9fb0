import { lazyScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { ChatBot } from './ChatBot';

export const assistantRoutes: Routes = { [screens.chatBot]: lazyScreen(() => ChatBot) };
