import { denglu4UI } from '#src/gamePlay/ui/login/denglu4UI';

/** The one loading screen of the client. */
export class LoadingView extends denglu4UI {}
