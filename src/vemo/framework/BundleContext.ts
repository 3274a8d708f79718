import { BundleContextAbstract } from './BundleContextAbstract';

/** The context of one bundle, or of the start-up over the engine's stage. */
export class BundleContext extends BundleContextAbstract {}
