import { TyreReportList } from '../TyreReportList';

/** The tyre checks of trailers. */
export const TrailerTyreReportListingScreen = () => <TyreReportList kind="trailer" />;
