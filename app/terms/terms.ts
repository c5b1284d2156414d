/*
 * Holds the text of the terms as data, in the order in which the terms page shows it. Numbers and
 * letters are typed into the strings and not computed, so a clause that is added or moved means
 * renumbering those after it by hand. The page reads the start of a paragraph to decide on its
 * indent, which makes the numbering part of the layout as well. The contact details come from the
 * settings and are put into the text once, when the module is loaded.
 */
import { settings } from '../settings';

/**
 * One card on the terms page. The two members are plain text: the page writes them out by
 * interpolation, so markup in them would appear literally instead of being applied. Formatting has
 * to come from the page, which looks at how a paragraph begins.
 */
export interface Section {
  /**
   * Shown as it stands, with the section number at its front. It also serves as the tracking key
   * of the list, so two sections must not have the same heading. A new number here has to be
   * carried over to the clauses of the section and to places that refer to it, such as the
   * definition of "Privacy Policy", which names section 14.
   */
  heading: string;
  /** Each with its number or letter, if it has one. */
  paragraphs: string[];
}

/**
 * Both values are read when the module is first evaluated, so a later change to the settings
 * object would not reach the finished text. `mail` appears in clause 13.2 and in the last
 * paragraph of section 14. `address` is a list of parts that clause 13.2 joins with a comma and a
 * space: the parts "A", "B" and "C" would read "A, B, C". The paragraphs that use them are
 * template literals in backquotes; in ordinary quotes the placeholders would be printed as they
 * are.
 */
const { address, mail } = settings.contact;

/**
 * Subclauses are separate strings that directly follow the clause which introduces them, since
 * nothing but their order ties them together. Clauses 6.4, 6.5 and 8.4 end in a colon and are
 * followed by three-part numbers such as 6.4.1; clause 14.2 is followed by the letters (a) to (f).
 * Those forms, with a space behind them, are what the page indents, so the closing paragraph of
 * section 14, which has no letter, returns to the margin. Clause 14.2 speaks of six principles, a
 * count that must change with the letters.
 */
export const terms: Section[] = [
  {
    heading: '1. TERMS OF USE',
    paragraphs: [
      'These terms are the agreement between you and the maker of KeluApp ("we", "us"). They apply whenever you open the KeluApp mobile application, register with it or use anything that it offers. Please read them before you register: by registering or by using KeluApp you accept them. If you do not agree with them, please do not use KeluApp.',
    ],
  },
  {
    heading: '2. DEFINITIONS',
    paragraphs: [
      'In these terms the following words have the meaning given here, in the singular and in the plural.',
      '"Account" means the record that KeluApp keeps of you under your mobile number, with the details that you entered when you registered and those that you added later.',
      '"Merchant" means anybody who answers requests or offers something through KeluApp: a shop, a service professional, the organiser of an event, a college or a company.',
      '"Privacy Policy" means section 14 of these terms, which tells what we do with your personal data.',
      '"Redeem" means to show an offer or a ticket from KeluApp to the Merchant who issued it and to receive in return what it promises.',
      '"Redemption" means the act of redeeming. It is complete when the Merchant has handed over the goods, rendered the service or let you in.',
      '"Register" (and "Registration") means to open an Account by entering your details and confirming your mobile number with the one-time password that we send to it.',
      '"Samples" (and "Sample") means goods or services that a Merchant gives away free of charge through KeluApp, so that you can try them.',
      '"Services" (and "Service") means everything that KeluApp does for you: finding Merchants, events and blood requests near you, carrying requests, orders, applications and replies between you and others, and keeping a record of them.',
      '"Users" (and "User") means everybody who uses KeluApp, whether registered or not, in any of its categories.',
    ],
  },
  {
    heading: '3. GENERAL ISSUES ABOUT THE MOBILE APPLICATION AND THE SERVICES',
    paragraphs: [
      '3.1 What KeluApp does: KeluApp brings people of one neighbourhood together. It shows you what is on offer around you and carries your requests to those who can meet them. We are not a party to what you then agree with a Merchant or with another User.',
      '3.2 Who may use it: You may register if you are 18 years old or older. If you are younger, a parent or guardian must agree to these terms for you and look after your use of KeluApp.',
      '3.3 What it costs: Using the Services is free of charge. Your mobile operator may charge you for data and text messages.',
      '3.4 Payments: You pay a Merchant directly, in cash, by bank transfer or with a payment app of your choice. KeluApp never takes or holds your money. A screenshot of a payment that you upload is passed on to the Merchant as your proof; we do not check it.',
      '3.5 Prices and descriptions: Merchants write their own descriptions, prices and opening hours. Please ask the Merchant if something is unclear, before you order or travel.',
      '3.6 Blood requests: KeluApp passes on blood requests and offers to donate. It gives no medical advice and does not test whether a donor is suitable: that is for the hospital or blood bank to decide. In an emergency, call the hospital first.',
      '3.7 Availability: We work to keep KeluApp running, but it may be interrupted for maintenance, by a fault or by the mobile network. We may add, change or end single Services.',
    ],
  },
  {
    heading: '4. REDEMPTIONS',
    paragraphs: [
      '4.1 How to redeem: Show the offer, the order or the ticket on your phone at the place and within the time stated in it. The Merchant may ask for the code that comes with it.',
      '4.2 Once only: Each offer, each Sample and each ticket can be redeemed once, and only by the User to whom it was issued, unless it says otherwise.',
      '4.3 While stocks last: A Merchant may limit the number of Samples. When they are used up, the Merchant owes you no replacement.',
      '4.4 No cash: An offer or a Sample cannot be exchanged for money.',
      '4.5 Responsibility: The Merchant answers for the quality and the safety of what you receive. Please take complaints, returns and refunds to the Merchant first. If you get no answer, write to us and we will try to help.',
    ],
  },
  { heading: '5. LOCATION ALERTS AND NOTIFICATIONS', paragraphs: [] },
  {
    heading: '6. YOUR OBLIGATIONS',
    paragraphs: [
      '6.1 True details: Give your own name, mobile number and other details when you register, and keep them up to date.',
      '6.2 One-time passwords: A one-time password is meant for you alone. Never pass it on, not even to somebody who claims to work for KeluApp.',
      '6.3 Your Account: You answer for what is done through your Account. If your phone is lost, or if you think that somebody else uses your Account, tell us without delay.',
      '6.4 Fair dealing: When you send a request, place an order or apply for something, you agree:',
      '6.4.1 to mean it, and to cancel in good time if your plans change;',
      '6.4.2 to pay the price that you agreed with the Merchant, in the way that you agreed;',
      '6.4.3 to upload only genuine proofs of payment; and',
      '6.4.4 to rate others honestly, and only after you have dealt with them.',
      '6.5 Your own posts: When you create an event, a request or any other post, you agree:',
      '6.5.1 to describe it truthfully, with its real date, place and price;',
      '6.5.2 to have every permission that it needs, and the right to use its pictures;',
      '6.5.3 to use the details of those who answer for this purpose only; and',
      '6.5.4 to tell those who have applied when it changes or is called off, and to pay back what you owe them.',
    ],
  },
  {
    heading: '7. RULES ABOUT USE OF THE SERVICE AND THE MOBILE APPLICATION',
    paragraphs: [
      '7.1 Use KeluApp for lawful purposes only, and treat other Users and Merchants with respect.',
      '7.2 Do not post or send anything that is false, insulting, obscene or hateful, that threatens or harasses anybody, or that breaks the law or the rights of others.',
      '7.3 Do not offer goods or services that the law forbids, and do not ask for money in return for blood.',
      '7.4 Do not pretend to be somebody else, and do not speak for a college, a company or a shop that has not authorised you.',
      '7.5 Do not send advertising to people who have not asked for it, and do not collect the details of other Users.',
      '7.6 Do not disturb KeluApp: do not spread harmful software, do not try to get around its safeguards, and do not use it by automatic means.',
      '7.7 If you come across a post that breaks these rules, please tell us. We may remove such posts without notice.',
    ],
  },
  {
    heading: '8. SUSPENSION AND TERMINATION',
    paragraphs: [
      '8.1 You may stop using KeluApp at any time. You can ask us to delete your Account, and in most categories you can delete it yourself on your profile page.',
      '8.2 Orders, applications and payments that are still open when your Account ends remain a matter between you and the other side. Please settle them first.',
      '8.3 If we suspend or close your Account, we will tell you why, unless the law forbids it. You may object by writing to us, and a person will look at your case again.',
      '8.4 We may suspend or close your Account if:',
      '8.4.1 you seriously or repeatedly break these terms;',
      '8.4.2 you have registered with false details;',
      '8.4.3 your use puts other Users, Merchants or KeluApp itself at risk; or',
      '8.4.4 a court or an authority orders us to do so.',
    ],
  },
  {
    heading: '9. DISCLAIMER AND EXCLUSION OF LIABILITY',
    paragraphs: [
      '9.1 KeluApp is provided as it is. We take care in running it, but we cannot promise that it is always available, free of faults or suited to your particular purpose.',
      '9.2 We do not check every Merchant, User or post. Use your own judgement before you pay, travel or share personal details.',
      '9.3 Positions and addresses on the map are as exact as your phone and the map service make them. Please check an address before you confirm it.',
      '9.4 As far as the law allows, we are not liable for what Merchants and other Users do or fail to do, for loss of profit or for damage that could not be foreseen.',
      '9.5 Nothing in these terms limits our liability for fraud, for death or injury caused by our negligence, or for anything else for which the law does not let us limit it. Your rights as a consumer remain as they are.',
    ],
  },
  {
    heading: '10. INDEMNITY',
    paragraphs: [
      'If somebody makes a claim against us because you have broken these terms, the law or the rights of others, you will make good the loss and the reasonable costs that this causes us. We will tell you about such a claim soon and give you the chance to answer it.',
    ],
  },
  {
    heading: '11. INTELLECTUAL PROPERTY RIGHTS',
    paragraphs: [
      '11.1 The KeluApp application, its name, its logo and its design belong to us or to those who have licensed them to us. You may use the application on your own devices for as long as you keep to these terms.',
      '11.2 You may not copy, change, sell or rent out the application or parts of it, except where the law or an open-source licence permits it.',
      '11.3 What you write and the pictures that you upload remain yours. You allow us to store them and to show them to others as far as the Services need it. This permission ends when you delete them, apart from copies in the records of people with whom you have dealt.',
      '11.4 Names, logos and pictures of Merchants belong to them.',
    ],
  },
  {
    heading: '12. AMENDMENTS',
    paragraphs: [
      '12.1 We may change these terms when the Services or the law change. The current terms are always found in the menu of KeluApp.',
      '12.2 We will tell you in the application about important changes before they take effect. If you go on using KeluApp after that, the new terms apply. If you do not agree with them, you can delete your Account.',
      '12.3 If a clause of these terms turns out to be invalid, the others remain in force.',
    ],
  },
  {
    heading: '13. APPLICABLE LAW AND JURISDICTION',
    paragraphs: [
      '13.1 These terms are governed by the law of India.',
      `13.2 If there is a problem, please write to us first, at ${mail} or at ${address.join(', ')}. Most problems can be solved in this way.`,
      '13.3 Disputes that we cannot settle together go to the competent courts at the place of our address. If you are a consumer, you may also turn to the courts and consumer commissions of the place where you live.',
    ],
  },
  {
    heading: '14. Privacy Policy',
    paragraphs: [
      '14.1 This section tells what personal data KeluApp handles and why. Personal data is everything that says something about you: your name, your mobile number, your e-mail address, your addresses and your position, and, depending on the category that you use, your education, your blood group or your payment details.',
      '14.2 We handle your data because you agreed to it when you registered, and because the Services cannot work without it. In doing so we keep to six principles:',
      '(a) Only what is needed: We ask for the details that a Service needs. Fields that are not marked as required may stay empty.',
      '(b) A clear purpose: We use your data to provide the Services, to keep them safe and to answer you. We do not sell it, and we do not use it for the advertising of others.',
      '(c) Shared with those concerned: When you send a request, place an order, apply or publish a post, the other side sees the details that belong to it. Companies that run our servers, maps, text messages and notifications get only what they need for their task. Authorities get data only where the law obliges us.',
      '(d) Your position: KeluApp reads the position of your phone only with your permission and while you use the application, to show what is near you and to fill in addresses. You can withdraw the permission in the settings of your phone.',
      '(e) Kept safe, and not for ever: Your data travels encrypted, and only people who need it for their work can reach it. When you delete your Account, we delete your data, except for what the law obliges us to keep.',
      '(f) Your rights: You can see and correct your details on your profile page. You can also ask us for a copy of your data, have it deleted, or take back your consent.',
      `For all questions about your data, and for complaints, write to ${mail}. We will answer within 30 days. If you are not satisfied with our answer, you may turn to the data protection authority.`,
    ],
  },
];
