import { asPage } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { TrailerRecord } from '@/records/trailer';
import { trailersService } from '@/services/trailersService';

import { AddTrailerModalN } from '../AddTrailerModalN';
import { FleetList, type FleetListOf } from '../FleetList';

const trailers: FleetListOf<TrailerRecord> = {
  title: 'Trailers',
  addLabel: 'Add Trailer',
  AddForm: AddTrailerModalN,
  statuses: { active: 'active', inactive: 'disabled', all: undefined },
  async load(page, client_id, status) {
    const { data } = await trailersService.getSignatoryTrailers(page, client_id, status);
    return asPage(data.trailers, {
      active: data.active_trailers_count,
      inactive: data.inactive_trailers_count,
    });
  },
  cardOf: item => ({
    title: item.registration_number,
    lines: [item.client?.company_name, item.ownership_type, item.chassis_number],
    isActive: item.status === 'active',
    status: item.status === 'active' ? 'active' : 'Inactive',
    onPress: () => navigate(screens.trailerDetailNew, { item }),
    buttons: [{ text: 'Edit', onPress: () => navigate(screens.editTrailerNewScreen, { id: item.id }) }],
  }),
};

export const AllTrailersScreenNew = () => <FleetList list={trailers} />;
