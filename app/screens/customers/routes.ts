import { idOfItem, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { AddClientScreen } from './AddClientScreen';
import { AddSignatoryScreen } from './AddSignatoryScreen';
import { ClientDetailScreen } from './ClientDetailScreen';
import { ClientsScreen } from './ClientsScreen';
import { EditClientScreen } from './EditClientScreen';
import { EditSignatoryScreen } from './EditSignatoryScreen';
import { SignatoriesScreen } from './SignatoriesScreen';
import { SignatoryDetailScreen } from './SignatoryDetailScreen';

export const customersRoutes: Routes = {
  [screens.clients]: recordScreen(() => ClientsScreen),
  [screens.addClient]: recordScreen(() => AddClientScreen),
  [screens.clientDetail]: recordScreen(() => ClientDetailScreen, idOfItem),
  [screens.editClient]: recordScreen(() => EditClientScreen),
  [screens.signatories]: recordScreen(() => SignatoriesScreen),
  [screens.addSignatory]: recordScreen(() => AddSignatoryScreen),
  [screens.signatoryDetail]: recordScreen(
    () => SignatoryDetailScreen,
    ({ item }) => item?.signatory?.id,
  ),
  [screens.editSignatory]: recordScreen(() => EditSignatoryScreen),
};
