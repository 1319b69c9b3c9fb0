import { NotificationTypes } from '@/constants/notificationTypes';
import { navigate, screens } from '@/navigation';
import { handleNotificationNavigation } from '@/navigation/handleNotificationNavigation';
import { notificationService } from '@/services/notificationService';
import type { SystemNotification } from '@/records/notification';
import { quietly } from '@/utils/quietly';

/** Opens the record of a notification, and marks that as read. */
export function openNotification({ id, type, type_id, created_by }: SystemNotification): void {
  // From here, packs that were signed long ago can be opened as well.
  if (type === NotificationTypes.INDUCTION_PACK_SIGNED) {
    navigate(screens.inductinFormViewer, { id: type_id, userIdParam: created_by, is_hide_signed: false });
    void quietly(
      notificationService.updateNotificationStatus(id),
      'A notification could not be marked as read.',
    );
    return;
  }
  const isSignedDocument = type === NotificationTypes.SIGNED_TBT;
  handleNotificationNavigation({
    type,
    type_id: isSignedDocument ? `${type_id}-${created_by}` : type_id,
    notification_id: id,
  });
}
