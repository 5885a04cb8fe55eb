import { Time } from '@/kit/dates';
import { amountIn, numberIn } from '@/kit/money';

/** A prepaid meter. Its balance is a quantity, or money when it counts by several tariffs. */
export interface MeterRecord {
  id: string;
  snNum: string;
  name: string;
  roomId: string;
  roomName: string;
  officeBuildingName: string;
  /** 1 water, 2 electricity; a number or a text. */
  waterAndElectricity: number | string;
  rateType?: string | null;
  /** Tons or kilowatt-hours. */
  availablePower?: number | null;
  /** In yuan, on a meter that holds money. */
  remainingAmount?: number | null;
  /** The balance at which the meter warns; 0 for never. */
  alarmPower?: number | null;
  /** The collector that the meter is read through. */
  concentratorNum: string;
  infoTime?: Time | null;
}

export const isWater = (kind: MeterRecord['waterAndElectricity']) => String(kind) === '1';
export const unitOf = (kind: MeterRecord['waterAndElectricity']) => (isWater(kind) ? '吨' : '度');
export const holdsMoney = ({ rateType }: Pick<MeterRecord, 'rateType'>) => rateType === 'manyRate';

export function isLow(meter: MeterRecord) {
  const balance = holdsMoney(meter) ? meter.remainingAmount : meter.availablePower;
  const alarm = amountIn(meter.alarmPower);
  return alarm > 0 && alarm >= numberIn(balance);
}
