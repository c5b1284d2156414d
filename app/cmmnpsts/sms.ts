/** The participants of an event who get a text message, as the organiser picks them. */
export type SmsGroup = 'All' | 'Approved' | 'Paid' | 'Attended';

export interface Sms {
  ctg: SmsGroup[];
  text: string;
}

export const noSms = (): Sms => ({ ctg: [], text: '' });

export const smsGroups: readonly SmsGroup[] = ['All', 'Approved', 'Paid', 'Attended'];
