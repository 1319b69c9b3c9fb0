import { ScreenHeader } from './ScreenHeader';

/** The way back and the title, for screens that draw their own frame. */
export const TopBarWidget = ({ title }: { title: string }) => <ScreenHeader title={title} />;
