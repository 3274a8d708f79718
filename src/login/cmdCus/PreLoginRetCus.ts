import { ByteArray } from '#engine';
import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

export interface PreLoginRet {
  fsvrver: number;
  passkey: string;
}

export class PreLoginRetCus implements ICmdCustomizer {
  /** The two halves of the key are the bytes of its text. */
  customizeBody({ fsvrver, passkey1, passkey2 }: netData.stUserRetPreLogin): PreLoginRet {
    const bytes = new ByteArray();
    bytes.writeInt(passkey1);
    bytes.writeInt(passkey2);
    bytes.position = 0;
    return { fsvrver, passkey: bytes.readUTFBytes(8) };
  }
}
