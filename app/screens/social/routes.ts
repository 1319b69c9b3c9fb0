import { lazyScreen, recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { socialScreens } from '@/navigation';

import { AllJobsScreen } from './AllJobsScreen';
import { AllSocialPagesScreen } from './AllSocialPagesScreen';
import { CreateJobScreen } from './CreateJobScreen';
import { CreatePost } from './CreatePost';
import { EditProfileScreen } from './EditProfileScreen';
import { JobDetailScreen } from './JobDetailScreen';
import { NotificationActivityScreen } from './NotificationActivityScreen';
import { BlockedUsersList, FollowersList } from './OwnPeople';
import { PostDetail } from './PostDetail';
import { ProfilePage } from './ProfilePage';
import { SocialDashboard } from './SocialDashboard';
import { SocialLoginScreen } from './SocialLoginScreen';
import { SocialMenuScreen } from './SocialMenuScreen';
import { SocialPageCreateScreen } from './SocialPageCreateScreen';
import { SocialSignupScreen } from './SocialSignupScreen';
import { SocialSignupScreen2 } from './SocialSignupScreen2';
import { SocialSuggestionsProfilesScreen } from './SocialSuggestionsProfilesScreen';
import { WellcomeScreenSocial } from './WellcomeScreenSocial';

/** Screens that members open from the dashboard. A swipe closes each of them. */
export const socialRoutes: Routes = {
  [socialScreens.createPost]: recordScreen(
    () => CreatePost,
    ({ postId }) => postId,
  ),
  [socialScreens.profile]: recordScreen(
    () => ProfilePage,
    ({ user_id }) => user_id,
  ),
  [socialScreens.postDetail]: recordScreen(
    () => PostDetail,
    ({ postId }) => postId,
  ),
  [socialScreens.followers]: recordScreen(() => FollowersList),
  [socialScreens.blockedUsers]: recordScreen(() => BlockedUsersList),
  [socialScreens.suggestions]: recordScreen(() => SocialSuggestionsProfilesScreen),
  [socialScreens.editProfile]: recordScreen(() => EditProfileScreen),
  [socialScreens.notificationActivity]: recordScreen(() => NotificationActivityScreen),
  [socialScreens.socialMenu]: lazyScreen(() => SocialMenuScreen),
  [socialScreens.socialAllPages]: recordScreen(() => AllSocialPagesScreen),
  [socialScreens.socialCreatePage]: recordScreen(() => SocialPageCreateScreen),
  [socialScreens.socialAllJobs]: recordScreen(() => AllJobsScreen),
  [socialScreens.socialCreateJob]: recordScreen(() => CreateJobScreen),
  [socialScreens.socialJobDetail]: recordScreen(
    () => JobDetailScreen,
    ({ jobId }) => jobId,
  ),
};

/** The dashboard is a `recordScreen`, so that each profile gets its own. */
export const memberRoutes: Routes = {
  [socialScreens.dashboard]: recordScreen(() => SocialDashboard),
  ...socialRoutes,
};

/** For whoever isn't signed in to the network, or not yet a member. */
export const newcomerRoutes: Routes = {
  [socialScreens.dashboard]: lazyScreen(() => WellcomeScreenSocial),
  [socialScreens.login]: lazyScreen(() => SocialLoginScreen),
  [socialScreens.signup]: lazyScreen(() => SocialSignupScreen),
  [socialScreens.signup2]: lazyScreen(() => SocialSignupScreen2),
};
